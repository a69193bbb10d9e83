/*
 * Checks what a label shows: its fitted size, links, terms, numbers, fonts and place on the pixel
 * grid. The constructor builds a canvas before each test, and Make puts a label of a given size on
 * it. Text, ShownSize and PreferredSize can be read at once, but the mesh is built by
 * Stage.Drawing.Prepare, so QuadsOf and OffPixels call that before they look. Terms and resting
 * labels also need frames, which the tests run through Host.
 */
using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Layout;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.Text.Styles;
using Color = Microsoft.Xna.Framework.Color;

namespace Quillo.Engine.Tests.Text;

public sealed class LabelTests : StageTest
{
    private readonly SceneObject _canvas;

    public LabelTests()
    {
        _canvas = new SceneObject("canvas");
        _canvas.Add<CanvasRoot>();
        _canvas.Add<Canvas>();
    }

    /// <summary>
    /// A character is half as wide as the text size. The 13 letters of "Weiterspielen" take 195 of
    /// the 200 units at size 30, and 201.5 at 31. The 34 letters of the last word would still need
    /// 238 at 14, but Fit is the smallest size allowed.
    /// </summary>
    [Theory]
    [InlineData("Ja", 40)]
    [InlineData("Weiterspielen", 30)]
    [InlineData("Weiterspielen bitte", 21)]
    [InlineData("Donaudampfschifffahrtsgesellschaft", 14)]
    public void A_long_text_shrinks_into_its_button(string text, float size)
    {
        var label = Make(new Vector2(200, 60));
        label.FontSize = 40;
        label.Fit = 14;
        label.Text = text;

        Assert.Equal(size, label.ShownSize);
    }

    [Fact]
    public void A_link_is_found_under_its_letters()
    {
        var label = Make(new Vector2(600, 200));
        label.Align = Alignment.TopLeft;
        label.Text = "see\n<a href=\"https://quillo.example/help\">help</a> here";
        // Places count the letters that are shown, line break included and tags left out: "help"
        // is 4 to 7, and 8 is the space behind it.
        var (start, end) = (label.PlaceOf(4), label.PlaceOf(8));
        Assert.True(start.Y < label.PlaceOf(0).Y);
        Assert.Equal("https://quillo.example/help", label.LinkAt(start + Vector2.One));
        Assert.Equal("https://quillo.example/help", label.LinkAt(end - Vector2.One));
        Assert.Null(label.LinkAt(end + Vector2.One));
        Assert.Null(label.LinkAt(label.PlaceOf(1)));
        // A plain text has no tags, so the same spot holds no link any more.
        label.Plain = true;
        Assert.Null(label.LinkAt(start + Vector2.One));
    }

    [Fact]
    public void A_fitted_text_grows_back_and_wraps_before_it_shrinks()
    {
        var label = Make(new Vector2(200, 100));
        label.FontSize = 40;
        label.Fit = 10;
        label.Wrap = true;

        // At size 40 ten characters fit into a line, so this text takes two lines, while the next
        // one needs three and has to shrink.
        label.Text = "one two three";
        Assert.Equal(40, label.ShownSize);
        label.Text = "one two three four five";
        Assert.InRange(label.ShownSize, 20, 39);
        // The size is worked out from FontSize again and not from the last shrunken one, or it
        // would stay small.
        label.Text = "one";
        Assert.Equal(40, label.ShownSize);
    }

    /// <summary>
    /// Two letters at size 100 are 100 wide, and the pair AV moves 10 closer. A color tag between
    /// the two must not part them, and the width is that of the longest line.
    /// </summary>
    [Theory]
    [InlineData("AB", 100)]
    [InlineData("AV", 90)]
    [InlineData("A<color=#FF0000>V</color>\nA", 90)]
    public void Letters_that_fit_into_each_other_stand_closer(string text, float width)
    {
        var label = Make(default);
        label.FontSize = 100;
        label.Text = text;

        Assert.Equal(width, label.PreferredSize.X, 0.2f);
    }

    [Fact]
    public void A_column_gives_a_wrapped_text_the_height_that_it_needs()
    {
        var column = new SceneObject("column", _canvas);
        column.Add<Column>();
        var label = new SceneObject("text", column).Add<Label>();
        // The height starts at zero, so what the column measures comes from the text. Ten
        // characters fit into a line, which makes two lines of 20 * 1.5 = 30 each.
        label.Transform.Size = new Vector2(100, 0);
        label.FontSize = 20;
        label.LineStep = 1.5f;
        label.Wrap = true;
        label.Text = "one two three";
        Host.Step();
        Assert.Equal(60, column.Transform.Size.Y, 3);

        label.Text = "one";
        Host.Step();
        Assert.Equal(30, column.Transform.Size.Y, 3);
    }

    [Fact]
    public void A_term_wins_over_earlier_texts_at_the_first_frame_only()
    {
        Stage.Texts = new Texts();
        var label = Make(default);
        // The term is looked up at the first frame, so until then the label draws nothing, and a
        // text set in between is overwritten.
        label.Text = "&key.UI_ok";
        label.Text = "from code";
        Assert.Equal(0, QuadsOf(label));

        Host.Step();
        Assert.Equal("Okay", label.Text);
        Assert.Equal(4, QuadsOf(label));

        label.Text = "later";
        Host.Step();
        Assert.Equal("later", label.Text);

        // After the first frame a term is looked up at once, and a key without a text shows
        // itself, less its prefix.
        label.Text = "&key.UI_unknown";
        Assert.Equal("UI_unknown", label.Text);
    }

