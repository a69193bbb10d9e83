/*
 * Runs the fund's main window: a tab per restaurant, the stage cells, a progress bar, and buttons
 * to collect rewards or buy the ticket or spoons. PrivateAwake binds the buttons, tabs and packs;
 * OnOpenWindow then picks a tab and hands it to RefreshByMapId, which also redraws after a tab
 * click, a collection or a purchase. CookingFundModel keeps scores, tickets and claims, and the
 * window asks it anew at each refresh. The drawing methods read CurrentMapId, so it must be set
 * before they run.
 */
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Languages;
using Quillo.Game.Data.Rows;
using Quillo.Game.Store;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Rewards;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Offers.CookingFund;

/// <summary>Shows how far the golden spoon of each restaurant has come, and gives out its rewards.</summary>
public sealed class CookingFundMainUIController : UIWindowController
{
    public const string Path = "CookingFund/CookingFundMainUI";
    private const string Frame = "Root/Frame/";
    private const string Buttons = Frame + "PurchaseStuff/";
    private const string Packs = "ExpPurchaseContent/Root/";
    /// <summary>
    /// The window has this many tab objects, Tab1 to Tab6; a restaurant beyond the sixth gets no
    /// tab.
    /// </summary>
    private const int MostTabs = 6;
    private const float SecondsToFill = 0.8f;

    /// <summary>
    /// Cells are reused between tabs: the list grows to the longest row of stages shown so far, and
    /// surplus cells are hidden, not removed.
    /// </summary>
    private readonly List<CookingFundRewardCellController> _cells = [];
    private Tween? _filling;

    /// <summary>The restaurant whose tab is shown.</summary>
    public int CurrentMapId { get; private set; }

    private static CookingFundModel Fund => Manager<CookingFundModel>.Instance;

    private static IReadOnlyList<CFTabConfig> Tabs => Manager<CFConfigManager>.Instance.TabConfigs;

    /// <summary>
    /// Needs a CurrentMapId that has a fund, so nothing may read it before the first
    /// RefreshByMapId.
    /// </summary>
    private CFTabConfig Tab => Manager<CFConfigManager>.Instance.FindTab(CurrentMapId)!;

    private SceneObject PackPanel => GetItem("ExpPurchaseContent")!;

    public static void Open() => Manager<UIManager>.Instance.OpenCookingWindow(Path, UIWindowType.Normal);

    public static string NameOf(int mapId) =>
        Texts.Get(GlobalSystem<DataVisiter>.Instance.GetCookingRoomConfigs().FirstOrDefault(row => row.id == mapId)?.MapNameKey ?? "");

