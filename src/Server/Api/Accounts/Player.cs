namespace Quillo.Server.Api.Accounts;

/// <summary>A player as the server knows him; texts that it does not know are empty.</summary>
internal sealed record Player(
    long Id, long CreatedAt, string FacebookId, string FacebookName, string FacebookEmail, string AppleId)
{
    /// <summary>The kitchen is found again on any device.</summary>
    public bool HasAccount => FacebookId.Length > 0 || AppleId.Length > 0;
}
