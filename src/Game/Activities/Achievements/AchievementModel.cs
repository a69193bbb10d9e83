using Quillo.Engine.Drawing;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Languages;
using Quillo.Game.Data.Remote;
using Quillo.Game.Events;
using Quillo.Game.Gallery;
using Quillo.Game.Gallery.Awards;
using Quillo.Game.Gallery.Cards;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.UI.Badges;
using Quillo.Game.UI.Common;
using Quillo.Game.Wallets;

namespace Quillo.Game.Activities.Achievements;

/// <summary>
/// The player's awards. Each counts something for as long as the game is played, and has three stars; a star pays gems, and
/// one of them a card.
/// </summary>
public sealed class AchievementModel : IAwardProgress
{
    public const int MaxStars = 3;

    /// <summary>Who counts for each achievement, by its id.</summary>
    public Dictionary<string, Achievement> InsAchievementMap { get; } = [];

    /// <summary>A word about sharing follows the notice of an achievement.</summary>
    public bool ShouldShowShare { get; set; }

    private static IReadOnlyList<AchievementConfig> Rows => Manager<GameConfigManager>.Instance.AchievementConfigs;

    private static StorageDictionary<string, StorageCookAchievement> Records =>
        Manager<StorageManager>.Instance.GetStorage<StorageCook>().AchievementProgress;

    /// <summary>Begins to count on what is in the save, also in one that has taken the place of another.</summary>
    public void Init()
    {
        ClearErrorData();
        RefreshAllEventListene();
        SetRedPoint();
    }

    /// <summary>Makes a record for each achievement that has none.</summary>
    public StorageDictionary<string, StorageCookAchievement> CheakNormalData()
    {
        foreach (var row in Rows.Where(static row => !Records.ContainsKey($"{row.Id}")))
            Records[$"{row.Id}"] = new StorageCookAchievement();
        return Records;
    }

    /// <summary>Forgets achievements that are no more. A table that could not be read takes nothing from the player.</summary>
    public void ClearErrorData()
    {
        if (Rows.Count == 0)
            return;
        foreach (var id in Records.Keys.Where(id => GetConfig(id) is null).ToList())
            Records.Remove(id);
    }

    public void RefreshAllEventListene()
    {
        foreach (var achievement in InsAchievementMap.Values)
            achievement.RemoveEventListener();
        InsAchievementMap.Clear();
        CheakNormalData();
        AddAllEventListener();
    }

    public void AddAllEventListener()
    {
        foreach (var row in Rows.Where(row => !InsAchievementMap.ContainsKey($"{row.Id}")))
        {
            var achievement = AchievementKinds.Make(row, Records[$"{row.Id}"]);
            achievement.Init();
            achievement.AddEventListener();
            InsAchievementMap[achievement.DataId] = achievement;
            if (achievement is LoginNewDayAchievement)
                Manager<EventDispatcher>.Instance.DispatchEvent(new LoginNewDayEvent());
        }
    }

    /// <summary>The player is here for the first time on a day.</summary>
    public void OnNewDay()
    {
        foreach (var achievement in InsAchievementMap.Values.OfType<LoginNewDayAchievement>())
            achievement.OnNewDay();
    }

    public AchievementConfig? GetConfig(string dataId) => Rows.FirstOrDefault(row => $"{row.Id}" == dataId);

    /// <summary>The counter ("progress"), what the next star asks for ("needNum"), and the stars so far ("currentStar").</summary>
    public Dictionary<string, int> GetProgresInfo(string dataId)
    {
        var (progress, needed, stars) = GetProgress(dataId);
        return new Dictionary<string, int> { ["progress"] = progress, ["needNum"] = needed, ["currentStar"] = stars };
    }

    /// <summary>The same by names that the compiler knows. Behind the last star the counter stands still.</summary>
    public (int Progress, int Needed, int Stars) GetProgress(string dataId)
    {
        if (GetConfig(dataId) is not { } row || Records.GetValueOrDefault(dataId) is not { } record)
            return default;
        if (record.CurrentStar < row.Targets.Count)
            return (record.AchievementProgress, row.DescArg1.ElementAtOrDefault(record.CurrentStar), record.CurrentStar);
        var top = row.DescArg1.Count == 0 ? 0 : row.DescArg1[^1];
        return (top, top, record.CurrentStar);
    }

