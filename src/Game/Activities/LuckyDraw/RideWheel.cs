using System.Numerics;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Sounds;

namespace Quillo.Game.Activities.LuckyDraw;

/// <summary>The big wheel. Its cups hang upright, and swing when it turns.</summary>
public sealed class RideWheel : Behaviour, IUpdate
{
    public const int CupCount = 8;

    private const float Apart = 360f / CupCount;
    private const float WanderSeconds = 16;
    private const float Radius = 190;
    private const float BackDegrees = 12;
    private const float BackSeconds = 0.25f;

    // The pegs click as the wheel's sound does.
    private const int Pegs = 36;
    private const float FirstPegSeconds = 0.036f;
    private const float LastPegSeconds = 0.18f;

    private const float MostSwing = 15;
    private const float Sway = 3;
    private const float SwayPerSecond = 2.4f;

    private readonly SceneObject[] _cups = new SceneObject[CupCount];
    private SceneObject _rim = null!;
    private float _turn;
    private float _lastTurn;
    private float _swing;
    private float _swingSpeed;

    /// <summary>Shows what the cups hold, and which of them are won.</summary>
    /// <param name="ride">The event.</param>
    /// <param name="withNumbers">Whether the wheel is large enough for them to be read.</param>
    public void Fill(LuckyDrawActivityModel ride, bool withNumbers = true)
    {
        for (var cup = 0; cup < CupCount; cup++)
        {
            var parts = _cups[cup].Find("Swing")!;
            var isWon = ride.IsReceived(cup);
            RewardCells.Show(parts, ride.Cups[cup].Rewards.First(), "Prize");
            parts.Find("Prize")!.SetActive(!isWon);
            parts.Find("Text")!.SetActive(!isWon && withNumbers);
            parts.Find("Done")!.SetActive(isWon);
        }
    }

    /// <summary>Turns slowly, for ever.</summary>
    public void Wander() => Stage.Tweens.Number(0, 360, WanderSeconds, SetTurn, Ease.Linear, Object).Repeat();

    /// <summary>Brings a cup to the foot of the wheel at once.</summary>
    public void JumpTo(int cup) => _turn = _lastTurn = -cup * Apart;

    /// <summary>The wheel draws back, takes off, and slows down click by click until the cup has come to its foot.</summary>
    public IEnumerator<Wait?> SpinTo(int cup)
    {
        var start = _turn;
        yield return Stage.Tweens.Number(start, start - BackDegrees, BackSeconds, SetTurn, Ease.InOutQuad, Object).Done;
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.sfx_Spin_Go);
        start -= BackDegrees;
        var way = (((-cup * Apart) - start) % 360) + 360;
        way += 360 * (way % 360 < 180 ? 3 : 2);
        var time = 0f;
        for (var peg = 0; peg < Pegs; peg++)
        {
            var part = (float)peg / (Pegs - 1);
            var seconds = FirstPegSeconds * MathF.Pow(LastPegSeconds / FirstPegSeconds, part);
            for (; time < seconds; time += Stage.Time.Delta)
            {
                // The slower the wheel, the longer each peg holds it up.
                var move = time / seconds;
                SetTurn(start + (way / Pegs * (peg + float.Lerp(move, Ease.InOutCubic.Apply(move), part))));
                yield return Wait.Frame;
            }

            time -= seconds;
        }

        SetTurn(start + way);
    }

    public void Update()
    {
        var seconds = Math.Max(Stage.Time.Delta, 0.001f);
        var push = Math.Clamp((_turn - _lastTurn) / seconds / 30, -MostSwing, MostSwing);
        _lastTurn = _turn;
        _swing = Easing.Follow(_swing, push, ref _swingSpeed, 0.25f, seconds);
        _rim.Transform.Rotation = -_turn;
        for (var i = 0; i < CupCount; i++)
        {
            var (sin, cos) = MathF.SinCos(((i * Apart) + _turn) * MathF.PI / 180);
            _cups[i].Transform.AnchoredPosition = new Vector2(-sin, -cos) * Radius;
            _cups[i].Find("Swing")!.Transform.Rotation = _swing + (Sway * MathF.Sin(((float)Stage.Time.Now * SwayPerSecond) + i));
        }
    }

    protected override void OnCreated()
    {
        _rim = Object.Find("Rim")!;
        for (var i = 0; i < CupCount; i++)
            _cups[i] = Object.Find($"Cups/Cup{i + 1}")!;
    }

    private void SetTurn(float turn) => _turn = turn;
}
