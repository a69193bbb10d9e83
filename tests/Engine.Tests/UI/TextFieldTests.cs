/*
 * Feeds keys and pointer presses to TextField controls and checks what they make of them: text,
 * focus, hint, caret and events. The constructor shows a field with a limit of 8 and collects its
 * Changed values in _changes; the scrolling test shows a second field with lines. Type and Press
 * hand over a key and step the host once, so an assertion can follow directly.
 */
using System.Numerics;
using Quillo.Engine.UI;

namespace Quillo.Engine.Tests.UI;

public sealed class TextFieldTests : ControlTest
{
    private readonly TextField _field;
    private readonly List<string> _changes = [];

    public TextFieldTests()
    {
        _field = Show("""
            <Image name="Field" sprite="white" size="400 60" with="TextField" limit="8" label="Text" caret="Text/Caret" hint="Hint">
              <Label name="Hint" text="Name"/>
              <Label name="Text" plain="true" margin="10" align="left"><Object name="Caret"/></Label>
            </Image>
            """).Get<TextField>()!;
        _field.Changed += _changes.Add;
    }

    [Fact]
    public void Only_the_field_that_was_clicked_is_written_in()
    {
        Type("a");
        Assert.Equal(("", true), (_field.Text, _field.Hint!.ActiveSelf));

        Click(_field.Object);
        Type("ab");
        Assert.Equal(("ab", false), (_field.Text, _field.Hint.ActiveSelf));

        // The press beside the field takes its focus away, so the c goes nowhere. _changes holds a
        // single "ab" because both letters arrived in the same step.
        Press(new Vector2(5, 5));
        Release(new Vector2(5, 5));
        Type("c");
        Assert.Equal(("ab", false, false), (_field.Text, _field.HasFocus, _field.Caret!.ActiveSelf));
        Assert.Equal(["ab"], _changes);
    }

    [Theory]
    [InlineData("too long to fit", "too long")]
    [InlineData("a😀b\tc\rd", "abcd")]
    [InlineData("abc\b\bd", "ad")]
    [InlineData("&key.UI", "&key.UI")]
    [InlineData("<a>", "<a>")]
    public void What_does_not_belong_into_it_is_left_out(string typed, string text)
    {
        // Backspaces work in order: in "abc\b\bd" they take c and b, and d then follows a.
        _field.Focus();
        Type(typed);
        Assert.Equal((text, text), (_field.Text, _field.Label.Text));
        _field.Text = "";
        // Text set by code is held to the limit too; here only its length is checked.
        _field.Text = typed.Replace("\b", "");
        Assert.True(_field.Text.Length <= 8);
    }

    [Fact]
    public void The_next_letter_comes_where_the_caret_stands()
    {
        _field.Focus();
        // Step by step, with | as the caret: bd|, b|d, bc|d, |bcd, a|bcd once the x is taken back,
        // abcde|, abcd|e, and \x7F deletes the e behind the caret.
        Type("bd");
        var end = _field.Caret!.Transform.LocalPosition.X;
        Press("Left");
        Assert.True(_field.Caret.Transform.LocalPosition.X < end);
        Type("c");
        Press("Home");
        Type("ax\b");
        Press("End");
        Type("e");
        Press("Left");
        Type("\x7F");
        Assert.Equal("abcd", _field.Text);
    }

    [Fact]
    public void Enter_ends_a_line_or_begins_one()
    {
        var submitted = 0;
        _field.Submitted += () => submitted++;
        _field.Focus();
        Type("a\r");
        Assert.Equal(("a", 1), (_field.Text, submitted));
        _field.HasLines = true;
        Type("\rb");
        Assert.Equal(("a\nb", 1), (_field.Text, submitted));
        // A \r\n pair makes one line break, so two pairs add two and not four.
        Type("\r\n\r\nc");
        Assert.Equal("a\nb\n\nc", _field.Text);
    }

    [Fact]
    public void A_long_text_scrolls_to_where_it_is_written()
    {
        var field = Show("""
            <Image name="Letter" sprite="white" size="200 60" with="TextField ScrollView" hasLines="true" label="View/Text" caret="View/Text/Caret" content="View/Text" movement="Clamped">
              <ClipArea name="View" margin="5">
                <Label name="Text" plain="true" fontSize="20" align="top-left" wrap="true" anchor="wide-top"><Object name="Caret"/></Label>
              </ClipArea>
            </Image>
            """).Get<TextField>()!;
        field.Focus();
        Type("1\r2\r3\r4\r5\r");
        Assert.True(IsCaretSeen());
        Press("Up");
        Type("e");
        Press("Home");
        Assert.True(IsCaretSeen());
        Press("Down");
        Type("b");
        Assert.Equal("1\nb2\n3\n4\ne5\n", field.Text);

        bool IsCaretSeen() => field.Object.Find("View")!.Transform.Contains(field.Caret!.Transform.Position);
    }

    private void Type(string text)
    {
        Stage.Keys.Type(text);
        Host.Step();
    }

    private void Press(string key)
    {
        Stage.Keys.Press(key);
        Host.Step();
    }
}
