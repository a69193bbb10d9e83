using Quillo.Engine;
using Quillo.Game.Sdk.Plugins.Consent;

namespace Quillo.Services.Consent;

/// <summary>Nobody needs to be asked for anything: what the game knows of its player stays on this machine.</summary>
public sealed class LocalConsent : IConsentService
{
    private readonly Stage _stage = Stage.Current;

    public ConsentStatus Status { get; private set; }

    public bool IsFormAvailable => false;

    public void Update(Action<string?> updated)
    {
        Status = ConsentStatus.NotRequired;
        _stage.Posts.Post(() => updated(null));
    }

    public void LoadForm(Action<string?> loaded) => _stage.Posts.Post(() => loaded("There is no form."));

    public void ShowForm(Action<string?> dismissed) => _stage.Posts.Post(() => dismissed("There is no form."));

    public void Reset() => Status = ConsentStatus.Unknown;
}
