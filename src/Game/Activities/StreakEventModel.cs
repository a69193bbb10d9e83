using System.Text.Json.Serialization.Metadata;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Languages;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Level;
using Quillo.Game.Level.Activities;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Sdk.Storage.Records.Activities;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Activities;

/// <summary>
/// An event in which levels won in a row bring boosts for the next ones. A level that is not won, for whatever reason, ends
/// the streak, and the boosts with it.
/// </summary>
public abstract class StreakEventModel<TTable, TSave> : EventModel<TTable, TSave>
    where TTable : class, new()
    where TSave : StorageBase, IStreakRecord, new()
{
    private const float PrizeInStrip = 0.62f;

    private readonly string _disc;

    /// <summary>
    /// The streak while a level is played, and the round it belongs to. The save has none then, so that a game that ends
    /// in the middle of the level has ended the streak too.
    /// </summary>
    private (string Round, uint Wins) _taken;

    /// <summary>The level was begun in this save. Another one may come from the server meanwhile, with a streak that was won elsewhere.</summary>
    private bool _isFromThisSave = true;

    /// <param name="folder">Of its windows in UI/Cooking, whose names begin like it.</param>
    /// <param name="reportType">As reports call the kind of event.</param>
    /// <param name="tableType">How its table is read.</param>
    /// <param name="disc">Its picture at home and after a level.</param>
    protected StreakEventModel(string folder, OpsEventType reportType, JsonTypeInfo<TTable> tableType, string disc)
        : base(folder, reportType, tableType)
    {
        _disc = disc;
        Manager<StorageManager>.Instance.Replaced += _ => (_taken, _isFromThisSave) = (default, false);
    }

    /// <summary>When the event ends, the boosts end with it.</summary>
    public override bool IsActivityInReward => false;

    /// <inheritdoc/>
    public override LobbyButton HomeButton => field ??= MakeHomeButton(_disc, OpenFromHome);

    /// <summary>The levels that the player has won in a row.</summary>
    public int WinLevelContinuousAmount => IsActivityOpened ? (int)(TakenWins > 0 ? TakenWins : Save.WinLevelContinuousAmount) : 0;

    /// <summary>How many of them bring the boosts.</summary>
    public abstract int MinWinLevelAmount { get; }

    /// <summary>Whoever has once taken part stays in.</summary>
    protected override bool IsForPlayer => base.IsForPlayer || (Rule is not null && Rounds.ContainsKey(StorageKey));

    protected override bool IsUnderWay => Save.HasPlayed || WinLevelContinuousAmount > 0;

    /// <summary>What the player is told who would lose the boosts.</summary>
    protected abstract string TextOfLostBoosts { get; }

    /// <summary>Close to the end, the wins that are still missing bring nothing any more.</summary>
    private bool IsWithinReach => IsActivityOpened && HasTimeFor(Math.Max(0, MinWinLevelAmount - WinLevelContinuousAmount));

    private uint TakenWins => _taken.Round == StorageKey ? _taken.Wins : 0;

    public void OpenHelp() => OpenWindow(Folder + "Help");

    /// <inheritdoc/>
    public override void OnLevelStart(int levelId)
    {
        (_taken, _isFromThisSave) = (default, true);
        if (!IsActivityOpened)
            return;
        _taken = (StorageKey, Save.WinLevelContinuousAmount);
        Save.WinLevelContinuousAmount = 0;
    }

    /// <summary>The save still has the streak when the server has told of the event only after the level had begun.</summary>
    /// <inheritdoc/>
    public override void OnLevelWon(LevelCollection level)
    {
        if (IsActivityOpened)
            (Save.WinLevelContinuousAmount, Save.HasPlayed) = (TakenWins + Save.WinLevelContinuousAmount + 1, true);
        _taken = default;
    }

    /// <inheritdoc/>
    public override void OnLevelLost(LevelCollection level)
    {
        if (IsActivityOpened && _isFromThisSave)
            Save.WinLevelContinuousAmount = 0;
        _taken = default;
    }

    /// <inheritdoc/>
    public override string? DescribeLoss(LevelCollection level) =>
        WinLevelContinuousAmount == 0 || !IsWithinReach ? null
        : GetActivedBuffs().Count > 0 ? Texts.Get(TextOfLostBoosts)
        : Texts.Count(WinLevelContinuousAmount, "&key.UI_event_streak_lost_one", "&key.UI_event_streak_lost");

    /// <summary>Who has no win to lose is told what wins would bring.</summary>
    /// <inheritdoc/>
    public override bool WarnBeforeFailing(LevelCollection level, Action? goBack, Action giveUp) =>
        IsWithinReach
        && (GetActivedBuffs().Count == 0
            ? OpenWarning(Folder + "DisabledWarning", level, goBack, giveUp, "win_buff")
            : OpenWarning(Folder + "EnabledWarning", level, goBack, giveUp, "lose_buff"));

    protected UIWindow? OpenMain() => OpenWindow(Folder + "ActivityDescription");

    /// <summary>Shows beside the window of an ended level how long the streak is now.</summary>
    /// <param name="level">That level.</param>
    /// <param name="title">The event's name.</param>
    /// <param name="prize">The picture of what the streak brings.</param>
    /// <param name="open">Opens what there is to see.</param>
    protected LevelStrip MakeStrip(LevelCollection level, string title, string prize, Func<UIWindow?> open)
    {
        var wins = WinLevelContinuousAmount;
        return new LevelStrip(_disc, title, prize, open)
        {
            Before = level.LevelResult.IsSuccess ? wins - 1 : wins,
            Now = wins,
            Goal = MinWinLevelAmount,
            PrizeScale = PrizeInStrip,
            Tapped = () => Report(OpsEventAction.PopHelp, $"{level.LevelId}", $"{Math.Min(wins, MinWinLevelAmount)}"),
        };
    }

    private void OpenFromHome()
    {
        Report(OpsEventAction.PopEventPromotion, "lobby");
        OpenMain();
    }
}