    /// <summary>Says something that needs no answer.</summary>
    public static void Tell(string text, Action? next = null) =>
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = text, HasCloseButton = false, OKCallback = next });

    /// <summary>
    /// Back closes the pack panel first if it is open, and only otherwise the window.
    /// </summary>
    public override bool OnBack()
    {
        if (PackPanel.ActiveSelf)
            PackPanel.SetActive(false);
        else
            OnClickClose();
        return true;
    }

    public void OnClickClose() => Leave(GetItem("Root"));

    /// <summary>Shows a restaurant's tab; nothing happens when it is shown already, unless it has changed.</summary>
    public void RefreshByMapId(int mapId, bool force = false)
    {
        if (CurrentMapId == mapId && !force)
            return;
        // The order matters: Tab follows from CurrentMapId, and FillTrack writes into cells that
        // ShowStages has to create first.
        CurrentMapId = mapId;
        ShowStages();
        FillTrack();
        ShowProgress();
        RefreshTabRedPoint();
    }

    /// <summary>The golden row opens: its locks are gone, and a light runs along it.</summary>
    public void ShowTicketBought(int mapId)
    {
        // The restaurant is often the one on show already, so without force the cells would keep
        // their locks.
        RefreshByMapId(mapId, force: true);
        for (var i = 0; i < _cells.Count; i++)
            _cells[i].Shine(i);
    }

    public void RefreshTabRedPoint()
    {
        for (var i = 0; i < Math.Min(Tabs.Count, MostTabs); i++)
        {
            var tab = GetItem($"{Frame}TabGroup/Tab{i + 1}")!;
            tab.Find("Reminder")!.SetActive(Fund.IsTabRedPoint(Tabs[i]));
            tab.Find("On")!.SetActive(Tabs[i].BindCookingId == CurrentMapId);
            tab.Find("Off")!.SetActive(Tabs[i].BindCookingId != CurrentMapId);
        }

        // The badge outside this window depends on the same rewards as the tab reminders, so both
        // are renewed together.
        Fund.RefreshRedPoint();
        ShowButtons();
    }

    /// <summary>The ticket's window takes the place of this one for a while.</summary>
    public void SetUIVisible(bool visible) => GetItem("Root")!.SetActive(visible);

    protected override void PrivateAwake()
    {
        BindEvent(Frame + "CloseButton", _ => OnClickClose());
        BindEvent(Buttons + "LaterButton", _ => OnClickClose());
        BindEvent(Frame + "InfoButton", static _ => Manager<UIManager>.Instance.OpenCookingWindow("CookingFund/CookingFundHelp", UIWindowType.PopupTip));
        BindEvent(Buttons + "CollectAll", _ => OnClickCollectAll());
        BindEvent(Buttons + "BuyTicket", _ => GoldTicketPurchasePanelController.Open(CurrentMapId));
        BindEvent(Buttons + "BuyExp", _ => OnClickMoreSpoons());
        BindEvent(Packs + "Frame/CloseButton", _ => PackPanel.SetActive(false));
        BindEvent(Buttons + "BuyExpDisabled", static _ => Tell("&key.UI_Fund_Gold_Tickets_Point_Tips"));
        BindEvent(Packs + "LaterButton", _ => PackPanel.SetActive(false));
        BindTabs();
        BindPacks();
    }

    protected override void OnOpenWindow()
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_COOKING_FUND_OPEN, "lobby");
        RefreshByMapId(ChooseTab(), force: true);
        Manager<SecondClock>.Instance.Follow(Object, () => GetItem<Label>(Frame + "Time/Text")!.Text = Fund.GetTotalLastTimeString());
        // The notice belongs to the claim phase alone, when points no longer come but rewards can
        // still be taken, and the flag in the model limits it to once per run of the game.
        if (Fund.IsPopedClaimNotice || Fund.IsCanAddBaseScore || !Fund.IsCanClaim)
            return;
        Fund.IsPopedClaimNotice = true;
        Tell("&key.UI_Cooking_Fund_Countdown_Tips_text");
    }

    /// <summary>The newest restaurant with something to take, or else the newest of all.</summary>
    private static int ChooseTab()
    {
        // Relies on the table listing restaurants from oldest to newest, as the last match wins.
        // With tabs 1, 2 and 3 open and rewards waiting in 1 and 2, it picks 2; with none waiting,
        // 3. The table must have at least one tab for the final fallback.
        var open = Tabs.Where(static tab => Fund.IsTabUnlock(tab.BindCookingId)).ToList();
        return (open.FindLast(Fund.IsTabRedPoint) ?? open.LastOrDefault())?.BindCookingId ?? Tabs[0].BindCookingId;
    }

    private void BindTabs()
    {
        for (var i = 0; i < MostTabs; i++)
        {
            var path = $"{Frame}TabGroup/Tab{i + 1}";
            GetItem(path)!.SetActive(i < Tabs.Count);
            if (i >= Tabs.Count)
                continue;
            // A local of its own for each turn of the loop, so that every handler keeps its own
            // restaurant.
            var map = Tabs[i].BindCookingId;
            GetItem(path + "/LockIcon")!.SetActive(!Fund.IsTabUnlock(map));
            BindEvent(path, _ => OnClickTab(map));
        }
    }

    private void OnClickTab(int mapId)
    {
        // A locked tab only explains itself; CurrentMapId stays as it was.
        if (!Fund.IsTabUnlock(mapId))
        {
            Tell(Texts.Get("&key.UI_Fund_Gold_Tickets_Tier_PopTips", NameOf(mapId)));
            return;
        }

        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_COOKING_FUND_TAP_TAB, $"{mapId}");
        RefreshByMapId(mapId);
    }

    private void ShowStages()
    {
        var content = GetItem(Frame + "RewardScrollView/Viewport/Content")!;
        var stages = Tab.RewardsConfigs;
        while (_cells.Count < stages.Count)
            _cells.Add(CookingFundRewardCellController.Create(content));
        for (var i = 0; i < _cells.Count; i++)
        {
            _cells[i].Object.SetActive(i < stages.Count);
            // Each cell also gets the threshold before its own, where its part of the way begins:
            // with stages at 10 and 30 points, the first gets 0 and 10, the second 10 and 30.
            if (i < stages.Count)
                _cells[i].Init(this, CurrentMapId, stages[i], i == 0 ? 0 : stages[i - 1].UnlockScore);
        }

        GetItem<Label>(Frame + "Tickets/GoldTicket/Text")!.Text = Tab.GoldName;
        GetItem<Label>(Frame + "Tickets/NormalTicket/Text")!.Text = Tab.NormalName;
    }

    /// <summary>The way to the last stage fills from where the player has last seen it.</summary>
    private void FillTrack()
    {
        // The seen score is read before it is overwritten. A restaurant not yet seen in this run
        // starts from 0; a refresh without new points runs from the score to itself.
        var (seen, score) = (Fund.SeenScores.GetValueOrDefault(CurrentMapId), Fund.GetScore(CurrentMapId));
        Fund.SeenScores[CurrentMapId] = score;
        // A tween still running for the previous tab would write that restaurant's score into the
        // cells of the new one, as ShowScore goes by the current Tab.
        _filling?.Stop();
        _filling = Stage.Tweens.Number(seen, score, SecondsToFill, ShowScore, owner: Object);
    }

    private void ShowScore(float score)
    {
        // Counts the stages, not the cells, as hidden cells left from a longer tab have no stage
        // here.
        for (var i = 0; i < Tab.RewardsConfigs.Count; i++)
            _cells[i].ShowScore(score);
    }

    private void ShowProgress()
    {
        // Score and goal count from the last stage passed. With stages at 10 and 30 and a score of
        // 15, that is 5 / 20, and the bar stands at 0.25. A goal of 0 means that all stages are
        // passed, so the bar is full and nothing is divided by 0.
        var (_, score, goal) = Fund.GetCurrentStageConfig(CurrentMapId);
        GetItem<ProgressBar>(Frame + "InfoGroup/ExpSlider")!.Value = goal == 0 ? 1 : (float)score / goal;
        GetItem<Label>(Frame + "InfoGroup/ExpSlider/ExpText")!.Text = goal == 0 ? "&key.UI_Cooking_Fund_All" : $"{score} / {goal}";
    }

    /// <summary>More spoons are for players who have the ticket.</summary>
    private void ShowButtons()
    {
        var hasTicket = Fund.IsHaveTicket(CurrentMapId);
        // Counts over all restaurants, like TakeAll, so the button can show on a tab where nothing
        // waits. A single reward does not bring it up.
        var hasMany = Fund.CountRewards() > 1;
        GetItem(Buttons + "CollectAll")!.SetActive(hasMany);
        // IsTicketSold is false once the ticket is owned, so the ticket button and the two spoon
        // buttons never show together.
        var isSold = Fund.IsTicketSold(Tab);
        GetItem(Buttons + "LaterButton")!.SetActive(isSold && !hasMany);
        GetItem(Buttons + "BuyTicket")!.SetActive(isSold);
        var isFull = Fund.GetCurrentStageConfig(CurrentMapId).Goal == 0;
        GetItem(Buttons + "BuyExp")!.SetActive(hasTicket && !isFull);
        GetItem(Buttons + "BuyExpDisabled")!.SetActive(hasTicket && isFull);
        GetItem<Label>(Buttons + "BuyTicket/Row/Text")!.Text =
            Manager<StoreUIModel>.Instance.GetPriceText(Manager<GameConfigManager>.Instance.GetShopConfig(Tab.ShopItemId));
    }

    private void OnClickCollectAll()
    {
        // Rewards are given here, before the redraw, so that cells and reminders show them as
        // taken. The result is empty when nothing waits or the claim time has run out.
        var rewards = Fund.TakeAll();
        RefreshByMapId(CurrentMapId, force: true);
        if (rewards.Count > 0)
            CommonGetRewardController.Open(rewards);
    }

    private void OnClickMoreSpoons()
    {
        PackPanel.SetActive(true);
        CommonUtils.TweenOpen(GetItem("ExpPurchaseContent/Root")!.Transform);
    }

    private void BindPacks()
    {
        var packs = Manager<CFConfigManager>.Instance.SaleScoreConfigs;
        var cells = GetItem(Packs + "Frame/Packs")!.Children;
        for (var i = 0; i < cells.Count; i++)
        {
            // The scene sets how many packs can show: spare cells are hidden, and packs beyond the
            // last cell are left out.
            cells[i].SetActive(i < packs.Count);
            if (i >= packs.Count)
                continue;
            var pack = packs[i];
            GetItem<Label>("Root/AmountText", cells[i])!.Text = $"+{pack.Score}";
            GetItem<Label>("BuyButton/Row/Text", cells[i])!.Text = $"{pack.DiamondCost}";
            BindEvent("BuyButton", _ => BuyPack(pack), cells[i]);
        }
    }

    private void BuyPack(CFSaleScoreConfig pack)
    {
        // The fund can end while the panel is open. BuySpoons checks the same condition before it
        // takes gems, so after this message the method ends at the next check, and the window
        // closes once the player confirms.
        if (!Fund.IsCanClaim)
            Tell("&key.UI_Cooking_Fund_Ended_Tips_text", OnClickClose);
        // Also false when gems are short; the model has then opened the store, and the pack panel
        // stays as it is.
        if (!Fund.BuySpoons(CurrentMapId, pack))
            return;
        PackPanel.SetActive(false);
        RefreshByMapId(CurrentMapId, force: true);
    }
}
