/*
 * Makes pieces of the built kit on a headless stage and checks how they answer to taps, new texts
 * and passing frames. The fixture builds the content once for the class, while xUnit makes a new
 * instance of the class for each test, so the host and canvas are fresh every time. Show puts a
 * piece under the canvas and lets it settle, and Click presses and releases at its middle. The
 * tests step the host themselves, so the number of frames before a check is part of what is
 * checked.
 */
using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Content;
using Quillo.Engine.Drawing;
using Quillo.Engine.Hosting;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Engine.UI.Looks;

namespace Quillo.ContentBuild.Tests.Templates;

/// <summary>The pieces of the kit do under a finger what they look like.</summary>
public sealed class KitTests : IClassFixture<BuiltKit>, IDisposable
{
    private readonly HeadlessHost _host;
    private readonly SceneObject _canvas;

    public KitTests(BuiltKit kit)
    {
        _host = new HeadlessHost(new StageOptions { Assets = new FolderAssets(kit.Folder) });
        _canvas = new SceneObject("Canvas");
        _canvas.Add<Canvas>();
        _canvas.Add<CanvasRoot>();
    }

    [Theory]
    [InlineData("Buttons/PrimaryButton")]
    [InlineData("Buttons/SecondaryButton")]
    [InlineData("Buttons/WarningButton")]
    [InlineData("Buttons/IconButton")]
    [InlineData("Buttons/PlayButton")]
    [InlineData("Buttons/RoundButton")]
    [InlineData("Buttons/CloseButton")]
    [InlineData("Buttons/AddButton")]
    [InlineData("Cells/EventDisc")]
    public void Every_button_answers_a_click_unless_it_is_off(string piece)
    {
        var shown = Show(piece);
        // The piece is moved to the middle before it is clicked, so that its place does not depend
        // on its template.
        shown.Transform.AnchorTo(new Vector2(0.5f));
        var clicks = 0;
        var button = shown.Get<Button>()!;
        button.Clicked += () => clicks++;
        Click(shown);
        // One count covers both halves: 0 would mean that the first click missed, and 2 that a
        // button that is off still answers.
        button.Interactable = false;
        Click(shown);
        Assert.Equal(1, clicks);
    }

    [Theory]
    [InlineData("Controls/Toggle")]
    [InlineData("Controls/CheckBox")]
    [InlineData("Cells/ChoiceCell")]
    [InlineData("Panels/Tab")]
    public void Every_toggle_shows_its_state(string piece)
    {
        var shown = Show(piece);
        Assert.False(shown.Find("On")!.ActiveSelf);
        Click(shown);
        Assert.True(shown.Get<Toggle>()!.IsOn);
        Assert.True(shown.Find("On")!.ActiveSelf);
        Assert.False(shown.Find("Off")!.ActiveSelf);
    }

    [Theory]
    [InlineData("Buttons/PrimaryButton", "Text")]
    [InlineData("Buttons/PlayButton", "Text")]
    [InlineData("Buttons/IconButton", "Text")]
    [InlineData("Panels/Tab", "Text")]
    [InlineData("Panels/Ribbon", "Text")]
    [InlineData("Panels/Capsule", "Text")]
    public void A_long_text_shrinks_into_its_place(string piece, string label)
    {
        var text = Show(piece).Find(label)!.Get<Label>()!;
        // The short word gives the size to compare with. Each text needs a step before its size is
        // read, and the second has 43 characters against 9.
        text.Text = "Geschenke";
        _host.Step();
        var usual = text.ShownSize;
        text.Text = "Benachrichtigungseinstellungen zurücksetzen";
        _host.Step();
        Assert.True(text.ShownSize < usual);
        Assert.True(text.ShownSize >= 9);
    }

