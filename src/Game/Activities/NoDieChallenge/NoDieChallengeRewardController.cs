/*
 * Shows an egg with its rewards and pays them out through Trail. Open reports the popup, gives the
 * window its egg and rewards, and leaves the caller's next step in Closed. OnOpenWindow paints the
 * whole and the open egg, and Pay claims the reward.
 */
using Quillo.Engine.Drawing;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Analytics;
using Quillo.Game.Sounds;

namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>An egg springs open, and pays when the player goes on.</summary>
public sealed class NoDieChallengeRewardController : EventRewardWindow
{
    private NoDieChallengeEggModel _egg = null!;

    protected override ActivityEntityBaseModel Event => Trail;

    protected override string OpeningSound => SfxNameConst.easter_egg_open;

    private static NoDieChallengeActivityModel Trail => Manager<NoDieChallengeActivityModel>.Instance;

    /// <param name="egg">It is ready.</param>
    /// <param name="isAuto">No tap has caused it.</param>
    /// <param name="taken">Runs when the player has what was in it.</param>
    public static void Open(NoDieChallengeEggModel egg, bool isAuto, Action taken)
    {
        Trail.Report(OpsEventAction.PopReward, $"{egg.Index}", isAuto: isAuto);
        // The egg is set in the callback because OnOpenWindow needs it for its pictures. Without a
        // window, taken runs at once, so that the caller still gets on to the map.
        if (Trail.OpenWindow<NoDieChallengeRewardController>(window => (window.Rewards, window._egg) = (egg.RewardList, egg)) is { } window)
            window.Closed = taken;
        else
            taken();
    }

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        // ImageIndex picks the paint, while Index names the egg in reports and payment; two eggs
        // may look alike.
        GetItem<Image>("Root/Egg/Whole")!.Sprite = Stage.Assets.Sprite($"NoDieChallengeAtlas/egg-{_egg.ImageIndex}", nameof(NoDieChallengeRewardController));
        GetItem<Image>("Root/Egg/Open")!.Sprite = Stage.Assets.Sprite($"NoDieChallengeAtlas/egg-{_egg.ImageIndex}-open", nameof(NoDieChallengeRewardController));
    }

    protected override void Pay()
    {
        Trail.Report(OpsEventAction.ClaimReward, $"{_egg.Index}");
        Trail.GetReward(_egg.Index);
    }
}
