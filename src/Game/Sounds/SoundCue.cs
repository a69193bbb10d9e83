using Quillo.Engine.Animation;
using Quillo.Engine.Objects;

namespace Quillo.Game.Sounds;

/// <summary>Lets the clips of its object play sounds at their marks.</summary>
public sealed class SoundCue : Behaviour
{
    private int _playing = -1;

    /// <summary>The motion goes on in silence.</summary>
    public bool IsMuted { get; set; }

    [ClipMark]
    public void PlaySound(string name)
    {
        if (!IsMuted)
            _playing = Manager<AudioManager>.Instance.PlaySound(name);
    }

    /// <summary>What is hidden is not heard any more.</summary>
    protected override void OnDisabled() => Manager<AudioManager>.Instance.StopSoundById(_playing);
}
