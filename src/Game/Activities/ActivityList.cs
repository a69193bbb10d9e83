using Quillo.Game.Activities.CollectionRank;
using Quillo.Game.Activities.ComboMaster;
using Quillo.Game.Activities.CookingMasterCup;
using Quillo.Game.Activities.Endless;
using Quillo.Game.Activities.FiveOffers;
using Quillo.Game.Activities.FoodFestival;
using Quillo.Game.Activities.HalloweenCandy;
using Quillo.Game.Activities.LevelRush;
using Quillo.Game.Activities.LuckyDraw;
using Quillo.Game.Activities.MysteryBox;
using Quillo.Game.Activities.NoDieChallenge;
using Quillo.Game.Activities.PiggyBank;
using Quillo.Game.Activities.ThanksGiving;
using Quillo.Game.Activities.WeeklyBundle;
using Quillo.Game.Activities.WinStreak;
using Quillo.Game.Calendar;
using Quillo.Game.Data;
using Quillo.Game.Level.Activities;
using Quillo.Game.UI.Sequence;
using Quillo.Protocol;

namespace Quillo.Game.Activities;

/// <summary>All events, by the names that the server calls them. Of levels, they hear in the order in which they stand here.</summary>
public sealed class ActivityList : ILevelActivities, IActivityReceiver, IPopMethods
{
    private readonly Dictionary<EActivityType, ActivityEntityBaseModel> _models = new()
    {
        [EActivityType.OPS_EVENT_TYPE_COLLECTION_RANK] = Manager<CollectionRankActivityModel>.Instance,
        [EActivityType.OPS_EVENT_TYPE_PIGGY_BANK] = Manager<PiggyBankActivityModel>.Instance,
        [EActivityType.OPS_EVENT_TYPE_NEW_PIGGY_BANK] = Manager<PiggyBankActivityModel>.Instance,
        [EActivityType.OPS_EVENT_TYPE_FIVE_OFFERS] = Manager<FiveOffersActivityModel>.Instance,
        [EActivityType.OPS_EVENT_TYPE_FOOD_FESTIVAL] = Manager<FoodFestivalActivityModel>.Instance,
        [EActivityType.OPS_EVENT_TYPE_WEEKLY_DIAMOND] = Manager<WeeklyBundleActivityModel>.Instance,
        [EActivityType.OPS_EVENT_TYPE_LEVEL_RUSH] = Manager<LevelRushActivityModel>.Instance,
        [EActivityType.OPS_EVENT_TYPE_THANKS_GIVING] = Manager<ThanksGivingActivityModel>.Instance,
        [EActivityType.OPS_EVENT_TYPE_WIN_STREAK] = Manager<WinStreakActivityModel>.Instance,
        [EActivityType.OPS_EVENT_TYPE_MYSTERY_BOX] = Manager<MysteryBoxActivityModel>.Instance,
        [EActivityType.OPS_EVENT_TYPE_COMBO_MASTER] = Manager<ComboMasterActivityModel>.Instance,
        [EActivityType.OPS_EVENT_TYPE_NO_DIE_CHALLENGE] = Manager<NoDieChallengeActivityModel>.Instance,
        [EActivityType.OPS_EVENT_TYPE_ENDLESS] = Manager<EndlessActivityModel>.Instance,
        [EActivityType.OPS_EVENT_TYPE_MASTER_CUP] = Manager<CookingMasterCupActivityModel>.Instance,
        [EActivityType.OPS_EVENT_TYPE_HALLOWEEN_CANDY] = Manager<HalloweenCandyModel>.Instance,
        [EActivityType.OPS_EVENT_TYPE_LUCKY_DRAW] = Manager<LuckyDrawActivityModel>.Instance,
    };

    /// <summary>Each once, also when the server calls it by two names.</summary>
    public IReadOnlyList<ActivityEntityBaseModel> All => field ??= [.. _models.Values.Distinct()];

    /// <summary>The order in which they have their say beside the window of a level: streaks and draws come last.</summary>
    public IReadOnlyList<ActivityEntityBaseModel> BesideLevels => field ??=
        [.. All.OrderBy(static activity => activity is WinStreakActivityModel or MysteryBoxActivityModel or LuckyDrawActivityModel)];

    IReadOnlyList<LevelActivity> ILevelActivities.All => All;

    IReadOnlyList<LevelActivity> ILevelActivities.BesideLevels => BesideLevels;

    LevelActivity? ILevelActivities.Find(EActivityType type) => Find(type);

    PopMethod? IPopMethods.Find(string name) =>
        All.Select(activity => activity.Popups.GetValueOrDefault(name)).FirstOrDefault(static step => step is not null);

    void IActivityReceiver.Receive(EActivityType type, ResActivity record) => Find(type)?.InitFromServerData(record);

    /// <summary>Null for a kind of event that this game does not have.</summary>
    public ActivityEntityBaseModel? Find(EActivityType type) => _models.GetValueOrDefault(type);
}
