using Quillo.Engine;
using Quillo.Engine.Animation;
using Quillo.Engine.Objects;
using Quillo.Game.UI.Common;
using Quillo.Game.Utilities;

namespace Quillo.Game.Home.Stories;

/// <summary>Plays a small scene in the middle of a talk. After each of its parts it waits for a tap.</summary>
internal sealed class StoryMovie : UISceneObjectWrapper
{
    private const string Folder = "UI/Basic/UIPrefabs/";

    private readonly SceneObject _object;
    private readonly Action _onEnd;
    private Animator? _scene;
    private int _part;

    /// <param name="movie">Where scenes show.</param>
    /// <param name="onEnd">Runs after each scene, and when the player skips one.</param>
    public StoryMovie(SceneObject movie, Action onEnd)
        : base(movie)
    {
        (_object, _onEnd) = (movie, onEnd);
        movie.Listen("ContinueButton", PlayNextPart);
        movie.Listen("SkipButton", Finish);
    }

    /// <summary>Whether a look is that of a scene, not of a person.</summary>
    public static bool Exists(string look) => look.Length > 0 && Stage.Current.Templates.Find(Folder + look) is not null;

    public void Play(string look)
    {
        Clear();
        _object.SetActive(true);
        _part = 0;
        _scene = _object.Stage.Templates.Make(Folder + look, GetItem("Scene"))!.Get<Animator>()!;
        _scene.Finished += _ => GetItem("ContinueButton")!.SetActive(true);
        PlayNextPart();
    }

    public void Clear()
    {
        _object.SetActive(false);
        GetItem("Scene")!.DestroyChildren();
        _scene = null;
    }

    private void PlayNextPart()
    {
        GetItem("ContinueButton")!.SetActive(false);
        var part = $"part{++_part}";
        if (_scene?.Clips?.All.Any(clip => clip.Name == part) == true)
            _scene.Play(part);
        else
            Finish();
    }

    private void Finish()
    {
        Clear();
        _onEnd();
    }
}
