using System.Numerics;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;
using Quillo.Game.Data.Guests;
using Quillo.Game.Level.Pool;
using Quillo.Game.Level.Rules;

namespace Quillo.Game.Level.Guests;

/// <summary>The figure of one guest: comes in at one side, stands at the counter in some mood, leaves at the other side.</summary>
public sealed class Avatar
{
    /// <summary>A figure that is this near to its place, in canvas units, stands there.</summary>
    private const float Arrived = 5;

    private const float RiseSeconds = 0.13f;
    private const float SecondsRisen = 0.4f;

    /// <summary>The figure has no legs to show, so it grows.</summary>
    private static readonly Vector2 Risen = new(1.04f, 1.18f);

    private readonly IReadOnlyList<ActionConfig> _actions;
    private readonly SkeletonAnimationController _controller;
    private readonly Vector2 _standPos;
    private readonly Transform _wayOut;
    private readonly float _speed;

    /// <summary>It comes from the left and is drawn looking left.</summary>
    private readonly bool _needFlipXWhenStand;

    /// <param name="seat">Where it will stand.</param>
    /// <param name="entranceA">One side of the room.</param>
    /// <param name="entranceB">The other side.</param>
    /// <param name="name">The figure.</param>
    /// <param name="speed">Canvas units in a second.</param>
    public Avatar(SceneObject seat, SceneObject entranceA, SceneObject entranceB, string name, float speed)
    {
        AvatarName = name;
        _actions = Manager<AvatarConfig>.Instance.GetConfig(name);
        _speed = speed;
        var (walkIn, walkOut) = seat.Stage.Random.Next(2) == 0 ? (entranceA, entranceB) : (entranceB, entranceA);
        _standPos = seat.Transform.LocalPosition;
        _wayOut = walkOut.Transform;

        var figure = Manager<GameItemPool>.Instance.GetAvatarClone(name)
            ?? throw new InvalidOperationException($"There is no figure '{name}'.");
        _controller = figure.Get<SkeletonAnimationController>()!;
        figure.Transform.Flipped = false;
        SetPosition(walkIn.Transform.LocalPosition);
        figure.SetActive(true);
        PlayAction(AvatarActionConst.C_Stand);
        _needFlipXWhenStand = walkIn.Transform.LocalPosition.X < _standPos.X;
    }

    public string AvatarName { get; }

    /// <summary>What it was last asked to do.</summary>
    public string CurrentActionName { get; private set; } = "";

    public bool IsWalking { get; private set; }

    public SceneObject Figure => _controller.Object;

    /// <summary>Does something, and calls back when it is over. What it cannot do, or does already, is over at once.</summary>
    public void PlayAction(string name, Action? endCallback = null, float duration = 0)
    {
        var config = Find(name);
        if (AvatarActionConst.IsWalk(name))
        {
            if (!IsWalking)
                Walk(name, config?.Loop ?? true, endCallback);
            CurrentActionName = name;
            return;
        }

        if (config is null || name == CurrentActionName)
        {
            endCallback?.Invoke();
            return;
        }

        CurrentActionName = name;
        _controller.Play(name, duration > 0 || config.Loop, endCallback, duration);
    }

    public void RunStandAction() => PlayAction(AvatarActionConst.C_Stand);

    /// <summary>Says something, unless a mood keeps it busy.</summary>
    public void Talk()
    {
        if (CurrentActionName == AvatarActionConst.C_Stand)
            _controller.Talk();
    }

    public void StandWithEmotion(string emotion, Action? callback = null)
    {
        switch (emotion)
        {
            case EmotionConst.C_Bored:
                PlayAction(AvatarActionConst.C_Bored, callback);
                break;
            case EmotionConst.C_Angry:
                PlayAction(AvatarActionConst.C_Angry, callback);
                break;
            case EmotionConst.C_Happy:
                PlayAction(AvatarActionConst.C_Happy, callback, GameCommonConst.C_CustomerHappyDuration);
                break;
            case EmotionConst.C_Upset:
                PlayAction(AvatarActionConst.C_Upset, callback);
                break;
            default:
                PlayAction(AvatarActionConst.C_Stand, callback);
                break;
        }
    }

    /// <summary>Walks to the seat, or from there out of the room.</summary>
    public void WalkWithEmotion(string emotion, Action callback) => PlayAction(
        emotion switch
        {
            EmotionConst.C_Angry => AvatarActionConst.C_AngryWalk,
            EmotionConst.C_Happy => AvatarActionConst.C_HappyWalk,
            _ => AvatarActionConst.C_Walk,
        },
        callback);

    /// <summary>Looks where it goes.</summary>
    public void TryFlipX() => Figure.Transform.Flipped = _needFlipXWhenStand;

    public void TryRevertFlipX() => Figure.Transform.Flipped = false;

    public void ForceSetStandPosition() => SetPosition(_standPos);

    public void SetPosition(Vector2 local)
    {
        Figure.Transform.LocalPosition = local;
        Figure.Transform.Scale = Vector2.One;
    }

    /// <summary>Has enough, and lets everybody see it.</summary>
    public void Rise() => Figure.Stage.Tweens.Sequence(Figure)
        .Append(Figure.Transform.ScaleTo(Risen, RiseSeconds))
        .Append(Figure.Transform.ScaleTo(Risen, SecondsRisen))
        .Append(Figure.Transform.ScaleTo(1, RiseSeconds));

    /// <summary>Gives the figure back for another guest.</summary>
    public void Hide()
    {
        _controller.Reset();
        Figure.SetActive(false);
    }

    public void Stop() => _controller.Stop();

    public void Resume() => _controller.Resume();

    private ActionConfig? Find(string name)
    {
        foreach (var action in _actions)
        {
            if (action.AnimationId == name)
                return action;
        }

        return null;
    }

    private void Walk(string name, bool loops, Action? endCallback)
    {
        _controller.Play(name, loops, callback: null, duration: 0);
        var isLeaving = IsAt(_standPos.X);
        IsWalking = true;
        GoOn();

        // The edge of the room moves with that of the window, also while somebody is on the way there.
        void GoOn()
        {
            var target = isLeaving ? _wayOut.LocalPosition.X : _standPos.X;
            if (!IsAt(target))
            {
                _controller.WalkTo(target, _speed, GoOn);
                return;
            }

            IsWalking = false;
            endCallback?.Invoke();
        }
    }

    private bool IsAt(float x) => MathF.Abs(Figure.Transform.LocalPosition.X - x) <= Arrived;
}
