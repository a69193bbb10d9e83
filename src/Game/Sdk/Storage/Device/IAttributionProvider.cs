namespace Quillo.Game.Sdk.Storage.Device;

/// <summary>The service that knows where an installation came from. What it does not know yet is empty.</summary>
public interface IAttributionProvider
{
    string TrackeeId { get; }

    string InviteCode { get; }

    string Idfa { get; }

    InstallAttribution? Attribution { get; }

    void SetSessionParameter(string key, string value);

    void SetPushToken(string token);
}
