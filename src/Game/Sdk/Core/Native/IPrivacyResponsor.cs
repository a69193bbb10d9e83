namespace Quillo.Game.Sdk.Core.Native;

/// <summary>Hears what the player has answered in a privacy window that the platform itself shows.</summary>
public interface IPrivacyResponsor
{
    void OnPrivacyAccepted(string message)
    {
    }

    void OnPrivacyRefused(string message)
    {
    }
}
