using Quillo.Engine.Objects;
using Quillo.Game.Ads;
using Quillo.Game.Events;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.Sdk.Core.Native;
using Quillo.Game.Sounds;
using Quillo.Game.States.Scenes;

namespace Quillo.Game.Start.Scenes;

/// <summary>Advances the scene machine, and answers what happens to the program as a whole.</summary>
public sealed class GameMain : Behaviour, IUpdate, IApplicationListener, IPrivacyResponsor
{
    public void Update() => SceneFsm.Instance.UpdateCurrFSM(Stage.Time.Delta);

    /// <summary>A minimised game is silent. Whoever comes back in the middle of a video hears the video, not the music.</summary>
    public void OnPause(bool paused)
    {
        if (paused)
            Manager<AudioManager>.Instance.PauseAll();
        else if (Manager<AdLogicManager>.Instance.IsPlaying)
            Manager<AudioManager>.Instance.ResumeAllSound();
        else
            Manager<AudioManager>.Instance.ResumeAll();
    }

    public void OnLowMemory() => Manager<ResourcesManager>.Instance.UnLoadAllCache();

    public void OnPrivacyAccepted(string message) =>
        Manager<EventDispatcher>.Instance.DispatchEvent(new PrivacyAcceptedEvent());

    protected override void OnCreated()
    {
        Object.IsLasting = true;
        Manager<AdLogicManager>.Instance.Init();
    }
}
