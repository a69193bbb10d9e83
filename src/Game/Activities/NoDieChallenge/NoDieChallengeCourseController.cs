using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;

namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>The stretch on which a level lies: its dots, with the egg at the end.</summary>
public sealed class NoDieChallengeCourseController : Behaviour
{
    private const float SecondsBeforeJump = 0.85f;
    private const float BetweenWins = 0.07f;
    private const float HopSeconds = 0.26f;
    private const float HopHeight = 0.35f;

    private static readonly Vector2 RunnerPlace = new(2, 14);

    private int _startIdx;
    private int _selfIdx;

    private static NoDieChallengeActivityModel Trail => Manager<NoDieChallengeActivityModel>.Instance;

    private IReadOnlyList<SceneObject> Dots => Object.Find("Dots")!.Children;

    /// <summary>Shows the levels before one as won, and that one as the next.</summary>
    public void Init(int levelId)
    {
        _startIdx = Trail.GetCheckPoint(levelId) - 1;
        _selfIdx = levelId - _startIdx;
        Draw(_selfIdx);
        if (Manager<NoDieChallengeConfigManager>.Instance.GetMilestoneConfigByLevelId(levelId) is { } milestone)
            ShowEgg($"egg-{milestone.RewardBox}");
    }

    /// <summary>The level is won: its dot turns gold, and the next one has its turn.</summary>
    public void Jump() => StartRoutine(CoJump());

    /// <summary>The level is lost: the chick runs back to the flag.</summary>
    public void RunBack() => StartRoutine(CoRunBack());

    /// <summary>The wins may be lost: they tremble.</summary>
    public void Tremble()
    {
        for (var i = 0; i < _selfIdx - 1; i++)
            Dots[i].Get<Animator>()!.Set("atStake", true);
    }

    /// <summary>The wins "blow" away one after the other, or "cheer", for they stay.</summary>
    /// <returns>Seconds until the last one has.</returns>
    public float MoveWins(string motion)
    {
        var seconds = 0f;
        for (var i = 0; i < _selfIdx - 1; i++)
        {
            var dot = Dots[i].Get<Animator>()!;
            dot.Set("atStake", false);
            Object.After(i * BetweenWins, () => dot.Play(motion));
            seconds = (i * BetweenWins) + dot.LengthOf(motion);
        }

        return seconds;
    }

    private IEnumerator<Wait?> CoJump()
    {
        yield return Wait.Seconds(SecondsBeforeJump);
        Draw(_selfIdx + 1);
        for (var i = 0; i < _selfIdx; i++)
            Dots[i].Find("Done")!.SetActive(true);
        Dots[_selfIdx - 1].Get<Animator>()!.Play("win");
        Object.Find("Egg")!.Get<Animator>()!.Play("rock");
    }

    private IEnumerator<Wait?> CoRunBack()
    {
        Object.Find("Flag")!.SetActive(true);
        yield return Wait.Seconds(SecondsBeforeJump);
        var runner = Object.Find("Runner")!;
        runner.SetActive(true);
        runner.Transform.Position = PlaceOn(_selfIdx);
        for (var i = _selfIdx - 1; i > 0; i--)
        {
            runner.Transform.MoveInArcTo(PlaceOn(i), HopHeight, HopSeconds);
            yield return Wait.Seconds(HopSeconds);
            Draw(i);
        }
    }

    /// <summary>Behind the number of a dot.</summary>
    private Vector2 PlaceOn(int place) => Dots[place - 1].Transform.ToWorld(RunnerPlace);

    /// <param name="next">The place of the level that comes next, from 1.</param>
    private void Draw(int next)
    {
        for (var place = 1; place <= Dots.Count; place++)
        {
            Dots[place - 1].SetActive(place <= Trail.Step);
            NoDieChallengeLevelController.Draw(
                Dots[place - 1],
                _startIdx + place,
                place < next ? ActivityLevelState.Passed : place == next ? ActivityLevelState.Normal : ActivityLevelState.Unlock);
        }
    }

    private void ShowEgg(string picture) =>
        Object.Find("Egg/Picture")!.Get<Image>()!.Sprite = Stage.Assets.Sprite("NoDieChallengeAtlas/" + picture, nameof(NoDieChallengeCourseController));
}
