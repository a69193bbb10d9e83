using System.Globalization;
using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Driving;
using Quillo.Engine.Objects;
using Quillo.Game.DevTools.Career;
using Quillo.Game.States;
using Quillo.Game.UI.Notices;
using Quillo.Game.Wallets;
using Quillo.Game.World;

namespace Quillo.Game.DevTools.Restless;

/// <summary>
/// Taps anything: what lies in front, twice, beside it, and what is just leaving; drags, goes back, and wants most of all what
/// it has not tapped yet. It says what it does in lines of a script, and throws dice of its own, so that the script alone
/// plays the same game.
/// </summary>
internal sealed class RestlessPlayer(DriveContext context, int seed)
{
    /// <summary>Without it, few levels would be played among all that there is to tap.</summary>
    private const string WayOn = "PlayButton";
    private const int SecondsAway = 3 * 60 * 60;

    /// <summary>Whoever waits that long sees whether a tap is answered.</summary>
    private const int FramesToWatch = 120;

    /// <summary>Where something hangs that wants to be dragged, and where it belongs.</summary>
    private const string Piece = "TouchPointOrigin/MiddleImage";
    private const string PlaceOfPiece = "BuildInteractableGoup/TargetFrame";

    /// <summary>What a hand shows is tried as buttons are, though it may be none.</summary>
    private const string Shown = "what a hand shows";

    private static readonly string[] Hands = ["GuideOverlay/Arrow", "UIGuidePortrait/Arrow"];

    private readonly Random _dice = new(seed);
    private readonly Sight _sight = new(context.Stage);
    private readonly Dictionary<string, int> _taps = [];
    private readonly HashSet<string> _tried = [];
    private IReadOnlyList<SeenControl> _before = [];
    private Vector2 _last;
    private bool _isCookLetIn;
    private int _watches;

    /// <summary>Since something answered, the player has tapped each thing that they saw last.</summary>
    public bool HasTriedAll => _before.All(control => _tried.Contains(control.ToString())) && (FindHand() is null || _tried.Contains(Shown));

    private Stage Stage => context.Stage;

    /// <summary>What the player does next.</summary>
    /// <param name="isWaiting">Nothing has answered for a while: the back key would hide that no tap does.</param>
    public IEnumerable<string> Act(bool isWaiting)
    {
        if (_isCookLetIn != Cook.IsAtWork)
        {
            _isCookLetIn = !_isCookLetIn;
            yield return _isCookLetIn ? "robot on" : "robot off";
        }

        if (EnergyUtils.IsEnergyEmpty && Main.Game.IsInHome() && _dice.Next(40) == 0)
            yield return $"clock {SecondsAway}";
        if (_isCookLetIn && _dice.Next(10) == 0)
        {
            yield return _dice.Next(4) switch
            {
                0 => "end lost",
                1 => "end far",
                _ => "end won",
            };
            yield break;
        }

        if (!isWaiting)
            _tried.Clear();
        var seen = _sight.Look();
        yield return isWaiting && seen.FirstOrDefault(control => !_tried.Contains(control.ToString())) is { } untried
            ? Try(untried)
            : Choose(seen, isWaiting);
        _before = seen;
    }

    /// <summary>Often at once, so that a window is met while it comes or goes; sometimes calmly. Who cooks needs longer.</summary>
    public int FramesUntilNext()
    {
        if (_watches == 0 && _dice.Next(16) == 0)
            _watches = 2 + _dice.Next(4);
        if (_watches > 0)
        {
            _watches--;
            return FramesToWatch;
        }

        return _dice.Next(20) switch
        {
            < 6 => 1 + _dice.Next(8),
            < 19 => 10 + _dice.Next(_isCookLetIn ? 240 : 50),
            _ => 150,
        };
    }

    private string Try(SeenControl control)
    {
        _tried.Add(control.ToString());
        return Tap(control.Place);
    }

    private string Choose(IReadOnlyList<SeenControl> seen, bool isWaiting)
    {
        var size = Stage.Screen.Size;
        var anywhere = new Vector2(_dice.Next((int)size.X), _dice.Next((int)size.Y));
        if (_dice.Next(2) == 0 && context.Objects.FindShown(Piece) is { } piece && context.Objects.FindShown(PlaceOfPiece) is { } place)
            return Drag(_sight.PlaceOf(piece), _sight.PlaceOf(place));
        if (_dice.Next(12) == 0 && seen.FirstOrDefault(static control => control.Name == WayOn) is { } play)
            return Tap(play.Place);
        if ((_dice.Next(3) == 0 || (isWaiting && !_tried.Contains(Shown))) && FindHand() is { } hand)
        {
            _tried.Add(Shown);
            return Tap(Stage.UiCamera.ToScreen(hand.Transform.Position));
        }

        return _dice.Next(100) switch
        {
            < 5 when !isWaiting => "key Escape",
            < 12 => Tap(anywhere),
            < 22 => Tap(_last),
            < 26 => Drag(seen.Count > 0 ? Pick(seen).Place : anywhere, anywhere),
            < 32 when _before.Count > 0 => Tap(Pick(_before).Place),
            < 36 when seen.Count > 0 => Tap(Pick(seen).Place + new Vector2(_dice.Next(-60, 60), _dice.Next(-60, 60))),
            _ when seen.Count > 0 => Tap(Pick(seen).Place),
            _ => Tap(anywhere),
        };
    }

    private SceneObject? FindHand() => Hands.Select(context.Objects.FindShown).FirstOrDefault(static hand => hand is not null);

    /// <summary>What was tapped least, or else anything, mostly what lies in front.</summary>
    private SeenControl Pick(IReadOnlyList<SeenControl> seen)
    {
        var choice = _dice.Next(2) == 0
            ? seen.MinBy(control => _taps.GetValueOrDefault(control.ToString()))!
            : seen[_dice.Next(1 + _dice.Next(seen.Count))];
        _taps[choice.ToString()] = _taps.GetValueOrDefault(choice.ToString()) + 1;
        return choice;
    }

    private string Tap(Vector2 place)
    {
        // Scripts know whole pixels only, and the next one may be the way out.
        place = Vector2.Round(Vector2.Clamp(place, Vector2.One, Stage.Screen.Size - Vector2.One));

        // The game goes on.
        if (IsWayOut(Stage.Drawing.Hit(place)?.Object))
            return "key Escape";
        _last = place;
        return $"tap {Write(place)}";
    }

    private string Drag(Vector2 from, Vector2 to) => IsWayOut(Stage.Drawing.Hit(from)?.Object) ? "key Escape" : $"drag {Write(from)} {Write(to)}";

    private static bool IsWayOut(SceneObject? hit) => hit?.GetAbove<NoticeController>() is { Data.DescString: HomeWays.QuestionToQuit };

    /// <summary>Scripts count pixels downwards, as pictures do.</summary>
    private string Write(Vector2 place) => string.Create(CultureInfo.InvariantCulture, $"{Math.Max(0, place.X):0} {Math.Max(0, Stage.Screen.Size.Y - place.Y):0}");
}
