namespace Quillo.Game.Sdk.Storage.Records.Common;

/// <summary>Who is logged in, and with what account. That stays when they go on with another copy of their save.</summary>
internal readonly record struct PlayerIdentity(ulong PlayerId, string FacebookId, string FacebookName, string FacebookEmail, string AppleAccountId)
{
    public bool HasAccount => (FacebookId, AppleAccountId) is not ("", "");

    public static PlayerIdentity Of(StorageCommon save) =>
        new(save.PlayerId, save.FacebookId, save.FacebookName, save.FacebookEmail, save.AppleAccountId);

    public void PutInto(StorageCommon save) =>
        (save.PlayerId, save.FacebookId, save.FacebookName, save.FacebookEmail, save.AppleAccountId) =
        (PlayerId, FacebookId, FacebookName, FacebookEmail, AppleAccountId);
}
