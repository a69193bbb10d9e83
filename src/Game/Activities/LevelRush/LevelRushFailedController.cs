/*
 * Fills the label of a lost round from the model's stars and the active round's target; both
 * buttons only close the window.
 */
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data.Languages;

namespace Quillo.Game.Activities.LevelRush;

/// <summary>The time was over first.</summary>
public sealed class LevelRushFailedController : EventWindow
{
    protected override ActivityEntityBaseModel Event => Rush;

    private static LevelRushActivityModel Rush => Manager<LevelRushActivityModel>.Instance;

    protected override void PrivateAwake()
    {
        BindEvent(Root + "Close", _ => Close());
        BindEvent(Root + "Button", _ => Close());
    }

    /// <summary>
    /// The wording depends on whether another round follows. Without an active round the target
    /// becomes an empty string.
    /// </summary>
    protected override void OnOpenWindow() => GetItem<Label>(Root + "Board/Text")!.Text =
        Texts.Get(Rush.HasNextRound ? "&key.UI_rush_failed" : "&key.UI_rush_failed_last", Rush.Stars, $"{Rush.GetActiveLevelRushConfig()?.StarTarget}");
}
