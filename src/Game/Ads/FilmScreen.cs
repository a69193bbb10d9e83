using Quillo.Engine;
using Quillo.Engine.Animation;
using Quillo.Engine.Audio;
using Quillo.Engine.Objects;
using Quillo.Game.Sounds;

namespace Quillo.Game.Ads;

/// <summary>Shows a clip of the street in its object, as large as that is.</summary>
public sealed class FilmScreen : Behaviour
{
    private const string Folder = "UI/Films/";
    private const string MusicFolder = "Audios/BGM/bgm_films/";
    private const float PictureWidth = 1334;

    private readonly List<ClipHost> _moving = [];
    private MusicTrack? _music;
    private bool _isPaused;

    /// <summary>Holds the picture and its music.</summary>
    public bool IsPaused
    {
        get => _isPaused;
        set
        {
            _isPaused = value;
            foreach (var clips in _moving)
                clips.Speed = value ? 0 : 1;
            if (value)
                _music?.Pause();
            else
                _music?.Resume();
        }
    }

    /// <summary>The names of all clips.</summary>
    public static IReadOnlyList<string> Films(Stage stage) =>
        [.. stage.Assets.List(Folder.TrimEnd('/')).Select(static file => System.IO.Path.GetFileNameWithoutExtension(file)!)];

    /// <summary>Shows a clip from its beginning, in place of the one before.</summary>
    /// <returns>False when there is none of that name.</returns>
    public bool Play(string film, bool isMuted)
    {
        Clear();
        if (Stage.Templates.Make(Folder + film, Object) is not { } picture)
            return false;
        picture.Transform.Scale = new System.Numerics.Vector2(Transform.Size.X / PictureWidth);
        picture.CollectInTree(_moving);
        var cues = new List<SoundCue>();
        picture.CollectInTree(cues);
        foreach (var cue in cues)
            cue.IsMuted = isMuted;
        if (!isMuted && !Manager<AudioManager>.Instance.MusicClose)
            _music = Stage.Audio.Music.Play(MusicFolder + film, loop: false);
        return true;
    }

    protected override void OnDisabled() => Clear();

    private void Clear()
    {
        _music?.Stop();
        _music = null;
        _moving.Clear();
        foreach (var picture in Object.Children.ToArray())
            picture.Destroy();
    }
}
