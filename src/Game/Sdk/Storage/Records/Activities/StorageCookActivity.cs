using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Activities;

/// <summary>The records of all events, by "Activity_" and the event's id where nothing else is said. Newer events add theirs beside their own record.</summary>
[SaveRecord]
public sealed partial class StorageCookActivity
{
    public partial StorageDictionary<string, StorageCookNoDieChallengeActivity> ActivityNoDieChallenge { get; }
    public partial StorageDictionary<string, StorageCookEndlessActivity> ActivityEndless { get; }
    public partial StorageDictionary<string, StorageCookPiggyBankActivity> ActivityPiggyBank { get; }
    public partial StorageDictionary<string, int> ActivityPiggyBankUserGroup { get; } // the buyer group chosen for the player
    public partial StorageDictionary<string, StorageCookWinStreakActivity> ActivityWinStreak { get; }
    public partial StorageDictionary<string, StorageCookMysteryBoxActivity> ActivityMysteryBox { get; }
    public partial StorageDictionary<string, StorageCookCollectionRankActivity> ActivityCollectionRank { get; }
    public partial StorageDictionary<string, StorageCookComboMasterActivity> ActivityComboMaster { get; }
    public partial StorageDictionary<string, StorageCookHalloweenCandyActivity> ActivityHalloweenCandy { get; }
    public partial StorageDictionary<string, StorageCookThanksGivingActivity> ActivityThanksGiving { get; } // by the bare event id
    public partial StorageDictionary<string, StorageCookLevelRushActivity> ActivityLevelRush { get; }
    public partial StoragePobing StoragePobing { get; } // one for the player, not for an event
    public partial StorageDictionary<string, StorageCookWeeklyBundleActivity> ActivityWeeklyBundle { get; }
    public partial StorageDictionary<string, StorageCookFiveOffersActivity> ActivityFiveOffers { get; }
    public partial StorageDictionary<string, StorageCookFoodFestivalActivity> ActivityFootFestival { get; }
    public partial StorageDictionary<string, StorageCookingMasterCupActivity> ActivityCookingMasterCup { get; }
    public partial StorageDictionary<string, StorageCookEventRound> UnpaidRounds { get; } // by the event id; those that may still owe the player something
    public partial StorageDictionary<string, long> Announced { get; } // ms, when something last told of itself at home; events by their folder
}
