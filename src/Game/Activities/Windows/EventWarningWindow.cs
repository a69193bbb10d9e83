using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Text;
using Quillo.Game.Analytics;
using Quillo.Game.Level;
using Quillo.Game.Level.Activities;

namespace Quillo.Game.Activities.Windows;

/// <summary>
/// Shows what the player would lose by leaving a level, or could win there. Its template holds an EventWarning. What would be lost may be an object called "Loss": it plays "cheer" when the player stays, and "blow" when they leave.
/// </summary>
public abstract class EventWarningWindow : EventWindow
{
    private const float RoomForThirdLine = 20;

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

    /// <summary>Tells of all that would be lost, for no other event warns beside this one.</summary>
    /// <param name="prospect">What the player could win by staying. It gives way to a second loss.</param>
    protected void ShowLosses(string? prospect = null)
    {
        var lines = ActivityUtils.DescribeLosses(Level).ToList();
        if (prospect is not null && lines.Count < 2)
            lines.Add(prospect);
        GetItem<Label>(Root + "Board/Text")!.Text = string.Join('\n', lines);
        if (lines.Count <= 2)
            return;
        var board = GetItem(Root + "Board")!.Transform;
        board.Size += new Vector2(0, RoomForThirdLine);
        board.AnchoredPosition -= new Vector2(0, RoomForThirdLine / 2);
    }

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
