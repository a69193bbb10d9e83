using Quillo.Engine.Audio;
using Quillo.Game.Sounds;

namespace Quillo.Game.Level.Devices.Cookers;

/// <summary>What is heard of a cooker: a sound while it works and one when food burns.</summary>
public sealed class CookerSound
{
    private const int Pitches = 5;

    private readonly AudioManager _audio = Manager<AudioManager>.Instance;
    private readonly string _workSound;
    private readonly string _burntSound;
    private readonly float _pitch;
    private int _workSoundId = SoundPool.None;
    private int _burntSoundId = SoundPool.None;

    /// <param name="workSounds">One for all upgrade levels, or one for each, separated by commas.</param>
    /// <param name="burntSound">Empty for none.</param>
    /// <param name="level">The upgrade level.</param>
    /// <param name="areaId">The cooker: each one sounds a little different, or several would hum as one.</param>
    internal CookerSound(string workSounds, string burntSound, int level, int areaId)
    {
        var sounds = workSounds.Split(',');
        _workSound = sounds[level < sounds.Length ? level : 0];
        _burntSound = burntSound;
        _pitch = 0.94f + (areaId % Pitches * 0.03f);
    }

    /// <summary>Begins, unless it is heard already.</summary>
    public void Start()
    {
        if (_workSoundId == SoundPool.None)
            Play();
    }

    public void Stop()
    {
        Pause();
        _workSoundId = SoundPool.None;
    }

    /// <summary>Falls silent until it is resumed.</summary>
    public void Pause()
    {
        if (_workSoundId != SoundPool.None)
            _audio.StopSoundById(_workSoundId);
    }

    public void Resume()
    {
        if (_workSoundId != SoundPool.None)
            Play();
    }

    internal void PlayBurnt()
    {
        if (_burntSound.Length > 0)
            _burntSoundId = _audio.PlaySound(_burntSound);
    }

    internal void StopBurnt()
    {
        if (_burntSoundId != SoundPool.None)
            _audio.StopSoundById(_burntSoundId);
        _burntSoundId = SoundPool.None;
    }

    private void Play() => _workSoundId = _workSound.Length > 0 ? _audio.PlaySound(_workSound, loop: true, pitch: _pitch) : SoundPool.None;
}
