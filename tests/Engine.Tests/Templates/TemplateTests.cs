using System.Numerics;
using Quillo.Engine.Drawing;

namespace Quillo.Engine.Tests.Templates;

public sealed class TemplateTests : StageTest
{
    [Fact]
    public void A_kit_piece_takes_values_content_and_places()
    {
        Assets["UI/Kit/Badge.xml"] = """
            <Kit label="none" icon="">
              <Image size="10 10" color="#FF0000">
                <Object name="{label}"/>
                <Object name="Icon" if="{icon}"/>
                <Object name="Body"><Slot/></Object>
              </Image>
            </Kit>
            """;
        Assets["UI/Cooking/Window.xml"] = """
            <Object anchor="stretch">
              <Badge name="first" label="one" pos="5 6" color="#00FF00"><Object name="inside"/></Badge>
              <Badge icon="x"/>
            </Object>
            """;

        var window = Stage.Templates.Make("UI/Cooking/Window")!;
        Assert.Equal("Window(Clone)", window.Name);
        var first = window.Find("first")!;
        Assert.NotNull(first.Find("one"));
        Assert.Null(first.Find("Icon"));
        Assert.NotNull(first.Find("Body/inside"));
        Assert.Equal(new Vector2(5, 6), first.Transform.AnchoredPosition);
        Assert.Equal(255, first.Get<Image>()!.Color.G);
        Assert.NotNull(window.Find("Badge/Icon"));

        var copy = first.Clone();
        Assert.Equal("first(Clone)", copy.Name);
        Assert.NotNull(copy.Find("Body/inside"));
    }

    [Theory]
    [InlineData("<Object>\n<Nonsense/>\n</Object>", "Bad.xml:2", "Nonsense")]
    [InlineData("<Object>\n<Image colour=\"#FFFFFF\"/>\n</Object>", "Bad.xml:2", "colour")]
    [InlineData("<Object>\n<Image\n color=\"red\"/>\n</Object>", "Bad.xml:2", "red")]
    [InlineData("<Object>\n<Image>\n</Object>", "Bad.xml:3", "Image")]
    public void A_mistake_is_reported_with_file_and_line(string text, string where, string what)
    {
        ExpectsProblems = true;
        Assets["UI/Bad.xml"] = text;
        Assert.Null(Stage.Templates.Make("UI/Bad"));
        Assert.Contains(Log, entry => entry.Text.Contains(where) && entry.Text.Contains(what));
    }

    [Fact]
    public void A_missing_sprite_is_said_once_and_shows_the_placeholder()
    {
        ExpectsProblems = true;
        Assets["UI/A.xml"] = "<Image sprite=\"Common/gone\"/>";
        var image = Stage.Templates.Make("UI/A")!.Get<Image>()!;
        Stage.Templates.Make("UI/A");
        Assert.Same(Stage.Assets.Placeholder, image.Sprite);
        Assert.Single(Log, entry => entry.Text.Contains("Common/gone") && entry.Text.Contains("A.xml:1"));
    }
}
