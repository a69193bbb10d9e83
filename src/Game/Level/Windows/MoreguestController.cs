/*
 * Offers a boost that saves a level just lost, paid for from the player's stock, with diamonds or
 * by a video. Open passes the level to Init, which picks the boost from the way the level was lost
 * and fills the window from it. The three buttons go through Accept, which first checks that
 * winning still matters, and a successful offer ends in Save, which plays the picture and then
 * uses the boost. Giving up runs through OnClickClose to Fail, which may open
 * LevelFailedUIController. While the item "Wait" is active, a boost is being used and back does
 * nothing.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Ads;
using Quillo.Game.Ads.Monitors;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Languages;
using Quillo.Game.Events;
using Quillo.Game.Level.Activities;
using Quillo.Game.Level.Events;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Rules;
using Quillo.Game.Level.Windows.Bundle;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Store;
using Quillo.Game.Store.Window;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;
using Quillo.Game.World;

namespace Quillo.Game.Level.Windows;

/// <summary>
/// Offers a second chance in a level that has just been lost: more guests, more time, or a mistake undone. The level
/// stands still meanwhile.
/// </summary>
public sealed class MoreguestController : UIWindowController
{
    private const string Path = "Common/Moreguest";
    private const string Panel = "Moreguest/Main/";
    private const string Buttons = Panel + "Buttons/";
    private const string Picture = Panel + "Boost/";

    private LevelCollection _level = null!;
    private BoostTypeEnum _boost;
    private RewardedVideoPositionEnum _position;
    /// <summary>
    /// Set by ShowPrice and charged by OnClickBuy, so the player pays the price that was last
    /// shown.
    /// </summary>
    private int _price;

    /// <summary>What the boost brings: guests or seconds.</summary>
    private int _gain;

    /// <summary>The player knows what they would lose by giving up.</summary>
    private bool _isWarned;

    public static void Open(LevelCollection level) => Open(level, isWarned: false);

    /// <summary>The player has been asked whether to give up, and would rather not. Nobody is asked twice.</summary>
    public static void Reopen(LevelCollection level) => Open(level, isWarned: true);

    /// <summary>The player has bought a pack: the window, if it is still there, shows what can be used now.</summary>
    public static void PlayAnim()
    {
        if (Manager<UIManager>.Instance.GetOpenedWindowByPath<MoreguestController>(Path) is not { IsOpen: true } window)
            return;
        window.Object.Get<Animator>()!.Play("Moreguest_return");
        // Init runs a second time on the same window here, so its steps must bear repeating. The
        // warning state is not touched by it and stays as it was.
        window.Init(window._level);
    }

    public override bool OnBack()
    {
        if (!GetItem("Wait")!.ActiveSelf)
            OnClickClose();
        return true;
    }

    protected override void PrivateAwake()
    {
        // A purchase in the store can change the stock, and with it whether the use or the buy
        // button is right.
        Object.Hear(ShowPrice, StoreUIModel.BoostsBought, StoreUIModel.PurchaseEnded);
        BindEvent(Panel + "close", _ => OnClickClose());
        BindEvent(Buttons + "ButtonOK", _ => Accept(OnClickOk));
        BindEvent(Buttons + "ButtonBuy", _ => Accept(OnClickBuy));
        BindEvent(Buttons + "VideoButton", _ => Accept(OnClickVideo));
    }

    private static void Open(LevelCollection level, bool isWarned)
    {
        if (Manager<UIManager>.Instance.OpenCookingWindow<MoreguestController>(Path, UIWindowType.Normal) is not { } window)
            return;
        window._isWarned = isWarned;
        window.Init(level);
        TapShield.Raise(window);
    }

    private void Init(LevelCollection level)
    {
        _level = level;
        var result = level.LevelResult;
        var isMistake = result.TriggeredFailedType != GameFailedTypeEnum.E_None;
        // A mistake decides before a shortage: whoever broke the rule is offered E_Resurgence,
        // even if guests or time were lacking too. The picture, price, video and bundle below all
        // read this field, so it has to be set first.
        _boost = isMistake ? BoostTypeEnum.E_Resurgence : SecondChance.BoostForMore(level);
        // Guests come from a constant, seconds from the level's E_AddTime row, without which First
        // throws. The row is read for E_Resurgence as well, though the gain then only reaches
        // labels of inactive pictures.
        _gain = _boost == BoostTypeEnum.E_AddCustomer
            ? GameCommonConst.C_AddCustomerCountOnce
            : level.BoostConfigs.First(static row => row.Id == (int)BoostTypeEnum.E_AddTime).Duration;
        _position = isMistake ? RewardedVideoPositionEnum.E_Resurgence : RewardedVideoPositionEnum.E_GameBoost;
        ShowPicture(result.TriggeredFailedType);
        ShowReason(isMistake);
        GetItem(Panel + "Goal")!.SetActive(!isMistake);
        GetItem(Panel + "Hint")!.SetActive(isMistake);
        GoalView.ShowOn(
            GetItem<ProgressBar>(Panel + "Goal")!, GetItem<Image>(Panel + "Goal/Icon")!, GetItem<Label>(Panel + "Goal/Text")!, level);
        ShowTexts();
        ShowPrice();
        OfferVideo();
        OfferBundle();
    }

    private void ShowPicture(GameFailedTypeEnum mistake)
    {
        GetItem(Picture + "pepole")!.SetActive(_boost == BoostTypeEnum.E_AddCustomer);
        GetItem(Picture + "time")!.SetActive(_boost == BoostTypeEnum.E_AddTime);
        GetItem(Picture + "resurgence")!.SetActive(_boost == BoostTypeEnum.E_Resurgence);
        GetItem(Picture + "resurgence/Burnt")!.SetActive(mistake == GameFailedTypeEnum.E_Burnt);
        GetItem(Picture + "resurgence/Leave")!.SetActive(mistake == GameFailedTypeEnum.E_Leave);
        GetItem(Picture + "resurgence/Drop")!.SetActive(mistake == GameFailedTypeEnum.E_Drop);
        ShowGain(_gain);
    }

    private void ShowGain(int gain)
    {
        GetItem<Label>(Picture + "pepole/More")!.Text = $"+{gain}";
        GetItem<Label>(Picture + "time/More")!.Text = $"+{gain}";
    }

    private void ShowReason(bool isMistake)
    {
        // The boost on offer counts as one towards the goal, but undoing a mistake brings neither
        // guests nor time and counts as none. If one boost is needed, a mistake shows that need in
        // the hint, while a shortage shows only the reason. From two on, the shortage shows the
        // need as well.
        var need = DescribeNeed(isMistake ? 0 : 1);
        var reason = GoalView.ReasonOf(_level.LevelResult);
        GetItem<Label>(Panel + "Reason")!.Text = isMistake ? reason : need ?? reason;
        GetItem<Label>(Panel + "Hint")!.Text = need ?? "&key.Game_more_secondchance_tips";
    }

    /// <summary>Where what is offered can't win alone, the player reads how many boosts it takes before they use the first.</summary>
    /// <param name="offered">The boosts with more guests or time that are on offer now.</param>
    private string? DescribeNeed(int offered)
    {
        var needed = SecondChance.CountNeeded(_level);
        if (needed <= offered)
            return null;
        // Asks BoostForMore again instead of taking the boost on offer, which may be E_Resurgence
        // and would give the wrong name here.
        var boost = Manager<StoreUIModel>.Instance.GetBoostConfig((int)SecondChance.BoostForMore(_level));
        return Texts.Get("&key.UI_chance_needs", $"{Texts.Get(boost.Name)} {Utils.FormatTimes(needed)}");
    }

    private void ShowTexts()
    {
        // The video brings only a share of the gain. The division is between whole numbers and
        // drops the rest: were the share 2, a gain of 5 would give 2. OnVideoEnded divides the
        // same way, so text and picture agree.
        var (title, full, share) = _boost switch
        {
            BoostTypeEnum.E_AddCustomer => (
                "&key.Game_more_customer_title",
                Texts.Get("&key.Game_more_customer_tips", _gain),
                Texts.Get("&key.Game_more_customer_tips", _gain / BoostEffects.VideoShare)),
            BoostTypeEnum.E_AddTime => (
                "&key.Game_more_time_title",
                Texts.Get("&key.Game_more_time_tips", _gain),
                Texts.Get("&key.Game_more_time_tips", _gain / BoostEffects.VideoShare)),
            _ => ("&key.Game_more_secondchance_title", "&key.UI_chance_save", "&key.UI_chance_watch"),
        };
        GetItem<Label>(Panel + "Title/Title")!.Text = title;
        GetItem<Label>(Buttons + "ButtonBuy/Text")!.Text = full;
        GetItem<Label>(Buttons + "ButtonOK/Text")!.Text = full;
        GetItem<Label>(Buttons + "VideoButton/Text")!.Text = share;
    }

    /// <summary>A boost that the player has is used first; without one, it is bought on the spot.</summary>
    private void ShowPrice()
    {
        // What was bought on the spot is being used.
        if (GetItem("Wait")!.ActiveSelf)
            return;
        var count = GameHelper.GetBoostCount(_boost);
        _price = GameHelper.GetBoostPriceInGame(_level, _boost);
        // Exactly one of the two buttons is active: use from a stock of one, buy at zero.
        GetItem(Buttons + "ButtonOK")!.SetActive(count > 0);
        GetItem(Buttons + "ButtonBuy")!.SetActive(count < 1);
        GetItem<Label>(Buttons + "ButtonOK/Dot/Number")!.Text = $"{count}";
        GetItem<Label>(Buttons + "ButtonBuy/NumberText")!.Text = $"{_price}";
    }

    private void OfferVideo()
    {
        var button = GetItem(Buttons + "VideoButton")!;
        // OfferVideo runs again after a purchase or a video that never came, so the monitor is
        // bound only if the button has none yet.
        if (button.Get<AdRewardedVideoPlacementMonitor>() is null)
            AdRewardedVideoPlacementMonitor.Bind(button, $"{_position}");
        // The order matters: the ads are asked, with their analytics, only if a video could win
        // the level at all. The limit itself still allows an offer.
        var isOffered = SecondChance.CanVideoWin(_level)
            && Manager<AdLogicManager>.Instance.ShouldShowRV(_position, withBI: true)
            && Manager<GameStaticMemberManager>.Instance.SecondChanceBoostTime <= GameCommonConst.C_UseSecondChanceVideoLimit;
        button.SetActive(isOffered);
        if (isOffered)
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_REWARD_VIDEO_SHOW, $"{_position}");
    }

    private void OfferBundle()
    {
        var panel = GetItem("Moreguest/__PropsGroup")!;
        var isOffered = Manager<MoreguestBundleModel>.Instance.GetOpenState(_boost);
        panel.SetActive(isOffered);
        if (!isOffered)
            return;
        Object.Get<Animator>()!.Play("Moreguest_popup");
        // The bundle gets Accept, so that it can put its own offers through the same check as the
        // buttons.
        panel.GetOrAdd<MoreguestBundleController>().SetData(_level, _boost, Accept);
    }

    /// <summary>The event of the level may have ended before the player's eyes. Then there is nothing to save any more.</summary>
    private void Accept(Action offer)
    {
        // Checked at the tap, since the event can end while the window is open. The notice has no
        // close button, and its answer goes straight to Fail without the warning about giving up.
        if (ActivityUtils.IsWorthWinning(_level))
            offer();
        else
            Leave(GetItem("Moreguest"), closed: () => CommonUtils.OpenCommonConfirmWindow(
                new NoticeUIData { DescString = "&key.UI_errmsg_expire_error", HasCloseButton = false }, () => Fail(_level)));
    }

    private void OnClickOk()
    {
        // The stock is looked up again, as it may have changed since the button was shown. At zero
        // nothing happens.
        if (GameHelper.GetBoostCount(_boost) > 0)
            StartRoutine(Save(() => GameHelper.UseBoost(_boost)));
    }

    /// <summary>The picture shows how the level is saved. Then the kitchen comes back, and goes on.</summary>
    private IEnumerator<Wait?> Save(Action use)
    {
        // From here on back is swallowed and ShowPrice leaves the buttons as they are.
        GetItem("Wait")!.SetActive(true);
        // Looks through the pictures, then through those inside "resurgence", for the first
        // animator that is active in the tree. For a burnt dish "pepole" and "time" are inactive,
        // so it is the one on "resurgence" itself or, failing that, on "Burnt". Without an active
        // animator First throws.
        var animator = GetItem(Panel + "Boost")!.Children.Concat(GetItem(Picture + "resurgence")!.Children)
            .Select(static picture => picture.Get<Animator>())
            .First(static animator => animator is { Object.ActiveInTree: true })!;
        animator.Play("saved");
        yield return Wait.Seconds(animator.LengthOf("saved"));
        // The boost is handed over as the answer only after the animation has run its length, not
        // at the tap.
        Leave(GetItem("Moreguest"), answer: use);
    }

    private void OnClickBuy()
    {
        var reason = _level.ReasonOf(ItemChangeReason.BuyInLevelBoost);
        if (!Manager<DiamondModel>.Instance.CostDiamond(_price, reason))
        {
            // Too few diamonds: nothing has been bought, and the store opens while this window
            // stays. PlayAnim or ShowPrice brings it up to date after a purchase.
            StoreUIController.Open(
                StoreUIController.StoreType.Giftbag,
                new BIIAPExtra { Placement = MonetizationIAPEventPlacement.PLACEMENT_LEVEL_FAIL, Data1 = $"{_level.LevelId}" });
            return;
        }

        Manager<StoreUIModel>.Instance.AddBoostBuyCount((int)_boost, 1);
        // The boost goes into the stock before OnClickOk, which uses one only if it finds one
        // there.
        Manager<StoreUIModel>.Instance.AddBoost((int)_boost, 1, reason);
        OnClickOk();
    }

    private void OnClickVideo()
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_REWARD_VIDEO_TAP, $"{_position}");
        // If no video could be started, the offer is judged anew, and the button disappears if it
        // no longer holds.
        if (!Manager<AdLogicManager>.Instance.TryShowRewardedVideo(_position, OnVideoEnded))
            OfferVideo();
    }

    /// <summary>Whoever does not watch to the end gives up; where no video came, the choice stays.</summary>
    private void OnVideoEnded(bool isWatched, string details)
    {
        // The window may have gone while the video ran, and then its items can't be used any more.
        if (IsDestroyed)
            return;
        if (!isWatched)
        {
            if (details == AdLogicManager.NeverShown)
                OfferVideo();
            else
                OnClickClose();
            return;
        }

        // The picture showed the full gain until now; it has to show the share before the
        // animation starts.
        ShowGain(_gain / BoostEffects.VideoShare);
        // The boost arrives by an event instead of UseBoost, so this way needs none in stock.
        StartRoutine(Save(() => Manager<GameEventDispatcher>.Instance.Dispatch(GameEventConst.C_UseVideoBoost, _boost)));
        Manager<AdLogicManager>.Instance.SendAdBI(
            MonetizationAdEventType.MONETIZATION_EVENT_REWARD_VIDEO_DID_REWARD,
            AdLogicManager.RVPos2BIPlacement(_position),
            MonetizationAdEventReason.MONETIZATION_EVENT_REASON_AD_NONE,
            Item.Boost,
            amount: 1,
            $"{_boost}");
    }

    /// <summary>The player gives up, unless an event still has to show what would be lost by it.</summary>
    private void OnClickClose()
    {
        // Copied because the callback runs once the window is closed, and so does not depend on
        // its fields.
        var (level, isWarned) = (_level, _isWarned);
        Leave(GetItem("Moreguest"), closed: () =>
        {
            // A warned player fails at once, and neither call is made. Otherwise a false from
            // OnClickCloseInMoreguest ends it here without Fail. After a true,
            // TryWaringBeforeFailing may take over, and then the player's answer leads to Reopen
            // or Fail; if it returns false, the level fails now.
            if (isWarned || (ActivityUtils.OnClickCloseInMoreguest(level) && !level.GameUICtr.TryWaringBeforeFailing(() => Reopen(level), () => Fail(level))))
                Fail(level);
        });
    }

    private static void Fail(LevelCollection level)
    {
        // The activities have the first word: on false the window of the lost level is not opened
        // from here.
        if (ActivityUtils.OnGameFail(level))
            LevelFailedUIController.Open(level);
    }
}