    /// <summary>How far the player is on the way to a card that an achievement brings, and what the star with that card asks for.</summary>
    public (int Progress, int Needed) GetProgress(CardConfig card)
    {
        var (progress, next, _) = GetProgress($"{card.AchievementId}");
        var needed = GetConfig($"{card.AchievementId}")?.FindTarget(card.CardId) ?? next;
        return (Math.Min(progress, needed), needed);
    }

    /// <inheritdoc/>
    public string Describe(AchievementConfig award, int needed)
    {
        var text = Texts.Get(award.Desc, needed);
        return (EAchievementType)award.Type is EAchievementType.COMBO or EAchievementType.SERVE_CUSTOMER or EAchievementType.DISH_SENT or EAchievementType.LIKE_RECEIVED
            ? Texts.Get("&key.Achieve_in_won_levels", text)
            : text;
    }

    public int GetMaxStarLevel(string dataId) => GetConfig(dataId)?.Targets.Count ?? 0;

    public int GetMaxStarNum(string dataId) => MaxStars;

    /// <summary>The gems of the next star; 0 behind the last one.</summary>
    public int GetRewardRewardNum(string dataId) =>
        Records.GetValueOrDefault(dataId) is { } record && record.CurrentStar < GetMaxStarLevel(dataId)
            ? GetConfig(dataId)!.DiamondSteps.ElementAtOrDefault(record.CurrentStar)
            : 0;

    /// <summary>The picture of the card that can be won. It shows from the start, for nobody works for a question mark.</summary>
    public Sprite? GetIconSpriteFrame(string dataId) =>
        GetConfig(dataId) is { } row ? Manager<GalleryConfigManager>.Instance.GetCardConfigByAchievement(row.Id)?.GetNormalSprite() : null;

    /// <summary>Whether the next star has been earned.</summary>
    public bool CanClaim(string dataId)
    {
        var (progress, needed, stars) = GetProgress(dataId);
        return stars < GetMaxStarLevel(dataId) && progress >= needed;
    }

    /// <summary>Hands over the next star with its gems and its card.</summary>
    /// <returns>Whether a window shows a card that the player did not have.</returns>
    public bool ClaimReward(string dataId)
    {
        if (!CanClaim(dataId) || GetConfig(dataId) is not { } row)
            return false;
        var record = Records[dataId];
        var needed = GetProgress(dataId).Needed;
        var card = record.CurrentStar switch
        {
            0 => row.CardId1,
            1 => row.CardId2,
            2 => row.CardId3,
            _ => 0,
        };
        var reason = new ItemChangeReasonArgs(ItemChangeReason.Achievement, dataId);
        Manager<DiamondModel>.Instance.AddDiamond(GetRewardRewardNum(dataId), reason, disEvent: false);
        record.AnimationPlayed = false;
        record.CurrentStar++;
        SetRedPoint();
        return card > 0
            && Manager<GalleryModelManager>.Instance.SaveCard(card, GalleryCardObtainPosition.Achievement) == 0
            && GalleryAchievementRewardController.Open(new EnterGalleryAchievementRewardParm(card, needed));
    }

    /// <summary>Achievements that have reached their next star without a word about it yet.</summary>
    public IReadOnlyList<string> GetAllNeedNotifyList() =>
        [.. Records.Where(record => !record.Value.AnimationPlayed && CanClaim(record.Key)).Select(static record => record.Key)];

    public void MarkNotified(string dataId)
    {
        if (Records.TryGetValue(dataId, out var record))
            record.AnimationPlayed = true;
    }

    public void SetRedPoint() => Manager<RedPointCenter>.Instance.Set("achievement", GetRedPointState());

    public int GetRedPointState() => Records.Keys.Any(CanClaim) ? 1 : 0;

    public bool GetOpenState() => true;

    public bool ShouldShowAchievementIcon() =>
        Manager<DebugModel>.Instance.OpenAllModule
        || CommonUtils.IsLevelUnlocked(Manager<GameConfigManager>.Instance.GlobalConfig.AchievementUnlockLevel);

    public void Debug_ChangerProgressInfo(string dataId, int value)
    {
        if (Records.TryGetValue(dataId, out var record))
            record.AchievementProgress += value;
        SetRedPoint();
    }
}
