using System.Globalization;
using Quillo.Game.Analytics;
using Quillo.Game.Events;
using Quillo.Game.Gallery.Rewards;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Gallery;

/// <summary>Prizes for full pages.</summary>
public sealed partial class GalleryModelManager
{
    /// <summary>Raised when the player has taken a prize.</summary>
    public const string RewardsEvent = "GALLERY_GET_REWARDS";

    /// <summary>Raised with the row of a prize that came by itself after new cards.</summary>
    public const string AutoRewardsEvent = "GALLERY_AUTO_GET_REWARDS";

    /// <summary>New cards whose prizes have not come yet. Opening the album empties the list: there the player takes them.</summary>
    public List<int> CardIds4Reward { get; } = [];

    private static GalleryConfigManager Tables => Manager<GalleryConfigManager>.Instance;

    /// <summary>How many cards of a page the player has.</summary>
    public int CurrentCards(GalleryType galleryType, int mapRoom, GalleryCardType galleryCardType) =>
        _galleryCardModel.GetCardConfigs(galleryType, mapRoom, galleryCardType)?.Count ?? 0;

    public int CurrentPuzzleCards(int galleryPuzzleType) => _galleryCardModel.GetPuzzleConfigList(galleryPuzzleType).Count;

    /// <summary>How many cards that count for a prize the player has; for that of all menus, how many menus are full.</summary>
    public int CurrentCards(RewardConfig reward) => reward switch
    {
        { GalleryType: GalleryType.PUZZLE } => CurrentPuzzleCards(reward.GalleryPuzzleType),
        { IsForAllMenus: true } => Tables.RewardConfigs.Count(IsFullMenu),
        _ => CurrentCards(reward.GalleryType, reward.GalleryMapRoom, reward.GalleryCardType),
    };

    public bool IsFullMenu(RewardConfig page) =>
        page is { GalleryType: GalleryType.RESTAURANT, IsForAllMenus: false, Target1: > 0 } && CurrentCards(page) >= page.Target1;

    public int GetRewardState(int rewardId) => Save.RewardsDict.GetValueOrDefault(rewardId)?.Target ?? 0;

    public bool HasAvailableReward(RewardConfig cfg, int currentCardsCount) =>
        ArriveTarget(cfg.Target1, currentCardsCount, (int)GalleryRewardModel.State.Target1Accepted, GetRewardState(cfg.RewardId));

    /// <summary>Whether a goal is reached whose prize was not taken.</summary>
    public static bool ArriveTarget(int target, int current, int targetState, int currentState) =>
        target >= 1 && currentState < targetState && current >= target;

    /// <summary>The first prize of a list that can be taken.</summary>
    public GalleryRewardModel? GetAvailableRewardModel(IEnumerable<RewardConfig> rewardConfigs, int currentCardsCount)
    {
        foreach (var reward in rewardConfigs)
        {
            if (HasAvailableReward(reward, currentCardsCount))
                return new GalleryRewardModel(GalleryRewardModel.State.Target1Accepted, reward);
        }

        return null;
    }

    public GalleryRewardModel? GetRestaurantAvailableRewardModel(GalleryType galleryType, int mapRoom, GalleryCardType galleryCardType) =>
        Tables.GetRewardConfigs(galleryType, mapRoom, galleryCardType) is { } rewards
            ? GetAvailableRewardModel(rewards, CurrentCards(galleryType, mapRoom, galleryCardType))
            : null;

    /// <summary>The first prize of a list for which cards are still missing.</summary>
    public RewardConfig? GetNextRewardConfig(IEnumerable<RewardConfig> rewardConfigs, int currentCardsCount) =>
        rewardConfigs.FirstOrDefault(reward => GetRewardState(reward.RewardId) < 1 && reward.Target1 > currentCardsCount);

    public RewardConfig? GetRestaurantNextRewardConfig(GalleryType galleryType, int mapRoom, GalleryCardType galleryCardType) =>
        Tables.GetRewardConfigs(galleryType, mapRoom, galleryCardType) is { } rewards
            ? GetNextRewardConfig(rewards, CurrentCards(galleryType, mapRoom, galleryCardType))
            : null;

    public bool HasAnyAvailablePuzzleReward() => HasAvailableReward(GalleryType.PUZZLE);

    /// <summary>Whether a prize waits in a part of the album.</summary>
    public bool HasAvailableReward(GalleryType galleryType)
    {
        foreach (var reward in Tables.RewardConfigs)
        {
            if (reward.GalleryType == galleryType && HasAvailableReward(reward, CurrentCards(reward)))
                return true;
        }

        return false;
    }

    /// <summary>
    /// Gives the first prize that new cards have earned, and opens its window. Whoever closes that window asks again, so
    /// that prizes come in turn.
    /// </summary>
    /// <returns>False when there was none.</returns>
    public bool CheckReward()
    {
        while (CardIds4Reward is [var cardId, ..])
        {
            // A card can earn two prizes, and stays until it has both.
            if (FindCard(cardId) is { } card && FindEarned(card) is { } earned)
            {
                AcceptReward(earned);
                Manager<EventDispatcher>.Instance.DispatchEvent(new BaseEvent(AutoRewardsEvent, earned.Config));
                return true;
            }

            CardIds4Reward.RemoveAt(0);
        }

        return false;
    }

    public void AcceptReward(GalleryRewardModel? model)
    {
        if (model is not null)
            AcceptReward(model.Config);
    }

    /// <summary>Pays a prize and shows it. Callers have looked whether the player may have it.</summary>
    public void AcceptReward(RewardConfig config)
    {
        if (!Save.RewardsDict.TryGetValue(config.RewardId, out var taken))
            Save.RewardsDict[config.RewardId] = taken = new StorageGalleryReward();
        taken.RewardId = config.RewardId;
        taken.Target = (int)GalleryRewardModel.State.Target1Accepted;
        Changes++;

        var reason = new ItemChangeReasonArgs(ItemChangeReason.AlbumReward, config.RewardId.ToString(CultureInfo.InvariantCulture));
        CommonUtils.AddRewards(config.Reward1.Zip(config.Reward1num), reason);
        Manager<EventDispatcher>.Instance.DispatchEvent(new BaseEvent(RewardsEvent));
        PublicGetAwardController.Open(config);
    }

    /// <summary>Whoever fills the last menu with a card has earned the prize of all menus, too.</summary>
    private GalleryRewardModel? FindEarned(CardConfig card) => card.GalleryType == GalleryType.PUZZLE
        ? GetAvailableRewardModel(Tables.GetPuzzleRewardConfigList(card.GalleryPuzzleType), CurrentPuzzleCards(card.GalleryPuzzleType))
        : GetRestaurantAvailableRewardModel(card.GalleryType, card.GalleryMapRoom, card.GalleryCardType)
            ?? GetAvailableRewardModel(
                Tables.RewardConfigs.Where(prize => prize.IsForAllMenus && prize.GalleryType == card.GalleryType), Tables.RewardConfigs.Count(IsFullMenu));
}
