/*
 * Opens notices, message boxes and hand-over windows in the running game and answers them by
 * button or back key. Open adds "closed" to _said when the window goes, and the answer callbacks
 * add their own word, so the joined list shows which answers came, how often and in what order.
 * Many cases act again while a window is still leaving, when it is closing but not yet off the
 * stack.
 */
using Quillo.Engine.UI;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Tests.UI.Notices;

public sealed class NoticeTests : HomeTest
{
    /// <summary>The second time while the window is leaving.</summary>
    private const string EscapeTwice = """
        wait 20
        key escape
        wait 2
        key escape
        wait 30
        """;

    private readonly List<string> _said = [];

    /// <summary>
    /// Looked up anew at each use, so it turns null once the window is gone.
    /// </summary>
    private static NoticeController? Notice => Windows.GetOpenedWindowByPath<NoticeController>("Common/Notice");

    /// <summary>
    /// The answer comes before "closed"; the cross in the title gives no answer and just closes.
    /// </summary>
    [Theory]
    [InlineData("ButtonObject/RetryButton", "ok closed")]
    [InlineData("ButtonObject/MapButton", "cancel closed")]
    [InlineData("Title/close", "closed")]
    public void Each_button_gives_its_answer_once_however_often_it_is_tapped(string path, string answer)
    {
        Open(new NoticeUIData
        {
            DescString = "Really?",
            HasCancelButton = true,
            OKCallback = () => _said.Add("ok"),
            CancelCallback = () => _said.Add("cancel"),
        });
        Host.Run(20);
        // Kept in a variable because Notice may already be null by a later click.
        var button = Notice!.Object.Find("notice/" + path)!.Get<Button>()!;
        // The clicks are two frames apart, so the later ones reach a window that is already
        // leaving; they must add nothing to _said.
        for (var tap = 0; tap < 4; tap++)
        {
            button.Click();
            Host.Run(2);
        }

        Host.Run(20);
        Assert.Equal(answer, string.Join(' ', _said));
        Assert.Null(Notice);
    }

    [Fact]
    public void A_notice_that_the_answer_opens_stays()
    {
        Open(new NoticeUIData
        {
            DescString = "First",
            OKCallback = () => CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "Second", IsLockSystemBack = true }),
        });
        Play("""
            wait 20
            tap notice/ButtonObject/RetryButton
            wait 60
            """);
        // Both notices share one window path, so the closing of the first could take the second
        // with it.
        Assert.True(Notice is { IsOpen: true, IsLeaving: false });
        Assert.True(NoticeController.IsLockSystemBack);
        Play("""
            tap notice/ButtonObject/RetryButton
            wait 30
            """);
        Assert.Null(Notice);
        // The lock is static and outlives a notice, so it has to be released when the locked one
        // closes, or the back key would stay dead.
        Assert.False(NoticeController.IsLockSystemBack);
    }

    [Fact]
    public void A_notice_that_comes_again_closes_nothing_that_was_opened_over_it()
    {
        Open(new NoticeUIData { DescString = "First" });
        Windows.OpenCookingWindow("Common/Set", UIWindowType.PopupTip);
        Open(new NoticeUIData { DescString = "Second" });
        // The second notice goes on top of the stack, and Common/Set stays open though it was
        // opened above the first. Windows no longer open are left out of the comparison.
        Assert.Equal(["Common/Set", "Common/Notice"], Windows.Stack.Where(static window => window.IsOpen).Select(static window => window.WindowName));
    }

    /// <summary>What follows the window would come over the question.</summary>
    [Fact]
    public void Nobody_is_asked_whether_to_quit_while_a_window_is_leaving()
    {
        Open(new NoticeUIData { DescString = "First" });
        Play(EscapeTwice);
        Assert.Empty(Windows.Stack);
        // With the stack empty and nothing leaving, the same key does bring up the question.
        Play("""
            key escape
            wait 2
            """);
        Assert.IsType<NoticeController>(Assert.Single(Windows.Stack));
    }

    /// <summary>The window may still lead to another one, which counts on what lies below.</summary>
    [Fact]
    public void The_back_key_closes_nothing_below_a_window_that_is_leaving()
    {
        Windows.OpenCookingWindow("Common/Set", UIWindowType.PopupTip);
        Open(new NoticeUIData { DescString = "First" });
        Play(EscapeTwice);
        // The second press came while the notice was leaving; had it passed through, Common/Set
        // would be gone as well.
        Assert.Equal("Common/Set", Assert.Single(Windows.Stack).WindowName);
    }

    [Fact]
    public void An_answer_that_fails_does_not_leave_the_screen_blocked()
    {
        // The answer below throws on purpose, so the problem is announced to the test beforehand.
        // The notice has to close in spite of the exception.
        ExpectsProblems = true;
        Open(new NoticeUIData { OKCallback = () => throw new InvalidOperationException("no") });
        Play("""
            wait 20
            tap notice/ButtonObject/RetryButton
            wait 30
            """);
        Assert.Null(Notice);
    }

    /// <summary>
    /// With a close button the back key acts like that button and gives no answer. Without one, OK
    /// is the sole way out and is taken. A locked notice stays and says nothing.
    /// </summary>
    [Theory]
    [InlineData(true, false, "closed")]
    [InlineData(false, false, "ok closed")]
    [InlineData(false, true, "")]
    public void The_back_key_gives_the_only_answer_unless_it_is_locked(bool hasCloseButton, bool isLocked, string answer)
    {
        Open(new NoticeUIData { HasCloseButton = hasCloseButton, IsLockSystemBack = isLocked, OKCallback = () => _said.Add("ok") });
        Host.Run(60);
        // Back returns true even for a locked window: the key counts as used, though nothing
        // closes.
        Assert.True(Windows.Back());
        Host.Run(20);
        Assert.Equal(isLocked, Notice is not null);
        Assert.Equal(answer, string.Join(' ', _said));

        // The message box follows the same rule through CanBackClose. In the locked case the
        // notice is still open beneath it.
        UIMsgBoxController.Popup(new PopupInfo { CanBackClose = !isLocked });
        Assert.True(Windows.Back());
        Host.Step();
        Assert.Equal(isLocked, Windows.GetOpenedWindow<UIMsgBoxController>() is not null);
    }

    [Fact]
    public void The_back_key_takes_what_a_notice_hands_over()
    {
        var notice = Windows.OpenCookingWindow("Common/Notice4", UIWindowType.PopupTip) as Notice4Controller;
        notice!.SetData(icon: null, itemNum: 3, "Cupcakes", () => _said.Add("taken"));
        Play(EscapeTwice);
        // Escape is pressed twice, yet the things are handed over once.
        Assert.Equal(["taken"], _said);
        Assert.Empty(Windows.Stack);
    }

    [Fact]
    public void A_notice_without_motion_is_gone_in_the_frame_of_the_tap()
    {
        Open(new NoticeUIData { NoTweenClose = true });
        // No wait follows the tap, so any closing motion would leave the window to be found below.
        Play("""
            wait 20
            tap notice/Title/close
            """);
        Assert.Null(Notice);
    }

    private void Open(NoticeUIData data) => CommonUtils.OpenCommonConfirmWindow(data, () => _said.Add("closed"));
}