    [Fact]
    public void A_counter_rolls_to_its_new_value()
    {
        var counter = Show("Panels/Capsule");
        var number = counter.Get<RollingNumber>()!;
        var label = counter.Find("Text")!.Get<Label>()!;
        // JumpTo must show in the label at once, without a step, while setting Value only starts
        // the roll.
        number.JumpTo(1000);
        Assert.Equal("1,000", label.Text);
        number.Value = 12_450;
        _host.Run(6);
        // The range leaves out both ends, 1,000 and 12,450, so after 6 frames the number must have
        // left the old value and not yet have reached the new one.
        Assert.InRange(number.Shown, 1001, 12_449);
        _host.Run(60);
        Assert.Equal("12,450", label.Text);
    }

    [Fact]
    public void A_window_pops_in_and_is_gone_soon_after_it_leaves()
    {
        var window = Show("Panels/Window");
        // The panel has to be under the window before Enter, as it is the panel that gets squeezed
        // and not the window.
        var panel = _host.Stage.Templates.Make("UI/Kit/Panels/Panel", window)!;
        var motion = window.Get<WindowMotion>()!;
        motion.Enter();
        Assert.Equal(0.8f, panel.Transform.Squeeze);
        _host.Run(16);
        Assert.Equal((1, 1), (panel.Transform.Squeeze, window.Alpha));

        motion.Leave();
        // No step comes between, so a tap in the middle must find nothing from the moment the
        // window leaves, and not only once it is removed.
        Assert.Null(_host.Stage.Drawing.Hit(_host.Stage.Screen.Size / 2));
        _host.Run(10);
        Assert.False(window.IsAlive());
    }

    [Fact]
    public void A_window_that_waits_for_its_pictures_hears_no_taps_and_does_not_wait_for_ever()
    {
        // The atlas must be expected before the window is made, or the window would have nothing
        // to wait for. It stays invisible and holds the pointer lock after the two frames of Show,
        // and must give up waiting within 60 more.
        _host.Stage.Assets.ReadsAhead = true;
        _host.Stage.Assets.Expect(["an atlas that never comes"]);
        var window = Show("Panels/Window");
        Assert.Equal((0, true), (window.Alpha, _host.Stage.Pointer.Locks.AreHeld));
        _host.Run(60);
        Assert.Equal((1, false), (window.Alpha, _host.Stage.Pointer.Locks.AreHeld));

        // Leaving must release the lock at once; otherwise taps would stay locked after the window
        // has gone.
        Show("Panels/Window").Get<WindowMotion>()!.Leave();
        Assert.False(_host.Stage.Pointer.Locks.AreHeld);
    }

    [Fact]
    public void A_page_at_rest_costs_no_memory()
    {
        _host.Stage.Templates.Make("UI/Demo/Kit", _canvas);
        _host.Run(60);
        // The smallest of eight rounds counts, so something allocated once, say 4,096 bytes in the
        // first round, does no harm. Only a page that allocates in every round fails.
        var least = long.MaxValue;
        for (var round = 0; round < 8; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            _host.Run(10);
            _host.Stage.Drawing.Prepare();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        Assert.Equal(0, least);
    }

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// Takes a name below "UI/Kit/" and fails the test when there is no such template. The two
    /// frames let the piece be laid out before anybody measures or clicks it.
    /// </summary>
    private SceneObject Show(string piece)
    {
        var shown = _host.Stage.Templates.Make("UI/Kit/" + piece, _canvas);
        Assert.NotNull(shown);
        _host.Run(2);
        return shown;
    }

    private void Click(SceneObject target)
    {
        var transform = target.Transform;
        // The corner plus half the size is the middle in the piece's own space: (-50, -20) and
        // (100, 40) give (0, 0). The pointer wants it on the screen.
        var place = _host.Stage.UiCamera.ToScreen(transform.ToWorld(transform.Corner + (transform.Size / 2)));
        // Press and release get a step each, so that they arrive in different frames.
        foreach (var down in new[] { true, false })
        {
            _host.Stage.Pointer.Report(place, down);
            _host.Step();
        }
    }
}
