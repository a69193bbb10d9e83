/*
 * Extends the reward window with a button that adds configured gifts for watching a video. Opening
 * decides whether the button is visible, and a tap passes Pay and OnVideoEnded to the ad logic.
 * Pay grants the gifts, while OnVideoEnded merely adds them to the list on display, so the two
 * must read the same Gifts.
 */
using Quillo.Engine.Text;
using Quillo.Game.Ads.Monitors;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Languages;
using Quillo.Game.Data.Rows;
using Quillo.Game.Data.Rows.Settings;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Rewards;
using Quillo.Game.Utilities;

namespace Quillo.Game.Ads.Windows;

/// <summary>The rewards, with more of them for watching a video.</summary>
public sealed class UIPublicRewardBestController : UIPublicRewardController
{
    private const RewardedVideoPositionEnum Position = RewardedVideoPositionEnum.E_FinishRoom;

    /// <summary>
    /// The button paths below are built from this name, so it must match the node in the window.
    /// </summary>
    protected override string Panel => "UIPublicRewardBest";

    protected override string Buttons => Panel + "/BtnGroup";

    protected override string ConfirmButton => Buttons + "/ConfirmButton";

    private string VideoButton => Buttons + "/RVButton";

    /// <summary>Offers no video this time.</summary>
    public override void DisableShowRV() => GetItem(VideoButton)!.SetActive(false);

    protected override void PrivateAwake()
    {
        base.PrivateAwake();
        if (BindEvent(VideoButton, _ => OnRVBtnClick()) is { } video)
            AdRewardedVideoPlacementMonitor.Bind(video, $"{Position}");
        var minutes = Texts.Get("&key.UI_common_time_m");
        GetItem<Label>(VideoButton + "/Info/ValueText")!.Text = "+15" + minutes;
    }

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        // Asked at each opening rather than in PrivateAwake, because whether a video may be shown
        // can change.
        var isOffered = Manager<AdLogicManager>.Instance.ShouldShowRV(Position, withBI: true);
        GetItem(VideoButton)!.SetActive(isOffered);
        if (isOffered)
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_REWARD_VIDEO_SHOW, $"{Position}");
    }

    private void OnRVBtnClick()
    {
        // Taps during the animation are dropped, not kept for later.
        if (IsAnimating)
            return;
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_REWARD_VIDEO_TAP, $"{Position}");
        if (!Manager<AdLogicManager>.Instance.TryShowRewardedVideo(Position, OnVideoEnded, Pay))
            DisableShowRV();
    }

    /// <summary>
    /// Parsed from the settings again at each access. The result is a new list, so changing it has
    /// no effect on the next read.
    /// </summary>
    private static List<RewardData> Gifts =>
        [.. StringUtils.StringToRewardDatas(GlobalSystem<DataVisiter>.Instance.GetGlobalStringConfig(ColorGlobalStringConfigKey.RoomRvReward))];

    private static void Pay()
    {
        foreach (var (id, amount) in Gifts)
            CommonUtils.AddRewardById(id, amount, new ItemChangeReasonArgs(ItemChangeReason.Ads, $"{(int)Position}"));
    }

    private void OnVideoEnded(bool isFinished, string details)
    {
        // A video that never appeared does not use up the offer, so the button is left as it is.
        if (details == AdLogicManager.NeverShown)
            return;
        // Once shown, the video uses up the offer, even when it was not finished.
        DisableShowRV();
        if (!isFinished)
            return;
        // Works on a copy, so the window's current data stays unchanged until Refresh. A gift with
        // a known id raises that entry: 3 on display and a gift of 2 become 5. A gift with a new
        // id is added at the end.
        var rewards = Data.Rewards.ToList();
        foreach (var (id, amount) in Gifts)
        {
            var index = rewards.FindIndex(reward => reward.RewardId == id);
            if (index < 0)
                rewards.Add(new FlyAnimationData(id, amount));
            else
                rewards[index] = rewards[index] with { DeltaCount = rewards[index].DeltaCount + amount };
        }

        // Skipping this loses nothing but the display, since granting the gifts is Pay's work.
        if (IsOpen && !IsAnimating)
            Refresh(Data with { Rewards = rewards });
    }
}
