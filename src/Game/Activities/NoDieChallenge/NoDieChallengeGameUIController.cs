/*
 * Adds a trail counter to the screen of a running level, once the base class has set itself up. It
 * shows the wins before this level out of the length of a stretch, and the egg that the level's
 * milestone names.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Level.Hud;

namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>Around the kitchen, the player also sees how many wins lead to the egg already.</summary>
public sealed class NoDieChallengeGameUIController : GameUIController
{
    private const string Counter = "UI/Cooking/NoDieChallenge/TrailCounter";

    private static NoDieChallengeActivityModel Trail => Manager<NoDieChallengeActivityModel>.Instance;

    protected override void PrivateInit()
    {
        base.PrivateInit();
        // A counter that is there already is used again; the name given below is what lets Find
        // meet it.
        var counter = Object.Find("TrailCounter") ?? Stage.Templates.Make(Counter, Object)!;
        counter.Name = "TrailCounter";
        var level = LevelCollection.ActivityLevelId;
        counter.Find("Text")!.Get<Label>()!.Text = $"{Trail.GetWinsBefore(level)}/{Trail.Step}";
        if (Manager<NoDieChallengeConfigManager>.Instance.GetMilestoneConfigByLevelId(level) is { } milestone)
            counter.Find("Egg")!.Get<Image>()!.Sprite = Stage.Assets.Sprite($"NoDieChallengeAtlas/egg-{milestone.RewardBox}", nameof(NoDieChallengeGameUIController));
    }
}
