/*
 * Runs the window that offers energy for a video, for gems, from neighbours or in a bundle.
 * PrivateAwake binds the buttons and OnOpenWindow decides which of them to show, while Update
 * redraws the jar, the count and the refill clock, and closes the window once energy is endless.
 * The wallet is asked for anew at each use, so the window keeps no amounts of its own. Leaving
 * through OnBack may bring up a promotion; Close and a successful purchase with gems go without
 * one.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Ads;
using Quillo.Game.Ads.Monitors;
using Quillo.Game.Ads.Windows;
using Quillo.Game.Analytics;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Popups.Promotions;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Social;
using Quillo.Game.Social.Friends;
using Quillo.Game.States;
using Quillo.Game.Store.Window;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;
using Quillo.Game.World;

namespace Quillo.Game.Offers.Energy;

/// <summary>Offers ways to more energy, for the place where the player is.</summary>
public sealed class BuyEnergyController : UIWindowController, IUpdate
{
    private const string Path = "Common/BuyEnergy";
    private const string Panel = "BuyEnergy";
    private const string Clock = Panel + "/UI/coin";
    private const string VideoButton = Panel + "/UI/VideoButton";
    private const string AskButton = Panel + "/UI/AskButton";
    private const string GiveButton = Panel + "/UI/GiveButton";
    private const RewardedVideoPositionEnum Position = RewardedVideoPositionEnum.E_AskForEnergy;
    private const string Bundle = Panel + "/__SpecialOfferGroup";
    private const string BuyButton = Panel + "/btn3Button";

    /// <summary>A full jar is filled up to its neck.</summary>
    private const float JarNeck = 0.74f;

    private static EnergyWallet Energy => EnergyUtils.Current;

    /// <param name="type">What happens to the window from which the player comes.</param>
    public static void Open(UIWindowType type = UIWindowType.PopupTip) => Manager<UIManager>.Instance.OpenCookingWindow(Path, type);

    /// <summary>
    /// Does nothing when the window is not open, so the bundle's delivery can call it wherever the
    /// player is.
    /// </summary>
    public static void Close() =>
        Manager<UIManager>.Instance.GetOpenedWindowByPath<BuyEnergyController>(Path)?.CloseWindowWithinUIMgr(destroy: true);

    public void Update()
    {
        // Endless energy has come, such as in a pack from the store: nothing here would help any more.
        if (Energy.IsEnergyUnlimited && Manager<UIManager>.Instance.IsInReach(Object))
            OnBack();
        var isFull = Energy.IsEnergyFull;
        var left = isFull ? 0 : Energy.LeftAutoAddEnergyTime;
        // The cast keeps the division from dropping the fraction: 2 of 5 gives 0.4 × 0.74 = 0.296.
        // More energy than the maximum stays at the neck.
        GetItem<ProgressBar>(Panel + "/Jar")!.Value = JarNeck * Math.Min(1, (float)Energy.EnergyNumber / Energy.MaxEnergy);
        GetItem<Label>(Panel + "/Well/Count")!.Text = $"{Energy.EnergyNumber} / {Energy.MaxEnergy}";
        // The ring grows as the wait runs out: with 75,000 of 300,000 milliseconds left it stands
        // at 0.75.
        GetItem<ProgressBar>(Clock + "/Ring")!.Value = 1 - ((float)left / Energy.RefillMilliseconds);
        GetItem(Clock)!.SetActive(!isFull);
        GetItem<Button>(BuyButton)!.Interactable = !isFull;
        // Parts of a second are dropped, so 61,900 milliseconds count as 61 seconds.
        GetItem<Label>(Clock + "/Text2")!.Text = Utils.GetTimeString("%mm:%ss", (int)(left / 1000));
    }

    /// <summary>Whoever can't play on for now may like to see another game.</summary>
    public override bool OnBack()
    {
        Leave(GetItem(Panel), closed: static () =>
        {
            // Asked after the window has closed and not at the tap, so energy that came in the
            // meantime prevents the promotion.
            if (Energy.IsEnergyEmpty)
                Manager<PromotionManager>.Instance.TryPopPromotion();
        });
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent(Panel + "/close", _ => OnBack());
        BindEvent(AskButton, static _ => OpenFriends(InviteBackgroundController.TabType.Ask));
        BindEvent(GiveButton, static _ => OpenFriends(InviteBackgroundController.TabType.Send));
        // The result is null where the window has no such button, and then there is nothing to
        // monitor.
        if (BindEvent(VideoButton, _ => OnButtonVideoButtonClick()) is { } video)
            AdRewardedVideoPlacementMonitor.Bind(video, $"{Position}");
        BindEvent(BuyButton, _ => OnButtonBuyWithDiamondClick());
    }

    protected override void OnOpenWindow()
    {
        // OnCloseWindow undoes this, so the two must stay a pair; without an open home, both do
        // nothing.
        IHomeWindow.Opened?.ShowRoomInfo(false);
        CommonUtils.TweenOpen(GetItem(Panel)!.Transform);
        GetItem<Label>(BuyButton + "/Text2")!.Text = $"{Energy.GemPrice}";

        // What neighbours send goes into the jar at home, and would not help in the Food Street.
        GetItem(AskButton)!.SetActive(Energy is EnergyModel);
        RefreshButton();
        ShowBundle();
    }

    protected override void OnCloseWindow(bool destroy) => IHomeWindow.Opened?.ShowRoomInfo(true);

    /// <summary>The Food Street has a window of its own, without it.</summary>
    private void ShowBundle()
    {
        if (FindObj(Bundle) is not { } strip)
            return;
        // In the Food Street the model is not even asked, which also leaves its daily count alone.
        var isOffered = !Manager<FSModel>.Instance.IsInFSHome && Manager<BuyEnergyBundleModel>.Instance.GetOpenState();
        strip.SetActive(isOffered);
        GetItem<Animator>(Panel)!.Play(isOffered ? "BuyEnergy_popup" : "BuyEnergy_normal");
        // The behaviour reads the price and reports the display when it is created, so it is added
        // only to a strip that is offered. One that is already there is kept.
        if (isOffered)
            strip.GetOrAdd<BuyEnergyBundleController>();
    }

    private void RefreshButton()
    {
        // The ad check comes last, so it is reached only when the energy is neither full nor
        // endless.
        var isOffered = !Energy.IsEnergyFull
            && !Energy.IsEnergyUnlimited
            && Manager<AdLogicManager>.Instance.ShouldShowRV(Position, withBI: true);
        GetItem(VideoButton)!.SetActive(isOffered);
        // The opposite of the video button, so that one of the two is always there and never both.
        GetItem(GiveButton)!.SetActive(!isOffered);
        if (isOffered)
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_REWARD_VIDEO_SHOW, $"{Position}");
    }

    /// <summary>Neighbours are there for players who have signed in. Whoever does so now gets to them, too.</summary>
    private static void OpenFriends(InviteBackgroundController.TabType tab)
    {
        var account = Manager<AccountManager>.Instance;
        var entrance = Main.Game.IsInHome() ? "level" : "lobby";
        if (account.HasBindFacebook)
        {
            InviteBackgroundController.Open(tab, entrance);
            return;
        }

        FBLoginFirstController.Open(
            entrance,
            () =>
            {
                // Checked again because the callback may come without a sign-in; then no
                // neighbours are opened.
                if (account.HasBindFacebook)
                    InviteBackgroundController.Open(tab, entrance, UIWindowType.PopupTip);
            },
            isForNeighbours: true);
    }

    private void OnButtonVideoButtonClick()
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_REWARD_VIDEO_TAP, $"{Position}");
        // False means that no video started, so the button is checked again and may give way to
        // the other one. Otherwise the two callbacks take over: Pay gives the energy, OnVideoEnded
        // tidies the window.
        if (!Manager<AdLogicManager>.Instance.TryShowRewardedVideo(Position, OnVideoEnded, Pay))
            RefreshButton();
    }

    /// <summary>
    /// Static, as it needs nothing from the window: the energy is paid even if the window is gone
    /// by then.
    /// </summary>
    private static void Pay()
    {
        var place = Manager<AdLogicModel>.Instance.GetAdRewardConfig(Position)?.PlaceId;
        EnergyUtils.AddEnergy(1, new ItemChangeReasonArgs(ItemChangeReason.Ads, $"{place}"));
        VideoReward.Report(Position, Item.Energy, 1);
    }

    private void OnVideoEnded(bool isFinished, string details)
    {
        // The window may have been destroyed while the video ran, and its items must not be
        // touched after that.
        if (IsDestroyed)
            return;
        RefreshButton();
        if (Manager<GameStaticMemberManager>.Instance.IsRetryUINow)
            CloseWindowWithinUIMgr(destroy: true);
    }

    private void OnButtonBuyWithDiamondClick()
    {
        // Update disables the button for a full jar, but energy may refill between its last run
        // and the click; this keeps gems from being spent for nothing.
        if (Energy.IsEnergyFull)
            return;
        // Success closes the window; otherwise the store opens, and this method leaves the window
        // open.
        if (Energy.BuyEnergyWithDiamond())
            Leave(GetItem(Panel));
        else
            StoreUIController.Open(StoreUIController.StoreType.Purchase, MonetizationIAPEventPlacement.PLACEMENT_BUY_ENERGY);
    }
}
