/*
 * Shows one stage of the fund with two rewards, and lets the player claim them. Create builds the
 * cell from its template and the constructor binds the clicks; Init must follow before other
 * calls, as it sets the window, stage and restaurant that they read. The cell keeps no claim state
 * of its own: Refresh asks CookingFundModel for it. A click goes through OnClick, which ends in
 * Celebrate after a successful Take, or in Explain for a reward that can't be had yet.
 */
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sounds;
using Quillo.Game.Store;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Rewards;
using Quillo.Game.UI.Tips;
using Quillo.Game.UI.Windows;
using Quillo.Game.Utilities;

namespace Quillo.Game.Offers.CookingFund;

/// <summary>A stage of the golden spoon, with its golden and its free reward.</summary>
public sealed class CookingFundRewardCellController : UISceneObjectWrapper
{
    private const string Template = "UI/Cooking/CookingFund/CookingFundRewardCell";
    private const float SecondsApart = 0.09f;
    private const float Pop = 1.2f;

    private CookingFundMainUIController _window = null!;
    private CFStageRewardsConfig _stage = null!;
    private int _mapId;
    private int _scoreBefore;

    private CookingFundRewardCellController(SceneObject cell)
        : base(cell)
    {
        Object = cell;
        foreach (var isGold in new[] { true, false })
        {
            // Each turn of the loop has its own isGold, so every handler keeps the right one.
            // Binding here and not in Init means that a second Init would not double the handlers.
            GetItem<Button>(NameOf(isGold))!.Clicked += () => OnClick(isGold);
            GetItem<Button>(NameOf(isGold) + "/Claim")!.Clicked += () => OnClick(isGold);
        }
    }

    public SceneObject Object { get; }

    private static CookingFundModel Fund => Manager<CookingFundModel>.Instance;

    public static CookingFundRewardCellController Create(SceneObject parent) => new(parent.Stage.Templates.Make(Template, parent)!);

    /// <param name="window">Hears when a reward was taken.</param>
    /// <param name="mapId">The restaurant.</param>
    /// <param name="stage">What the cell shows.</param>
    /// <param name="scoreBefore">Where the way to the stage begins.</param>
    public void Init(CookingFundMainUIController window, int mapId, CFStageRewardsConfig stage, int scoreBefore)
    {
        (_window, _mapId, _stage, _scoreBefore) = (window, mapId, stage, scoreBefore);
        // The sign starts lit only if the score the player has already seen reaches the stage; a
        // restaurant without an entry counts as 0. A stage reached since then starts dark, so that
        // ShowScore can light it with its animation.
        GetItem("LevelSign/On")!.SetActive(Fund.SeenScores.GetValueOrDefault(mapId) >= stage.UnlockScore);
        GetItem<Label>("LevelSign/NumberText")!.Text = $"{stage.Id}";
        Refresh();
    }

    /// <summary>Fills the way to the stage. When that is reached, its sign lights up.</summary>
    public void ShowScore(float score)
    {
        // The fraction covers only this stage's part of the score. With _scoreBefore 20 and
        // UnlockScore 50, a score of 35 gives 15 / 30 = 0.5; scores below 20 or above 50 are held
        // at 0 and 1.
        GetItem<ProgressBar>("Way")!.JumpTo(Math.Clamp((score - _scoreBefore) / (_stage.UnlockScore - _scoreBefore), 0, 1));
        var sign = GetItem("LevelSign/On")!;
        // A sign that is lit ends the method here, so later calls with a higher score don't repeat
        // the animation.
        if (sign.ActiveSelf || score < _stage.UnlockScore)
            return;
        sign.SetActive(true);
        Object.Stage.Tweens.Sequence().Append(sign.Transform.SqueezeTo(Pop, 0.1f)).Append(sign.Transform.SqueezeTo(1, 0.16f));
    }

