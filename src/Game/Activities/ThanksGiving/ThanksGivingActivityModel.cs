using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.Activities.Prizes;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Languages;
using Quillo.Game.Events;
using Quillo.Game.Gallery.Holidays;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Level;
using Quillo.Game.Level.Activities;
using Quillo.Game.Level.Guests;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Sdk.Storage.Records.Activities;
using Quillo.Game.Sharing;
using Quillo.Game.States;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Activities.ThanksGiving;

/// <summary>
/// The harvest festival: some guests come with a basket of leaves, leaves buy the cards of the harvest album, and cards open
/// four baskets. The album stays when the festival ends; the next one
/// sells and counts its cards anew.
/// </summary>
[GameEvent(EActivityType.OPS_EVENT_TYPE_THANKS_GIVING, Turn = 80, HomeTurn = 90)]
public sealed class ThanksGivingActivityModel()
    : EventModel<ThanksGivingTables, StorageCookThanksGivingActivity>("ThanksGiving", OpsEventType.CollectionThx, ThanksGivingJson.Default.ThanksGivingTables), ICollectionActivity, IPrizeEvent
{
    public const string Leaf = "ThanksGivingAtlas/leaf";

    private const string TypeName = nameof(EActivityType.OPS_EVENT_TYPE_THANKS_GIVING);
    private const string Disc = "LobbyAtlas/disc-harvest";
    private const float LeafInStrip = 0.9f;

    private int _broughtLeaves;
    private ThanksGivingGameUIController? _counter;

    /// <summary>Until the player has opened the last basket.</summary>
    public override bool IsActivityOpened => base.IsActivityOpened && !AllStagesClaimed;

    /// <summary>Guests bring no more leaves, but those that are left still buy cards.</summary>
    public override bool IsActivityInReward => base.IsActivityInReward && IsForPlayer && !AllStagesClaimed;

    /// <inheritdoc/>
    public override LobbyButton HomeButton => field ??= MakeHomeButton(Disc, () => OpenMain()) with
    {
        Waiting = () => GetCardCanBuy() is null && FindStageToClaim() is null ? 0 : 1,
        TakeGain = TakeBroughtLeaves,
        Made = ThanksGivingActivityBI.ShowButton,
    };

    /// <inheritdoc/>
    protected override StorageDictionary<string, StorageCookThanksGivingActivity> Rounds => SavedEvents.ActivityThanksGiving;

    /// <inheritdoc/>
    public string Title => "&key.UI_thanks_giving_title";

    /// <summary>With the basket of leaves.</summary>
    public string AvatarSkin => "Thanksgiving_day";

    /// <inheritdoc/>
    public string? ArrivalSound => null;

    /// <summary>The album whose cards are sold here.</summary>
    public GalleryActivityConfig? GalleryActivityConfig => GetGalleryActivityModel()?.Config;

    public IReadOnlyList<ThanksGivingActivityStage> Stages => Table.Stage;

    public IReadOnlyList<ThanksGivingActivityCardConfig> Cards => Table.CardConfig;

    public int Leaves => Save.Leaves;

    public bool AllStagesClaimed => Save.ClaimedFinalReward;

    protected override bool IsUnderWay => MyCardsCount() > 0 || Leaves != Rule?.FreeLeaf;

    protected override uint Round => (uint)Rounds.Count;

    /// <summary>Those of the cards that leaves can still buy, the lowest first.</summary>
    private List<int> Prices => [.. Cards.Where(card => card.IsForSale && !HasCard(card.CardID)).Select(static card => card.RedeemPrice).Order()];

    private static GalleryActivityModelManager Albums => Manager<GalleryActivityModelManager>.Instance;

    protected override string RoundKey => ActivityId;

    /// <summary>The cards that this festival has brought. One that began with the album goes on with it.</summary>
    private StorageDictionary<int, bool> Served
    {
        get
        {
            var save = Save;
            if (save.CountsCards)
                return save.Cards;
            save.CountsCards = true;
            foreach (var card in Albums.GetMyCards(TypeName))
                save.Cards[card.CardId] = true;
            return save.Cards;
        }
    }

    protected override ThanksGivingActivityConfig? Rule => Table.ActivityConfig.FirstOrDefault();

    /// <summary>Null when the tables have no such album.</summary>
    public GalleryActivityModel? GetGalleryActivityModel() => Albums.Models.FirstOrDefault(static album => album.Config.ActivityType == TypeName);

    /// <summary>How many cards this festival has brought.</summary>
    public int MyCardsCount() => Served.Count;

    /// <summary>The same cards, in their order.</summary>
    public IReadOnlyList<GalleryActivityCardConfig> MyCards =>
        [.. Served.Keys.Select(Manager<GalleryConfigManager>.Instance.GetActivityCardConfig).OfType<GalleryActivityCardConfig>()];

    /// <summary>Whether this festival has brought a card. The album may have it from an earlier one.</summary>
    public bool HasCard(int cardId) => Served.ContainsKey(cardId);

    /// <summary>What the player pays for leaves that are missing.</summary>
    public int GetDiamond(int leaves) => (int)decimal.Ceiling((Rule?.ExchangeRate ?? 0) * leaves);

    /// <summary>The first card that the player lacks and has the leaves for; null for none.</summary>
    public ThanksGivingActivityCardConfig? GetCardCanBuy() =>
        Cards.FirstOrDefault(card => card.IsForSale && card.RedeemPrice <= Leaves && !HasCard(card.CardID));

    public ThanksGivingActivityCardConfig? FindCard(int cardId) => Cards.FirstOrDefault(card => card.CardID == cardId);

    /// <summary>Adds leaves, or takes them.</summary>
    public void AddScoreCount(int score, ItemChangeReasonArgs reason)
    {
        QuilloBI.SendItemChangeEvent(Item.EventMaple, score, Leaves, reason);
        Save.Leaves += score;
    }

    /// <inheritdoc/>
    public void AddScoreCount(int count, int levelId)
    {
        _broughtLeaves = count;
        AddScoreCount(count, ThanksGivingActivityBI.PassLevelItemChangeReason(levelId));
    }

    public bool IsStageClaimed(int stageId) => Save.ClaimedStage.GetValueOrDefault(stageId);

    public bool CanStageBeClaimed(int stageId) =>
        !IsStageClaimed(stageId) && Stages.FirstOrDefault(stage => stage.Id == stageId) is { } stage && MyCardsCount() >= stage.NeedCard;

    /// <summary>The basket whose turn it is; null when there is none to open.</summary>
    public ThanksGivingActivityStage? FindStageToClaim() => Stages.FirstOrDefault(stage => CanStageBeClaimed(stage.Id));

    /// <summary>The card that lies in a basket; null for none, and for one that the player has.</summary>
    public GalleryActivityCardConfig? FindCardIn(ThanksGivingActivityStage stage) =>
        HasCard(stage.RewardCard) ? null : Manager<GalleryConfigManager>.Instance.GetActivityCardConfig(stage.RewardCard);

    /// <summary>Gives the player what a basket holds. The last one ends the festival, which owes the player nothing then.</summary>
    public void ClaimStage(int stageId)
    {
        if (!CanStageBeClaimed(stageId))
            return;
        var isLast = stageId == Stages[^1].Id;
        foreach (var stage in Stages.Where(stage => isLast ? CanStageBeClaimed(stage.Id) : stage.Id == stageId).ToList())
            Pay(stage);
        if (isLast)
        {
            Save.ClaimedFinalReward = true;
            Manager<UIManager>.Instance.CloseAllWindows(destroy: true);
            OpenWindow("ThanksGivingCompleteShow");
        }

        Manager<EventDispatcher>.Instance.DispatchEvent(new ActivityStageCompletedEvent(ActivityType, stageId));
    }

    /// <summary>All baskets that the player's cards have opened. Once they can choose no more cards, the leaves buy what they can.</summary>
    /// <inheritdoc/>
    public IReadOnlyList<(int Id, int Count)> PayRest()
    {
        if (RewardEndTime <= Clock.ServerNow && IsUnderWay)
            SpendLeaves();
        var rewards = new List<(int Id, int Count)>();
        while (FindStageToClaim() is { } stage)
        {
            Pay(stage);
            rewards.AddRange(stage.Rewards);
            Save.ClaimedFinalReward |= stage == Stages[^1];
        }

        return rewards;
    }

    /// <param name="closed">Runs when the player is done with it.</param>
    public void OpenMain(Action? closed = null) => OpenWindow("ThanksGivingMainUI", closed);

    /// <summary>Leads to the album, behind all windows that are open.</summary>
    public void OpenAlbum()
    {
        if (GetGalleryActivityModel() is not { } album)
            return;
        Manager<UIManager>.Instance.CloseAllWindows(destroy: true);
        IHolidayAlbumWindow.Open(album);
    }

    /// <summary>Opens the panel of the next level, where guests bring leaves.</summary>
    /// <param name="place">From where, as reports call it.</param>
    public void Play(string place)
    {
        if (!Main.Game.IsInHome())
            return;
        RestaurantUtils.FindLevelNewest();
        ThanksGivingActivityBI.ClickPlay(place);
    }

    /// <summary>Shows the player's biscuits to others.</summary>
    public void Share(GalleryActivityModel? album)
    {
        if (album is null || !Manager<ShareModel>.Instance.CanShare)
            return;
        Manager<ShareModel>.Instance.ShareDrawn<ThanksGivingShareController>(
            $"UI/Cooking/{GetResFolder()}/ThanksGivingShare",
            picture => picture.Refresh(album),
            "&key.UI_thanks_giving_title",
            "&key.UI_social_share_thanks_giving_title",
            "&key.UI_social_share_thanks_giving_msg");
    }

    /// <inheritdoc/>
    public ActivityLevelProbabilityConfig? GetActivityLevelProbabilityConfig(int levelId) =>
        Table.LevelProbability.FirstOrDefault(row => row.Holds(levelId))?.ToRule();

    /// <inheritdoc/>
    public void OnGathered(Customer customer, int count)
    {
        if (_counter.IsAlive())
            _counter!.Fly(customer, count);
    }

    /// <inheritdoc/>
    public override IEnumerator<Wait?> ShowInLevel(LevelCollection level, SceneObject counters)
    {
        _counter = IsCollectedIn(level) ? MakeCounter(counters, Leaf).Add<ThanksGivingGameUIController>() : null;
        yield break;
    }

    /// <summary>The bar leads to the next card that the player can't pay yet.</summary>
    /// <inheritdoc/>
    public override LevelStrip? GetLevelStrip(LevelCollection level)
    {
        if (!IsCollectedIn(level) || Prices is not [_, ..] prices)
            return null;
        var brought = level.LevelResult.IsSuccess ? level.GetCurrentActivityCount(ActivityType) : 0;
        var title = brought == 0 ? "&key.UI_thanks_giving_title" : Texts.Count(brought, "&key.UI_harvest_brought_one", "&key.UI_harvest_brought");
        return new LevelStrip(Disc, title, Leaf, () => OpenWindow("ThanksGivingHelp"))
        {
            Before = Leaves,
            Now = Leaves + brought,
            Goal = Math.Max(1, prices.Find(price => price > Leaves) is > 0 and var next ? next : prices[^1]),
            PrizeScale = LeafInStrip,
            OpensItself = false,
        };
    }

    /// <inheritdoc/>
    public override string? DescribeLoss(LevelCollection level) => IsActivityOpened && level.GetCurrentActivityCount(ActivityType) is > 0 and var leaves
        ? Texts.Count(leaves, "&key.UI_harvest_lose_one", "&key.UI_harvest_lose")
        : null;

    /// <inheritdoc/>
    public override bool WarnBeforeFailing(LevelCollection level, Action? goBack, Action giveUp) =>
        IsActivityOpened
        && (ActivityUtils.DescribeLosses(level).Any() || (IsCollectedIn(level) && Prices.Count > 0))
        && OpenWarning("ThanksGivingDiscontinueWarning", level, goBack, giveUp, "lose_leaves");

    protected override void ReadConfig(string json)
    {
        base.ReadConfig(json);
        foreach (var figure in Table.NpcList)
            Manager<AvatarConfig>.Instance.InitActivity(TypeName, figure.NpcNameList);
        if (!Manager<CollectionActivities>.Instance.Contains(this))
            Manager<CollectionActivities>.Instance.Add(this);
    }

    private static bool IsCollectedIn(LevelCollection level) => level.IsCollectionActivity.GetValueOrDefault(TypeName);

    /// <summary>Whoever first looks at a festival finds some leaves.</summary>
    protected override StorageCookThanksGivingActivity BeginRound() => new() { Leaves = Rule?.FreeLeaf ?? 0, CountsCards = true };

    /// <summary>Sells a card, for which the player must have the leaves.</summary>
    public void Sell(ThanksGivingActivityCardConfig card)
    {
        AddScoreCount(-card.RedeemPrice, ThanksGivingActivityBI.RedeemCardItemChangeReason(card.CardID));
        TakeCard(card.CardID);
    }

    /// <summary>Puts a card into the harvest album.</summary>
    public void TakeCard(int cardId)
    {
        Served[cardId] = true;
        if (Albums.SaveCard(cardId))
            ThanksGivingActivityBI.SaveCard();
        Manager<StorageManager>.Instance.CountAllAsPlay();
    }

    /// <summary>The cheapest come first, so that they are as many as possible.</summary>
    private void SpendLeaves()
    {
        foreach (var card in Cards.Where(card => card.IsForSale && !HasCard(card.CardID)).OrderBy(static card => card.RedeemPrice).ToList())
        {
            if (card.RedeemPrice <= Leaves)
                Sell(card);
        }
    }

    private int TakeBroughtLeaves()
    {
        var leaves = _broughtLeaves;
        _broughtLeaves = 0;
        return leaves;
    }

    private void Pay(ThanksGivingActivityStage stage)
    {
        Save.ClaimedStage[stage.Id] = true;
        CommonUtils.AddRewards(stage.Rewards, new ItemChangeReasonArgs(ItemChangeReason.ClaimEventReward, $"{stage.Id}"));
        if (stage.RewardCard >= 0)
            TakeCard(stage.RewardCard);
    }
}
