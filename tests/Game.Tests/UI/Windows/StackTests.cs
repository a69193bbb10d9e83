/*
 * Checks the stack of windows opened by path, using a small root and empty templates in place of
 * the game's own. The constructor prepares these, then each test drives the manager through Do,
 * which turns short steps such as "A popup" or "hide B" into calls. Results are read from the
 * manager's stack, from the tree through Shown, and from Told, where SampleWindow writes what
 * happens to it.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Tests;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Tests.UI.Windows;

/// <summary>How windows that are opened by path lie on each other. "Pause" is a friend of all, the others of none.</summary>
public sealed class StackTests : StageTest
{
    /// <summary>What has happened to the windows of the running test.</summary>
    private static readonly List<string> Told = [];

    /// <summary>
    /// The templates must be in Assets before UIRoot.Create builds the root from them, and the root
    /// is registered before the manager is initialised. Told is static and outlives a single test,
    /// so it is emptied here.
    /// </summary>
    public StackTests()
    {
        Assets["UI/Basic/UIRoot.xml"] = """
            <Object name="UIRoot" with="CanvasRoot Canvas UIRoot" root="Windows" mainRoot="Other" worldRoot="Other" uILoading="Other" curtainRoot="Other">
              <Object name="Other"/>
              <Object name="Windows" anchor="stretch"><Object name="UIEffect"/></Object>
            </Object>
            """;
        foreach (var name in new[] { "A", "B", "C", "Common/Pause" })
            Assets[$"UI/Cooking/{name}.xml"] = "<Object anchor='stretch'/>";
        Stage.Audio.Sounds.Enabled = false;
        Told.Clear();
        Stage.Services.Set(UIRoot.Create(Stage));
        Windows.Init();
    }

    private static UIManager Windows => Manager<UIManager>.Instance;

    /// <summary>
    /// Each case gives the steps, the stack from bottom to top, the visible windows sorted by name,
    /// and the reason. Take "A popup, B popup, C popup, B normal": B is already in the stack, so C
    /// above it is closed and A below it stays, which gives "A B" for both. A fixed window can be
    /// visible without being in the stack, as in "A normal, B fixed".
    /// </summary>
    [Theory]
    [InlineData("A normal, B normal", "B", "B", "a full window takes the place of the one below")]
    [InlineData("A normal, B popup", "A B", "A B", "a popup lies over it")]
    [InlineData("Pause normal, B normal", "Pause B", "B Pause", "friends stay below")]
    [InlineData("A normal, B fixed", "A", "A B", "a fixed window is no part of the stack")]
    [InlineData("B fixed, A normal, C normal", "C", "B C", "and stays whatever opens")]
    [InlineData("A popup, B popup, C popup, A popup", "A", "A", "opening a lower one closes those above it")]
    [InlineData("A popup, B popup, C popup, B normal", "A B", "A B", "but none below it")]
    [InlineData("A popup, B popup, hide B", "A", "A", "a hidden window leaves the stack")]
    [InlineData("A popup, B popup, hide B, B popup", "A B", "A B", "and can be opened again")]
    [InlineData("A popup, B popup, C popup, close B, close C", "A", "A", "what was closed below is skipped")]
    [InlineData("A popup, B popup, back", "A", "A", "the back key closes the topmost window")]
    [InlineData("A popup, B popup, hide B, back", "", "", "and no hidden one")]
    [InlineData("A fixed, back", "", "A", "and no fixed one")]
    [InlineData("A fixed, A popup, B popup, closeall", "A", "A", "closing all stops at a fixed window")]
    [InlineData("B fixed, A popup, C popup, clear", "", "", "clearing leaves nothing")]
    public void Windows_stack(string steps, string stack, string shown, string because)
    {
        foreach (var step in steps.Split(", "))
            Do(step.Split(' '));
        // A frame goes by so that destroyed windows have left the tree before Shown walks through
        // it.
        Host.Step();
        // Assert.True is used rather than Assert.Equal because it can put the reason of the case
        // into the failure message.
        Assert.True(stack == Join(Windows.Stack), $"{because}: {Join(Windows.Stack)}");
        Assert.True(shown == Join(Shown()), $"{because}: {Join(Shown())}");
    }

    [Fact]
    public void The_window_below_isTold_when_it_comes_to_the_top_again()
    {
        foreach (var step in new[] { "A popup", "B popup", "close B", "B popup", "hide B" })
            Do(step.Split(' '));
        // Opening B over A tells A nothing. Each time B goes, whether destroyed or only hidden, A
        // is reloaded.
        Assert.Equal(["open A", "open B", "close B", "reload A", "open B", "close B", "reload A"], Told);
    }

    [Fact]
    public void Each_new_window_covers_all_earlier_ones_and_keeps_its_place()
    {
        Do(["A", "popup"]);
        Do(["B", "popup"]);
        Do(["hide", "B"]);
        Do(["C", "popup"]);
        Do(["B", "popup"]);
        // The orders are ten apart. B is hidden and opened again after C, yet keeps its 20 instead
        // of moving to 40.
        Assert.Equal([10, 20, 30], new[] { "A", "B", "C" }.Select(name => Find(name)!.Object.Get<Canvas>()!.Order));
    }

    [Fact]
    public void A_window_that_opens_another_while_all_are_cleared_leaves_nothing_behind()
    {
        Do(["A", "popup"]);
        // B is opened from within the closing of A, while the manager is still clearing, and must
        // be cleared as well.
        Find("A")!.Closing = () => Do(["B", "popup"]);
        Windows.ClearAllWindows();
        Host.Step();
        Assert.Empty(Shown());
    }

    [Fact]
    public void A_window_on_its_way_out_makes_room_for_a_new_one_of_its_name()
    {
        Do(["A", "popup"]);
        var old = Find("A")!;
        // The answer opens a new A while the old one is leaving. The name must then lead to the
        // new window, and the stack must hold A just once.
        old.Go(answer: () => Do(["A", "popup"]));
        Host.Run(30);
        Assert.True(old.IsDestroyed);
        Assert.True(Find("A") is { IsOpen: true, IsLeaving: false });
        Assert.Equal("A", Join(Windows.Stack));
    }

    [Fact]
    public void An_unknown_window_is_said_and_not_kept()
    {
        // Problems are written to the log on purpose here, and the test must not fail because of
        // them.
        ExpectsProblems = true;
        Assert.Null(Windows.OpenCookingWindow("Nowhere", UIWindowType.Normal));
        Assert.Null(Windows.OpenHomeWindow("Nowhere"));
        Assert.Empty(Windows.Stack);
        Assert.Equal(
            [
                "UIRoot.CreateWindow, cannot find window resource : Nowhere",
                "Create ui fail: Nowhere",
                "Create ui fail: Nowhere, no windows info inited",
            ],
            Log.Select(entry => entry.Text));
    }

    private static string PathOf(string name) => name == "Pause" ? "Common/Pause" : name;

    private static SampleWindow? Find(string name) => Windows.GetOpenedWindowByPath<SampleWindow>(PathOf(name));

    /// <summary>
    /// Cuts the seven characters of "Common/" off, so that results use the same short name as the
    /// steps.
    /// </summary>
    private static string Join(IEnumerable<UIWindow> windows) =>
        string.Join(' ', windows.Select(window => window.WindowName["Common/Pause" == window.WindowName ? 7.. : 0..]));

    /// <summary>
    /// Takes only direct children of the root that are windows and active in the tree. Sorting goes
    /// by the full name, so "Common/Pause" comes after B and before C, whatever the stack says.
    /// </summary>
    private static IEnumerable<UIWindow> Shown() => Windows.Root.Root.Children
        .Select(child => child.Get<UIWindow>())
        .OfType<UIWindow>()
        .Where(window => window.Object.ActiveInTree)
        .OrderBy(window => window.WindowName);

    private void Do(string[] step)
    {
        // The order of the cases matters: the last one fits any two words, so "hide" and "close"
        // have to be matched before it.
        switch (step)
        {
            case ["back"]:
                Windows.Back();
                break;
            case ["clear"]:
                Windows.ClearAllWindows();
                break;
            case ["closeall"]:
                Windows.CloseAllWindows(destroy: true);
                break;
            case ["hide", var name]:
                Assert.True(Windows.CloseWindow(PathOf(name), destroy: false));
                break;
            case ["close", var name]:
                Assert.True(Windows.CloseWindow(PathOf(name), destroy: true));
                break;
            // Any type other than "normal" and "popup" opens a fixed window, so a misspelt type
            // isn't noticed.
            case [var name, var type]:
                Windows.OpenCookingWindow<SampleWindow>(PathOf(name), type switch
                {
                    "normal" => UIWindowType.Normal,
                    "popup" => UIWindowType.PopupTip,
                    _ => UIWindowType.Fixed,
                });
                break;
        }
    }

    /// <summary>
    /// Writes its openings, closings and reloads to Told. The destroy flag isn't written down, so
    /// hiding and closing both read as "close".
    /// </summary>
    private sealed class SampleWindow : UIWindow
    {
        public Action? Closing { get; set; }

        /// <summary>
        /// Makes the inherited Leave reachable for a test, with the window's own object as the
        /// thing that leaves.
        /// </summary>
        public void Go(Action answer) => Leave(Object, answer);

        protected override void PrivateAwake()
        {
        }

        protected override void OnOpenWindow()
        {
            Told.Add("open " + WindowName);
        }

        protected override void OnCloseWindow(bool destroy)
        {
            Told.Add("close " + WindowName);
            Closing?.Invoke();
        }

        protected override void OnReloadWindow() => Told.Add("reload " + WindowName);
    }
}