    /// <summary>A light runs over the golden reward.</summary>
    /// <param name="place">Those further on shine later.</param>
    public void Shine(int place)
    {
        var reward = GetItem(NameOf(isGold: true))!;
        // Place 0 has no delay, place 3 waits 0.27 seconds.
        Object.After(place * SecondsApart, () => CommonUtils.TweenOpen(reward.Transform));
    }

    private static string NameOf(bool isGold) => isGold ? "GoldReward" : "NormalReward";

    private void Refresh()
    {
        Show(isGold: true);
        Show(isGold: false);
        GetItem("GoldReward/Unpurchased")!.SetActive(!Fund.IsHaveTicket(_mapId));
    }

    private void Show(bool isGold)
    {
        var cell = GetItem(NameOf(isGold))!;
        var rewards = _stage.GetRewards(isGold);
        var isTaken = Fund.IsClaimed(_mapId, _stage, isGold);
        // One reward shows its own picture, several show a gift, and an empty list hides both.
        cell.Find("Prize")!.SetActive(rewards.Count == 1);
        cell.Find("GiftReward")!.SetActive(rewards.Count > 1);
        cell.Find("Finished")!.SetActive(isTaken);
        cell.Find("Claim")!.SetActive(Fund.CanTake(_mapId, _stage, isGold));
        var (icon, gift) = (cell.Find("Prize/Icon")!.Get<Image>()!, cell.Find("GiftReward")!.Get<Image>()!);
        icon.Object.Alpha = gift.Object.Alpha = isTaken ? 0.45f : 1;
        if (rewards.Count == 1 && Manager<GameConfigManager>.Instance.GetRewardConfigById(rewards[0].Id) is { } reward)
        {
            icon.Sprite = ProductPicture.Of(reward);
            cell.Find("Prize/AmountText")!.Get<Label>()!.Text = RewardsConfig.ParseRewardNumText(reward, rewards[0].Count);
        }
    }

    private void OnClick(bool isGold)
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
        // The order matters: an ended fund is told first, then Take is tried, and only its failure
        // leads on. A reward that was claimed before gives just the sound.
        if (!Fund.IsCanClaim)
            CookingFundMainUIController.Tell("&key.UI_Cooking_Fund_Ended_Tips_text", _window.OnClickClose);
        else if (Fund.Take(_mapId, _stage, isGold))
            Celebrate(isGold);
        else if (!Fund.IsClaimed(_mapId, _stage, isGold))
            Explain(isGold);
    }

    private void Celebrate(bool isGold)
    {
        Refresh();
        _window.RefreshTabRedPoint();
        CommonGetRewardController.Open(CommonUtils.RewardDoubleListToDictionary(_stage.GetRewards(isGold)));
    }

    /// <summary>Tells what is in a gift, or else what the reward waits for.</summary>
    private void Explain(bool isGold)
    {
        var rewards = _stage.GetRewards(isGold);
        var place = GetItem(NameOf(isGold))!;
        // Two rewards are reported as "12,3#15,1", each with its id before its count.
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_COOKING_FUND_VIEW_REWARD, string.Join('#', rewards.Select(static reward => $"{reward.Id},{reward.Count}")));
        // The first match wins: a gift shows its contents even while the golden ticket is missing,
        // and only a single golden reward leads to the bubble about the ticket.
        if (rewards.Count > 1)
            (Open("Common/TipReward") as TipRewardController)?.ShowTipMsg(rewards, place);
        else if (isGold && Fund.IsTicketSold(Manager<CFConfigManager>.Instance.FindTab(_mapId)!))
            (Open("CookingFund/CookingFundTip") as CookingFundTipController)?.ShowTipMsg(place, _mapId);
        else if (Fund.IsCanAddBaseScore)
            CookingFundMainUIController.Tell(Texts.Get("&key.UI_Cooking_Fund_Text2", CookingFundMainUIController.NameOf(_mapId)));
        else
            CookingFundMainUIController.Tell("&key.UI_Cooking_Fund_Countdown_Tips_text");
    }

    private static UIWindow? Open(string tip) => Manager<UIManager>.Instance.OpenCookingWindow(tip, UIWindowType.PopupTip);
}
