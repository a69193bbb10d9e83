/*
 * Passes each frame's time to the scene machine, and pauses or resumes music and sounds when the
 * application does.
 */
using Quillo.Engine.Objects;
using Quillo.Game.App.Audio;

namespace Quillo.Game.App.Scenes;

/// <summary>Advances the scene machine, and keeps sound in step with the window.</summary>
public sealed class GameMain : Behaviour, IUpdate, IApplicationListener
{
    public void Update() => SceneFsm.Instance.UpdateCurrFSM(Stage.Time.Delta);

    public void OnPause(bool paused)
    {
        if (paused)
        {
            Manager<AudioManager>.Instance.PauseAllMusic();
            Stage.Audio.Sounds.PauseAll();
            return;
        }

        // Goes through AudioManager, which leaves the music paused while the player has it
        // switched off.
        Manager<AudioManager>.Instance.ResumeAllMusic();
        Stage.Audio.Sounds.ResumeAll();
    }

    protected override void OnCreated() => Object.IsLasting = true;
}
