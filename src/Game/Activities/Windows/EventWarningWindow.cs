using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Text;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Languages;
using Quillo.Game.Level;

namespace Quillo.Game.Activities.Windows;

/// <summary>
/// Shows what the player would lose by leaving a level, or could win there. Its template holds an EventWarning. What would be lost may be an object called "Loss": it plays "cheer" when the player stays, and "blow" when they leave.
/// </summary>
public abstract class EventWarningWindow : EventWindow
{
    private Action? _goBack;
    private Action _giveUp = null!;
    private string _loss = "";
    private bool _isDecided;

    protected LevelCollection Level { get; private set; } = null!;

    /// <param name="goBack">The player would rather go on.</param>
    /// <param name="giveUp">The player leaves all the same.</param>
    /// <param name="level">What they would leave.</param>
    /// <param name="loss">What reports call it.</param>
    public void Prepare(Action? goBack, Action giveUp, LevelCollection level, string loss) => (_goBack, _giveUp, Level, _loss) = (goBack, giveUp, level, loss);

    /// <summary>Whoever steps back stays.</summary>
    public override bool OnBack()
    {
        Decide(OpsEventAction.QuitNo, "cheer", () => _goBack?.Invoke());
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent(Root + "StayButton", _ => OnBack());
        BindEvent(Root + "LeaveButton", _ => Decide(OpsEventAction.QuitYes, "blow", _giveUp));
    }

    /// <summary>Tells of the wins in a row that would be lost, if there are any, and what more of them would bring.</summary>
    protected void ShowStreak(int wins, string prospect) =>
        GetItem<Label>(Root + "Board/Text")!.Text = wins == 0 ? prospect : $"{TellOfWins(wins)}\n{prospect}";

    /// <summary>The wins in a row that would be lost.</summary>
    protected static string TellOfWins(int wins) => Texts.Count(wins, "&key.UI_event_streak_lost_one", "&key.UI_event_streak_lost");

    /// <summary>Shows what becomes of the things at stake.</summary>
    /// <param name="motion">"cheer" or "blow".</param>
    /// <returns>Seconds that it takes.</returns>
    protected virtual float ShowDecision(string motion) =>
        FindObj(Root + "Loss")?.Get<Animator>() is { } loss && loss.Play(motion) ? loss.LengthOf(motion) : 0;

    private void Decide(OpsEventAction decision, string motion, Action next)
    {
        if (_isDecided)
            return;
        _isDecided = true;
        Event.Report(decision, $"{Level.ReportedId}", _loss);
        if (ShowDecision(motion) is > 0 and var seconds)
            Object.After(seconds, () => Close(next));
        else
            Close(next);
    }
}
