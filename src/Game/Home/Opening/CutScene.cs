using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;

namespace Quillo.Game.Home.Opening;

/// <summary>Plays a film of drawn scenes, one template after the other, and tells how far it is.</summary>
public sealed class CutScene : Behaviour, IUpdate
{
    private const float FadeSeconds = 0.25f;

    private SceneObject? _scene;
    private SceneObject? _last;
    private int _number;
    private float _secondsLeft;

    /// <summary>The first scene is there.</summary>
    public event Action? PrepareCompleted;

    public event Action? Started;

    /// <summary>The film is over.</summary>
    public event Action? LoopPointReached;

    public event Action<string>? ErrorReceived;

    /// <summary>Where the scenes lie; their numbers begin with 1.</summary>
    [Authored]
    public string Scenes { get; set; } = "";

    public bool IsPlaying { get; private set; }

    /// <summary>How many pictures have been shown.</summary>
    public int Frame { get; private set; }

    /// <summary>Makes the first scene. The answer comes in a later frame.</summary>
    public void Prepare()
    {
        var isThere = MakeNext();
        Stage.Posts.Post(() =>
        {
            if (isThere)
                PrepareCompleted?.Invoke();
            else
                ErrorReceived?.Invoke($"there is no film at {Scenes}");
        });
    }

    public void Play()
    {
        IsPlaying = true;
        Stage.Posts.Post(() => Started?.Invoke());
    }

    public void Stop() => IsPlaying = false;

    public void Update()
    {
        FillScreen();
        if (!IsPlaying || _scene is null)
            return;
        Frame++;
        _secondsLeft -= Stage.Time.Delta;
        if (_secondsLeft > 0)
            return;
        if (MakeNext())
            return;
        Stop();
        LoopPointReached?.Invoke();
    }

    /// <summary>Whatever shape the window has or gets, nothing of it stays dark.</summary>
    private void FillScreen()
    {
        var room = Object.Parent!.Transform.Size / Transform.Size;
        Transform.Scale = new Vector2(Math.Max(room.X, room.Y));
    }

    /// <summary>Each scene fades in over the last one.</summary>
    private bool MakeNext()
    {
        var path = $"{Scenes}{_number + 1}";
        if (Stage.Templates.Find(path) is null || Stage.Templates.Make(path, Object) is not { } next)
            return false;
        _number++;
        _last?.Destroy();
        (_last, _scene) = (_scene, next);
        _secondsLeft = next.Get<Animator>()!.LengthOf("scene");
        next.Alpha = 0;
        next.FadeTo(1, FadeSeconds);
        return true;
    }
}
