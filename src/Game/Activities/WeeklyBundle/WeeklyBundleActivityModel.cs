using Quillo.Game.Analytics;
using Quillo.Game.Calendar;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Sdk.Storage.Records.Activities;
using Quillo.Game.Store;
using Quillo.Game.Store.Packs;
using Quillo.Game.Store.Purchased;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Sequence;
using Quillo.Game.UI.Windows;
using Quillo.Game.Utilities;
using Quillo.Game.Wallets;

namespace Quillo.Game.Activities.WeeklyBundle;

/// <summary>
/// Seven fresh eggs: bought once, one can be opened each day. The day of the purchase is the first; an egg that is not
/// opened on its day is gone.
/// </summary>
[GameEvent(EActivityType.OPS_EVENT_TYPE_WEEKLY_DIAMOND, Turn = 50, HomeTurn = 110)]
public sealed class WeeklyBundleActivityModel()
    : EventModel<WeeklyBundleTables, StorageCookWeeklyBundleActivity>("WeeklyBundle", OpsEventType.WeeklyDiamonds, WeeklyBundleJson.Default.WeeklyBundleTables), IPackSeller
{
    public const int Days = 7;

    private const string MainWindow = "WeeklyBundleMainUI";
    private const string EggNews = "WeeklyEgg";

    /// <summary>Whoever has bought it may open eggs longer than it is sold.</summary>
    /// <inheritdoc/>
    public override bool IsActivityOpened
    {
        get
        {
            if ((!base.IsActivityOpened && !base.IsActivityInReward) || !IsForPlayer)
                return false;
            return IsBought ? Clock.ServerNow < ReceiveEndTime && HasEggLeft : Clock.ServerNow < EndTime;
        }
    }

    public override bool IsActivityInReward => false;

    /// <inheritdoc/>
    public override IReadOnlyDictionary<string, PopMethod> Popups => field ??= new Dictionary<string, PopMethod>
    {
        ["CheckWeeklyEgg"] = new EventPopup(this, TellOfEgg),
        ["CheckWeeklyBundle"] = new EventOffer(this, CheckActivityNoticePop),
    };

    /// <inheritdoc/>
    public override LobbyButton HomeButton => field ??= MakeHomeButton("LobbyAtlas/disc-week", OpenFromHome) with
    {
        SecondsLeft = () => MillisecondsLeft / 1000,
        CanTake = () => CanReceive,
    };

    /// <inheritdoc/>
    protected override StorageDictionary<string, StorageCookWeeklyBundleActivity> Rounds => SavedEvents.ActivityWeeklyBundle;

    /// <inheritdoc/>
    protected override IEventRule? Rule => Table.NormalConfig.FirstOrDefault();

    protected override bool IsUnderWay => IsBought;

    public WeeklyBundleConfig? Offer => Table.NormalConfig.Count > 0 ? Table.NormalConfig[0] : null;

    public bool IsBought => Save.BoughtTime > 0;

    /// <summary>Today's egg, 1 to 7; more when the week is over.</summary>
    public int Today => (LocalDay(Clock.ServerNow) - LocalDay(Save.BoughtTime)).Days + 1;

    public bool CanReceive => IsActivityOpened && IsBought && Today <= Days && !IsReceived(Today);

    /// <summary>Until it can't be bought any more, or until the last egg is gone.</summary>
    public long MillisecondsLeft => IsBought ? Math.Max(0, ReceiveEndTime - Clock.ServerNow) : GetActivityLeftTime();

    /// <summary>The last second of the seventh day, where the player lives, or the end of the round if that comes first.</summary>
    private long ReceiveEndTime => Math.Min(EndOf(Days), RewardEndTime);

    private bool HasEggLeft
    {
        get
        {
            for (var day = Today; day <= Days; day++)
            {
                if (!IsReceived(day))
                    return true;
            }

            return false;
        }
    }

    public int GemsOf(int day) => Table.RewardsConfig.FirstOrDefault(row => row.Id == day)?.Gems ?? 0;

    public DayState StateOf(int day)
    {
        if (!IsBought)
            return day == 1 ? DayState.Today : DayState.Locked;
        if (IsReceived(day))
            return DayState.Finished;
        return (day - Today) switch
        {
            < 0 => DayState.Missed,
            0 => DayState.Today,
            1 => DayState.Tomorrow,
            _ => DayState.Locked,
        };
    }

    /// <summary>Opens today's egg.</summary>
    /// <returns>Its gems; 0 when there is none.</returns>
    public int Receive() => CanReceive ? Open(Today) : 0;

    /// <summary>All eggs are closed again.</summary>
    public void ClearReceiveState() => Save.ReceiveState = 0;

    public void Purchase() => Manager<StoreUIModel>.Instance.Purchase(Offer!.ShopId, new BIIAPExtra
    {
        Placement = MonetizationIAPEventPlacement.PLACEMENT_WEEKLY_DIAMONDS,
        Data1 = $"{GetActivityLeftTime()}",
    });

    /// <summary>
    /// It waits until the server has said which round runs: the eggs are kept with that. Whoever has them already, and has paid on
    /// another device, too, gets the gems of all seven.
    /// </summary>
    /// <inheritdoc/>
    public PaidPack? Find(ShopConfig product, string promise)
    {
        if (Offer?.ShopId != product.Id || StorageKey.Length == 0)
            return null;
        return new PaidPack(IsBought ? [(RewardIds.Gems, Table.RewardsConfig.Sum(static row => row.Gems))] : []);
    }

    /// <inheritdoc/>
    public void OnDelivered(ShopConfig product, PaidPack pack)
    {
        if (pack.Rewards is [var (_, worth)])
        {
            shopPurchaseController.Serve(product, worth);
            return;
        }

        Save.BoughtTime = Clock.ServerNow;
        var gems = OpenLateEggs();
        if (gems == 0)
        {
            CommonUtils.OpenCommonConfirmWindow(new NoticeUIData
            {
                DescString = "&key.UI_Weekly_Bundle_Purchased_Tips",
                HasCloseButton = false,
                OKCallback = RefreshWindow,
            });
            return;
        }

        // The notice promises an egg for each day, and today's may still wait.
        RefreshWindow();
        shopPurchaseController.Serve(product, gems);
    }

    /// <inheritdoc/>
    public override bool CheckActivityNoticePop(Action? closed) => Announce(MainWindow, closed);

    private static void RefreshWindow() => Manager<UIManager>.Instance.FindWindow<WeeklyBundleMainUIController>("WeeklyBundle")?.Refresh();

    /// <summary>Once a day: whoever leaves it closed knows where it is.</summary>
    private bool TellOfEgg(Action? closed)
    {
        if (!CanReceive || TimeUtils.IsTimeInThisDay(HomeNews.LastTold(EggNews)) || !OpenWindow(MainWindow, closed))
            return false;
        Report(OpsEventAction.PopEventPromotion, "lobby", isAuto: true);
        HomeNews.Remember(EggNews);
        return true;
    }

    /// <summary>A payment may arrive when the sale is over. Eggs whose days the round no longer has are opened at once.</summary>
    /// <returns>Their gems.</returns>
    private int OpenLateEggs()
    {
        var gems = 0;
        for (var day = Today; day <= Days; day++)
        {
            if (EndOf(day) > RewardEndTime)
                gems += Open(day);
        }

        return gems;
    }

    private int Open(int day)
    {
        Report(OpsEventAction.LevelWeeklyDiamonds, $"{day}");
        Save.ReceiveState |= (byte)(1 << day);
        if (GemsOf(day) > 0)
            Manager<DiamondModel>.Instance.AddDiamond(GemsOf(day), new ItemChangeReasonArgs(ItemChangeReason.WeeklyDiamondReward, $"{day}"), disEvent: false);
        return GemsOf(day);
    }

    /// <summary>The last second of an egg's day.</summary>
    private long EndOf(int day) => new DateTimeOffset(LocalDay(Save.BoughtTime).AddDays(day).AddSeconds(-1)).ToUnixTimeMilliseconds();

    private static DateTime LocalDay(long time) => DateTimeOffset.FromUnixTimeMilliseconds(time).LocalDateTime.Date;

    private bool IsReceived(int day) => (Save.ReceiveState & (1 << day)) != 0;

    private void OpenFromHome()
    {
        Report(OpsEventAction.PopMain, "lobby");
        OpenWindow(MainWindow);
    }
}
