namespace Quillo.Game.Sdk.Plugins.Consent;

/// <summary>Asks the player what may become of their data, where the law wants it. All answers come later; a text is an error.</summary>
public interface IConsentService
{
    ConsentStatus Status { get; }

    bool IsFormAvailable { get; }

    void Update(Action<string?> updated);

    void LoadForm(Action<string?> loaded);

    /// <summary>Shows the form that was loaded last.</summary>
    void ShowForm(Action<string?> dismissed);

    /// <summary>Forgets what the player has answered.</summary>
    void Reset();
}