    [Fact]
    public void A_label_that_shows_again_speaks_the_new_language()
    {
        var texts = new Texts();
        Stage.Texts = texts;
        var label = Make(default);
        label.Text = "&key.UI_ok";
        Host.Step();
        // Builds the mesh in the old language, so that there is something to replace.
        QuadsOf(label);

        // Text and language change while the label is hidden, so it has to look its term up again
        // when it is shown, without waiting for a frame.
        label.Object.SetActive(false);
        texts.Okay = "Gut";
        Stage.Fonts.Language = "de";
        label.Object.SetActive(true);

        Assert.Equal("Gut", label.Text);
    }

    [Theory]
    [InlineData(0, "0")]
    [InlineData(12450, "12,450")]
    [InlineData(-1234567, "-1,234,567")]
    [InlineData(long.MinValue, "-9,223,372,036,854,775,808")]
    public void Numbers_have_commas_between_their_thousands(long number, string text)
    {
        var label = Make(default);
        label.SetNumber(number);

        Assert.Equal(text, label.Text);
    }

    [Fact]
    public void A_rolling_number_costs_no_memory()
    {
        var label = Make(default);
        label.Style = new TextStyle { Weight = 700, Size = 48, Color = Color.Yellow, LowerColor = Color.Orange, Outline = Color.Brown };
        // Lives outside the measured action, so every run goes on to new numbers instead of
        // repeating shown ones.
        var number = 10000;
        Host.Step();

        Assert.Equal(0, Allocations.OfEach(() =>
        {
            for (var i = 0; i < 100; i++)
            {
                label.SetNumber(number += 137);
                Stage.Drawing.Prepare();
            }
        }));
    }

    [Fact]
    public void Letters_stand_on_whole_pixels_once_their_label_rests()
    {
        var label = Make(default);
        label.Text = "T";
        label.Transform.AnchoredPosition = new Vector2(10.3f, 20.6f);
        Host.Step();
        Assert.Equal(0, OffPixels(label), 0.01f);

        // A label on the move keeps the mesh it has, so it glides by fractions of a pixel instead
        // of jumping from one to the next.
        label.Transform.AnchoredPosition += new Vector2(0.37f, 0.37f);
        Host.Step();
        Assert.Equal(0.37f, OffPixels(label), 0.01f);

        Stage.Drawing.Prepare();
        // After some frames without movement the letters are set onto whole pixels again.
        Host.Run(5);
        Assert.Equal(0, OffPixels(label), 0.01f);
    }

    [Fact]
    public void Glyphs_come_from_the_font_of_the_language_and_a_missing_one_is_said_once()
    {
        ExpectsProblems = true;
        // Both fonts have the first character, so the language decides between them. The second is
        // in the Japanese one alone, which has to help out in Chinese too.
        Assets.Add("Fonts/Chinese-700.ttf", TestFont.Make("骨"));
        Assets.Add("Fonts/Japanese-700.ttf", TestFont.Make("骨あ"));
        // These three bytes are no font. That must be logged and leave its characters missing, not
        // stop the search.
        Assets.Add("Fonts/Korean-400.ttf", [1, 2, 3]);
        string? Family(char character) => Stage.Fonts.Chain(600).Find(character).Face?.Family;

        Stage.Fonts.Language = "jp";
        Assert.Equal("Japanese", Family('骨'));
        Assert.Equal("Fredoka", Family('1'));
        Stage.Fonts.Language = "zht";
        Assert.Equal("Chinese", Family('骨'));
        Assert.Equal("Japanese", Family('あ'));

        Assert.Null(Family('한'));
        // Asks a second time through the chain of another weight, which must not log the same
        // glyph again.
        Assert.Null(Stage.Fonts.Chain(700).Find('한').Face);
        Assert.Equal(["The font 'Korean-400' can't be read.", "Missing glyph '한 (U+D55C)'."], Log.Select(entry => entry.Text));
    }

    /// <summary>
    /// A size of default is zero, which suits the tests that neither fit nor wrap.
    /// </summary>
    private Label Make(Vector2 size)
    {
        var label = new SceneObject("text", _canvas).Add<Label>();
        label.Transform.Size = size;
        return label;
    }

    private int QuadsOf(Label label)
    {
        Stage.Drawing.Prepare();
        return label.Mesh.QuadCount;
    }

    /// <summary>How far the label's first corner is from the next whole pixel below it.</summary>
    private float OffPixels(Label label)
    {
        Stage.Drawing.Prepare();
        var corner = Stage.UiCamera.ToScreen(label.Transform.ToWorld(label.Mesh.Vertices[2].Place)).Y;
        // The 0.01 absorbs rounding: a corner at 99.995 counts as lying on 100 and gives 0.005,
        // where a bare floor would give 0.995.
        return MathF.Abs(corner - MathF.Floor(corner + 0.01f));
    }

    private sealed class Texts : ITextSource
    {
        /// <summary>
        /// Can be set, so that a test can change the language's words under a living label.
        /// </summary>
        public string Okay { get; set; } = "Okay";

        public string? Find(string key) => key == "UI_ok" ? Okay : null;
    }
}
