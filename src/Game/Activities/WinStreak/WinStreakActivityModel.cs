using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Level;
using Quillo.Game.Level.Activities;
using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Sdk.Storage.Records.Activities;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Activities.WinStreak;

/// <summary>
/// A penguin puts a plate on his tower for each level won in a row. When it is high enough, the player has boosts for free
/// in every level, until one is not won: then the tower falls.
/// </summary>
[GameEvent(EActivityType.OPS_EVENT_TYPE_WIN_STREAK, Turn = 90, HomeTurn = 60, IsLastBesideLevels = true)]
public sealed class WinStreakActivityModel()
    : StreakEventModel<WinStreakTables, StorageCookWinStreakActivity>("WinStreak", OpsEventType.WinStreak, WinStreakJson.Default.WinStreakTables, "LobbyAtlas/disc-streak")
{
    private (string Round, int Wins) _seen;

    /// <inheritdoc/>
    public override int MinWinLevelAmount => Rule?.MinWinLevelAmout ?? 0;

    /// <summary>The boosts of the event, whether the player has them now or not.</summary>
    public IReadOnlyList<BoostTypeEnum> Boosts => Rule?.BuffReward ?? [];

    /// <summary>The wins for which the player has seen a plate on the tower. Whoever comes back to the game knows their tower.</summary>
    public int SeenWins
    {
        get => _seen.Round == StorageKey ? _seen.Wins : WinLevelContinuousAmount;
        set => _seen = (StorageKey, value);
    }

    /// <inheritdoc/>
    protected override StorageDictionary<string, StorageCookWinStreakActivity> Rounds => SavedEvents.ActivityWinStreak;

    /// <inheritdoc/>
    protected override string TextOfLostBoosts => "&key.UI_winstreak_fail_tip_withbuff";

    /// <inheritdoc/>
    protected override WinStreakConfig? Rule => Table.ActivityConfig.FirstOrDefault();

    /// <summary>The boosts that the player has in the next level, or in the one that runs.</summary>
    public override IReadOnlyList<BoostTypeEnum> GetActivedBuffs() =>
        IsActivityOpened && WinLevelContinuousAmount >= MinWinLevelAmount ? Boosts : [];

    public bool IsHaveBuff(BoostTypeEnum boost) => GetActivedBuffs().Contains(boost);

    /// <summary>Shows boosts on a row of discs. Those that are left over hide.</summary>
    public static void ShowBoosts(SceneObject row, IReadOnlyList<BoostTypeEnum> boosts)
    {
        for (var i = 0; i < row.Children.Count; i++)
        {
            row.Children[i].SetActive(i < boosts.Count);
            if (i < boosts.Count && Manager<GameConfigManager>.Instance.GetRewardConfigById((int)boosts[i]) is { } reward)
                row.Children[i].Find("Icon")!.Get<Image>()!.Sprite = CommonUtils.GetRewardImage(reward.BigImage);
        }
    }

    /// <summary>The same for those of the event.</summary>
    public void ShowBoosts(SceneObject row) => ShowBoosts(row, Boosts);

    /// <summary>The penguin waits on the button with his tower.</summary>
    /// <inheritdoc/>
    public override void ShowOnPlayButton(SceneObject place, int levelId)
    {
        if (WinLevelContinuousAmount is > 0 and var wins)
            MakeWidget("WinStreakLevelHat", place)?.Find($"Hop/WinStreakLevelHatLv{Math.Min(wins, 3)}")!.SetActive(true);
    }

    /// <inheritdoc/>
    public override void OnLevelStart(int levelId)
    {
        if (IsActivityOpened)
            _seen = (StorageKey, SeenWins);
        base.OnLevelStart(levelId);
    }

    /// <summary>The penguin throws the boosts to their places.</summary>
    /// <inheritdoc/>
    public override IEnumerator<Wait?> ShowInLevel(LevelCollection level, SceneObject counters)
    {
        var boosts = level.LevelResult.StartBoosts.Intersect(GetActivedBuffs()).ToList();
        return boosts.Count > 0 && MakeWidget("WinStreakGameUI", level.GameUICtr.Object) is { } widget
            ? widget.Add<WinStreakGameUIController>().Throw(boosts, level.GameUICtr)
            : base.ShowInLevel(level, counters);
    }

    /// <inheritdoc/>
    public override LevelStrip? GetLevelStrip(LevelCollection level) => IsActivityOpened
        ? MakeStrip(level, "&key.UI_winstreak_title", "UIIconAll/icon_boost_instant", OpenMain) with { OpensItself = SeenWins < MinWinLevelAmount }
        : null;
}
