/*
 * Looks on while a script or a random player plays, and keeps the first thing that should not be
 * in Fault. Follow runs as a routine: each frame it hands presses to the tap and payment watches
 * and collects their complaints, and at longer intervals it has Look gather faults from the
 * windows, labels, home and log. Look holds a fault against the seconds it may last, so a passing
 * state is not reported. Setting Fault ends Follow, and callers read it from there. The
 * constructor hooks into the log and the window manager, so an inspector must be disposed when its
 * run is over.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Numerics;
using System.Text;
using Quillo.Engine;
using Quillo.Engine.Diagnostics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Driving;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Game.DevTools.Career;
using Quillo.Game.Home;
using Quillo.Game.Home.Guides;
using Quillo.Game.Home.Opening;
using Quillo.Game.Home.Stories;
using Quillo.Game.Level.Host;
using Quillo.Game.Lobby.Window;
using Quillo.Game.Sdk.Core;
using Quillo.Game.States;
using Quillo.Game.States.Scenes;
using Quillo.Game.Systems;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;

namespace Quillo.Game.DevTools.Restless;

/// <summary>Looks over a player's shoulder for what must never be, and says so when it stays.</summary>
internal sealed class Inspector : IDisposable
{
    /// <summary>Without any answer, a player believes that the game hangs.</summary>
    private const double LongestSilence = 15;

    /// <summary>A broom sweeps, or a new piece is looked at, for less.</summary>
    private const double LongestDeafness = 8;

    /// <summary>From then on, the back key would hide that no tap helps.</summary>
    private const double SuspiciousSilence = 4;

    /// <summary>A lesson needs no longer, nor a window that comes under quick taps and is answered at once.</summary>
    private const double LongestHold = 3;

    private const string WonLevel = "Common/LevelCompletedUI";
    private const string LostLevel = "Common/LevelFailedUI";
    private const int FramesPerSample = 3;
    /// <summary>
    /// Look walks the whole window tree several times, so it runs on frames 0, 15, 30 and so on. A
    /// fault can therefore be reported up to 15 frames after its time has run out.
    /// </summary>
    private const int FramesPerLook = 15;

    private readonly DriveContext _context;
    private readonly Sight _sight;
    /// <summary>
    /// Log entries wait here, from whatever thread wrote them, until a look takes them out.
    /// </summary>
    private readonly ConcurrentQueue<string> _errors = new();
    /// <summary>
    /// When each present fault was first seen, by its text. A text that changes between two looks
    /// counts as a new fault and starts its time again.
    /// </summary>
    private readonly Dictionary<string, double> _since = [];
    private readonly HashSet<string> _windows = [];
    private readonly HashSet<int> _homes = [];
    private readonly HashSet<string> _forgiven = [];
    private int _won;
    private int _lost;
    private readonly ShiningButtons _buttons;
    private readonly AnswerWatch _answers;
    private readonly PaymentWatch _payments;
    private Vector2 _pressed;
    private string _picture = "";
    /// <summary>
    /// When the picture last differed, or the player last had to wait. Both silences are measured
    /// from here.
    /// </summary>
    private double _changed;
    private double _looked;

    /// <summary>So long the home has lain free without taking taps, since it last took some.</summary>
    private double _deafness;

    public Inspector(DriveContext context)
    {
        _context = context;
        _sight = new Sight(context.Stage);
        _buttons = new ShiningButtons(context.Stage);
        _answers = new AnswerWatch(context.Stage, _buttons);
        _payments = new PaymentWatch(context.Stage);
        context.Stage.Services.Set<IBrowser>(_answers);
        // Both start at the present time, not at zero; otherwise an inspector made late in a
        // session would begin with a long silence and add the whole session to the home's
        // deafness.
        _changed = _looked = Stage.Time.Now;
        Stage.Log.Written += Hear;
        Windows.Opening += Count;
    }

    /// <summary>What a player should never meet; null as long as all is well.</summary>
    public string? Fault { get; private set; }

    /// <summary>Buttons that do not answer are only noted: the player can go on.</summary>
    public bool ForgivesButtons { get; init; }

    /// <summary>What was forgiven.</summary>
    public IEnumerable<string> Forgiven => _forgiven.Order(StringComparer.Ordinal);

    /// <summary>
    /// Handed to the restless player, who then leaves out the back key and turns to controls not
    /// yet tried. Only a look moves the time behind it.
    /// </summary>
    public bool IsWaitingForAnswer => Stage.Time.Now - _changed > SuspiciousSilence;

    /// <summary>What the player has met so far.</summary>
    public string Journey => $"{_windows.Count} windows, {_won} levels won, {_lost} lost, at home in {string.Join(", ", _homes.Order())}";

    /// <summary>
    /// Highest offset first, so the window in front leads the list.
    /// </summary>
    public string OpenWindows => string.Join(", ", Open().OrderByDescending(static window => window.CanvasOffset).Select(static window => window.WindowName));

    private static UIManager Windows => Manager<UIManager>.Instance;

    private Stage Stage => _context.Stage;

    /// <summary>A film, a curtain or loading: the player waits, and knows it.</summary>
    private bool IsBetween =>
        Main.Game.IsLeaving
        || SceneFsm.Instance.GetCurrSceneType() is SceneType.Non or SceneType.Loading
        || Windows.Root.CurtainRoot.Children.Count > 0
        || Windows.Root.UILoading.ActiveInTree
        || Manager<CGVideoManager>.Instance.IsVideoPlaying
        || _context.Objects.FindShown("UIStory/Movie") is not null
        || Open().Any(static window => window.WindowName is "Common/Film" or UINameConst.UIWaiting);

    public void Dispose()
    {
        // Without this, both events would go on calling a finished inspector and keep it alive.
        Stage.Log.Written -= Hear;
        Windows.Opening -= Count;
    }

    /// <summary>Looks on from now on, until something is wrong.</summary>
    /// <param name="hasTriedAll">Whether the player has tapped all that there is to tap since the last answer.</param>
    public IEnumerator<Wait?> Follow(Func<bool> hasTriedAll)
    {
        for (var frame = 0; Fault is null; frame++)
        {
            if (Stage.Pointer.WasPressed)
            {
                // Kept to tell a tap from a drag in the frames that follow.
                _pressed = Stage.Pointer.Place;
                _payments.Tap(_pressed);

                // A touch that is locked for a moment is no dead button.
                if (!IsBetween && !Stage.Pointer.Locks.AreHeld)
                    _answers.Tap(_pressed);
            }
            else if ((Stage.Pointer.IsDown || Stage.Pointer.WasReleased) && Stage.Pointer.Place != _pressed)
            {
                // The finger has left the place where it came down, by however little, so this is
                // a drag and no button owes an answer.
                _answers.Forget();
            }

            // Needed each frame: the payment watch judges by whether the finger was lifted in this
            // very frame, and by taps at most half a second old.
            Blame(_payments.Look());
            if (frame % FramesPerSample == 0)
                Blame(_answers.Look());
            if (frame % FramesPerLook == 0)
                Look(hasTriedAll());
            yield return Wait.Frame;
        }
    }

    private void Blame(string? button)
    {
        // Null means no complaint and passes through without effect. The time is rounded to whole
        // seconds, so the same button at 12 s and at 80 s leaves two notes, but two looks within
        // one second leave one.
        if (ForgivesButtons && button is not null)
            _forgiven.Add($"{button} ({_context.Stage.Time.Now:0} s)");
        else
            Fault ??= button;
    }

    private void Look(bool hasTriedAll)
    {
        foreach (var window in Open())
            _windows.Add(window.WindowName);
        if (UIDecorationMainController.Opened is not null)
            _homes.Add(GlobalSystem<LevelManager>.Instance.CurrentInRoomId);
        var now = Stage.Time.Now;
        var isBetween = IsBetween;
        if (isBetween)
            _answers.Forget();
        // Comes before _looked moves on, which would make the span zero, and before FindInPlace
        // reads the deafness.
        ListenToHome(now - _looked);
        _looked = now;
        // The list is made once because it is read twice below, and each run through FindAlways
        // takes an error out of the queue.
        var faults = FindAlways().Concat(isBetween ? [] : FindInPlace()).ToList();
        // A fault must be there at look after look. One that may last 1 s, seen at 10.0 and
        // missing at 10.5, starts from nothing when it comes back.
        foreach (var gone in _since.Keys.Except(faults.Select(static fault => fault.Text)).ToList())
            _since.Remove(gone);
        foreach (var (text, seconds) in faults)
        {
            // Keeps the first time if there is one. A limit of 0 is reached at once; with a limit
            // of 1, a fault first seen at 10.0 is told by the first look from 11.0 on.
            _since.TryAdd(text, now);
            if (now - _since[text] < seconds)
                continue;
            // The limit also picks the way: a fault allowed exactly this long goes through Blame,
            // where it may be forgiven, while others end the watch. Changing a limit can change
            // that too.
            if (seconds == LongestHold)
                Blame(text);
            else
                Fault ??= text;
        }

        var picture = Describe();
        // A film or loading counts as an answer, so the silence starts only after it.
        if (isBetween || picture != _picture)
            _changed = now;
        _picture = picture;
        // Silence alone is not enough, as the player may not have tapped the right thing yet.
        // Where hasTriedAll stays false, as under "watch", this is never raised.
        if (hasTriedAll && now - _changed > LongestSilence)
            Fault ??= "No tap changes anything any more.";
    }

    private void ListenToHome(double seconds)
    {
        // No home, or one in front, clears the sum. While the home is being furnished or is
        // covered, the sum only stands still: 5 s deaf, a window over it, then 4 s more make 9,
        // which is too long.
        if (UIDecorationMainController.Opened is not { IsInFront: false } home)
            _deafness = 0;
        else if (!home.IsFurnishing && !Windows.IsCovered(home) && _context.Objects.FindShown("UIDecorationMain/RoomShow") is null)
            _deafness += seconds;
    }

    private void Count(string window)
    {
        _won += window == WonLevel ? 1 : 0;
        _lost += window == LostLevel ? 1 : 0;
    }

    private void Hear(LogEntry entry)
    {
        // Entries below this level are dropped.
        if (entry.Level >= LogLevel.Missing)
            _errors.Enqueue(entry.Text);
    }

    private List<UIWindow> Open()
    {
        var windows = new List<UIWindow>();
        Windows.Root.Object.CollectInTree(windows, includeHidden: false);
        return windows;
    }

    /// <summary>With the seconds for which each may last.</summary>
    private IEnumerable<(string Text, double Seconds)> FindAlways()
    {
        // One error for each look is enough, since its limit of 0 makes it a fault at once.
        if (_errors.TryDequeue(out var error))
            yield return ($"The log holds an error: {error}", 0);
        foreach (var resource in Enum.GetValues<ResourceId>().Where(static resource => GlobalSystem<UserData>.Instance.GetRes((int)resource) < 0))
            yield return ($"The player has less than nothing of {resource}.", 0);
        foreach (var label in Labels().Where(static label => IsKey(label.Text)))
            yield return ($"'{label.Object.PathInTree()}' shows the key {label.Text}.", 0.5);
    }

    private IEnumerable<(string Text, double Seconds)> FindInPlace()
    {
        var home = UIDecorationMainController.Opened;
        var isMapOpen = Windows.GetOpenedWindowByPath<UIWindow>(UINameConst.GameLevelSelectionMain) is { IsOpen: true };
        // Home, map and level exclude each other, so two of the three being true is already too
        // many.
        if (new[] { home is not null, isMapOpen, Main.Game.IsInTinyGame() }.Count(static isThere => isThere) > 1)
            yield return ("Two places are open at once.", 1);
        if (home is null && Main.Game.IsInHome() && !GlobalSystem<StorySubSystem>.Instance.IsShowing)
            yield return ("The home has no window.", 3);
        if (home is not null && Windows.Stack.FirstOrDefault(window => window is { IsOpen: true, IsLeaving: false } && window.CanvasOffset < home.CanvasOffset) is { } buried)
            yield return ($"The home lies over {buried.WindowName}.", 1);
        if (home is { IsFurnishing: false } && !Windows.IsCovered(home))
        {
            if (!home.PlayButton.ActiveInTree)
                yield return ("The home stands without its buttons.", LongestSilence);
        }

        if (_deafness > LongestDeafness)
            yield return ("Nothing lies over the home, and it takes no taps.", 0);

        if (Main.Game.GetTinyGame().LvCollection is { SceneFsmGame.IsPause: false, GameUICtr: { IsDestroyed: false } hud } && Windows.IsVeiled(hud))
            yield return ("A level runs on behind a window.", 1);
        foreach (var button in _buttons.All().Where(_buttons.IsOutOfReach))
            yield return ($"'{button.Object.PathInTree()}' shines, and no tap reaches it.", LongestHold);
        // The portrait's target goes first; the world guide's is asked for only when there is
        // none.
        if ((UIGuidePortraitController.Target ?? Manager<WorldGuideManager>.Instance.Target) is { } target && !CanBeTapped(target))
            yield return ($"A hand points at '{target.Name}', which no tap reaches.", 0.4);
    }

    /// <summary>Guides lie over everything, but what else lies over the thing that they mean is in the way.</summary>
    private bool CanBeTapped(SceneObject target)
    {
        if (target is not { IsDestroyed: false, ActiveInTree: true })
            return false;
        var hits = new List<Graphic>();
        Stage.Drawing.HitAll(_sight.PlaceOf(target), hits);
        // The first hit that belongs to no guide decides. Its window must be the target's own, so
        // another control of that window in front still passes, and a hit outside any window does
        // not.
        var window = hits.Find(static hit => hit.Object.GetAbove<GuideOverlay>() is null && hit.Object.GetAbove<UIGuidePortraitController>() is null)?.Object.GetAbove<UIWindow>();
        return window is not null && window == target.GetAbove<UIWindow>();
    }

    private IEnumerable<Label> Labels()
    {
        var labels = new List<Label>();
        Windows.Root.Object.CollectInTree(labels, includeHidden: false);
        return labels;
    }

    /// <summary>One word with lines in it, as no language has.</summary>
    private static bool IsKey(string text) =>
        text.StartsWith("&key.", StringComparison.Ordinal)
        || (text.Contains('_') && text.All(static letter => char.IsAsciiLetterOrDigit(letter) || letter == '_'));

    /// <summary>What a tap could change, without clocks that run by themselves.</summary>
    private string Describe()
    {
        var picture = new StringBuilder();
        foreach (var control in _sight.Look())
            picture.Append(control).Append('\n');
        // Digits are left out, so "0:59" and "0:58" both give ":" and a running clock is no
        // answer.
        foreach (var label in Labels())
            picture.Append(label.Text.Where(static letter => !char.IsDigit(letter)).ToArray()).Append('\n');
        // Balances go in with their digits, which the labels above have lost: 100 coins becoming
        // 90 is a change.
        foreach (var resource in Enum.GetValues<ResourceId>())
            picture.Append(CultureInfo.InvariantCulture, $"{GlobalSystem<UserData>.Instance.GetRes((int)resource)} ");
        // The level's time is rounded to seconds, so while it advances the picture keeps changing
        // and no silence builds up.
        return picture.Append(CultureInfo.InvariantCulture, $"{Main.Game.GetTinyGame().SceneTotalElapseTime:0} {UIGuidePortraitController.Target?.Name}").ToString();
    }
}
