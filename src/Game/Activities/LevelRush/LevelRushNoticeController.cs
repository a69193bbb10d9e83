using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.LevelRush;

/// <summary>Tells what a round is about. Beside the window of a won level it only lets the player go on there.</summary>
public sealed class LevelRushNoticeController : EventNoticeWindow
{
    /// <summary>Opens it beside a window to which the player returns.</summary>
    public bool GoesOn { get; set; }

    protected override ActivityEntityBaseModel Event => Rush;

    protected override IEnumerable<(int Id, int Count)> Prizes => Rush.GetActiveLevelRushConfig()?.Rewards ?? [];

    protected override long TimeLeft => Rush.GetLevelRushLeftTime();

    private static LevelRushActivityModel Rush => Manager<LevelRushActivityModel>.Instance;

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        if (GoesOn)
            GetItem<Label>(Root + "Button/Text")!.Text = "&key.UI_help_done";
    }

    protected override void GoOn()
    {
        if (!GoesOn)
            Rush.GotoPlay();
    }

    /// <summary>Whoever still reads it may read on, but there is no delivery to play for.</summary>
    protected override void OnEventEnded()
    {
        GoesOn = true;
        GetItem<Label>(Root + "Button/Text")!.Text = "&key.UI_help_done";
    }
}
