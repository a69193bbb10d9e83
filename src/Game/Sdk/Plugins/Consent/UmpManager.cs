/*
 * Runs the consent form as a chain of callbacks that begins with Init. An update leads to loading
 * a form, a loaded form is shown while the status is Required, and closing it loads the next,
 * which reads the status anew. An error at a step is logged and ends the chain. Without a consent
 * service, Init and Reset do nothing.
 */
using System.Runtime.CompilerServices;
using Quillo.Engine;
using Quillo.Game.Sdk.Core.Logging;

namespace Quillo.Game.Sdk.Plugins.Consent;

/// <summary>Shows the consent form until the player has answered it. Nothing waits for that.</summary>
public sealed class UmpManager
{
    private readonly IConsentService? _consent = Stage.Current.Services.Find<IConsentService>();

    public bool Obtained { get; private set; }

    public void Init() => _consent?.Update(OnConsentInfoUpdated);

    public void Reset() => _consent?.Reset();

    private void OnConsentInfoUpdated(string? error)
    {
        if (Fails(error))
            return;
        if (_consent!.IsFormAvailable)
            LoadForm();
        else
            DebugUtil.Log("UMP: OnConsentInfoUpdated not available");
    }

    private void LoadForm()
    {
        DebugUtil.Log("UMP: LoadForm");
        _consent!.LoadForm(OnLoadConsentForm);
    }

    private void OnLoadConsentForm(string? error)
    {
        if (Fails(error))
            return;
        // Obtained is written here alone, so it stays false until a form has loaded without error.
        Obtained = _consent!.Status == ConsentStatus.Obtained;
        if (_consent.Status == ConsentStatus.Required)
            _consent.ShowForm(OnDismissed);
        else
            DebugUtil.Log("UMP: OnConsentInfoUpdated {0}", _consent.Status);
    }

    private void OnDismissed(string? error)
    {
        if (!Fails(error))
            LoadForm();
    }

    /// <summary>
    /// The compiler fills step with the caller's name, so the log shows which callback ran.
    /// </summary>
    private static bool Fails(string? error, [CallerMemberName] string step = "")
    {
        DebugUtil.Log("UMP: {0}", step);
        if (error is null)
            return false;
        DebugUtil.LogError("UMP: {0}", error);
        return true;
    }
}
