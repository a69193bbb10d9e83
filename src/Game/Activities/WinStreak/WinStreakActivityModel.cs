using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Level;
using Quillo.Game.Level.Activities;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.UI;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Activities.WinStreak;

/// <summary>
/// A penguin puts a plate on his tower for each level won in a row. When it is high enough, the player has boosts for free
/// in every level, until one is not won: then the tower falls.
/// </summary>
[GameEvent(EActivityType.OPS_EVENT_TYPE_WIN_STREAK, Turn = 90, IsLastBesideLevels = true)]
public sealed class WinStreakActivityModel()
    : EventModel<WinStreakTables, StorageCookWinStreakActivity>("WinStreak", OpsEventType.WinStreak, WinStreakJson.Default.WinStreakTables)
{
    private const string Disc = "LobbyAtlas/disc-streak";
    private const string MainWindow = "WinStreakActivityDescription";

    /// <summary>
    /// The streak while a level is played, and the round it belongs to. The save has none then: who does not win the level,
    /// for whatever reason, begins anew.
    /// </summary>
    private (string Round, uint Wins) _taken;
    private (string Round, int Wins) _seen;

    /// <summary>Who has once taken part stays in.</summary>
    protected override bool IsForPlayer => base.IsForPlayer || (Rule is not null && Rounds.ContainsKey(StorageKey));

    /// <summary>When the event ends, the boosts end with it.</summary>
    public override bool IsActivityInReward => false;

    /// <inheritdoc/>
    public override LobbyButton HomeButton => field ??= MakeHomeButton(Disc, OpenFromHome);

    /// <inheritdoc/>
    protected override StorageDictionary<string, StorageCookWinStreakActivity> Rounds => SavedEvents.ActivityWinStreak;

    /// <summary>The levels that the player has won in a row.</summary>
    public int WinLevelContinuousAmount => IsActivityOpened ? (int)(CurrentWinCount > 0 ? CurrentWinCount : Save.WinLevelContinuousAmount) : 0;

    /// <summary>How many of them bring the boosts.</summary>
    public int MinWinLevelAmount => Rule?.MinWinLevelAmout ?? 0;

    /// <summary>The boosts of the event, whether the player has them now or not.</summary>
    public IReadOnlyList<BoostTypeEnum> Boosts => Rule?.BuffReward ?? [];

    /// <summary>The wins for which the player has seen a plate on the tower. Who comes back to the game knows their tower.</summary>
    public int SeenWins
    {
        get => _seen.Round == StorageKey ? _seen.Wins : WinLevelContinuousAmount;
        set => _seen = (StorageKey, value);
    }

    private uint CurrentWinCount => _taken.Round == StorageKey ? _taken.Wins : 0;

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

    public void OpenHelp() => OpenWindow("WinStreakHelp", []);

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
        _taken = default;
        if (!IsActivityOpened)
            return;
        _seen = (StorageKey, SeenWins);
        _taken = (StorageKey, Save.WinLevelContinuousAmount);
        Save.WinLevelContinuousAmount = 0;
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
    public override void OnLevelWon(LevelCollection level)
    {
        if (IsActivityOpened)
            Save.WinLevelContinuousAmount = CurrentWinCount + 1;
        _taken = default;
    }

    /// <inheritdoc/>
    public override void OnLevelLost(LevelCollection level) => _taken = default;

    /// <inheritdoc/>
    public override LevelStrip? GetLevelStrip(LevelCollection level)
    {
        if (!IsActivityOpened)
            return null;
        var wins = WinLevelContinuousAmount;
        return new LevelStrip(Disc, "&key.UI_winstreak_title", "UIIconAll/icon_boost_instant", OpenMain)
        {
            Before = level.LevelResult.IsSuccess ? wins - 1 : wins,
            Now = wins,
            Goal = MinWinLevelAmount,
            PrizeScale = 0.62f,
            OpensItself = SeenWins < MinWinLevelAmount,
            Tapped = () => Report(OpsEventAction.PopHelp, $"{level.LevelId}", $"{Math.Min(wins, MinWinLevelAmount)}"),
        };
    }

    /// <inheritdoc/>
    public override bool WarnBeforeFailing(LevelCollection level, Action? goBack, Action giveUp) =>
        IsActivityOpened
        && (GetActivedBuffs().Count == 0
            ? OpenWarning("WinStreakDisabledWarning", level, goBack, giveUp, "win_buff")
            : OpenWarning("WinStreakEnabledWarning", level, goBack, giveUp, "lose_buff"));

    private UIWindow? OpenMain() => OpenWindow(MainWindow, []);

    private void OpenFromHome()
    {
        Report(OpsEventAction.PopEventPromotion, "lobby");
        OpenMain();
    }
}
