using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Templates;
using Color = Microsoft.Xna.Framework.Color;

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

    [Fact]
    public void A_kit_piece_chooses_by_a_value_and_fills_its_parent_when_told()
    {
        Assets["UI/Kit/Box.xml"] = """
            <Kit grade="l"><Image size="{grade:l=30 20|m=20 10|5}" pos="4 4"><Object if="{grade:m=yes|}" name="OnlyM"/></Image></Kit>
            """;
        Assets["UI/A.xml"] = """
            <Object size="100 50">
              <Box name="l"/><Box name="m" grade="m"/><Box name="s" grade="s" with="LayoutElement"/><Box name="all" anchor="stretch"/>
            </Object>
            """;

        var page = Stage.Templates.Make("UI/A")!;
        Assert.Equal(new Vector2(30, 20), page.Find("l")!.Transform.Size);
        Assert.Equal(new Vector2(20, 10), page.Find("m")!.Transform.Size);
        Assert.Equal(new Vector2(5, 5), page.Find("s")!.Transform.Size);
        Assert.Equal(new Vector2(100, 50), page.Find("all")!.Transform.Size);
        Assert.NotNull(page.Find("m/OnlyM"));
        Assert.Null(page.Find("l/OnlyM"));
        Assert.NotNull(page.Find("s")!.Get<Quillo.Engine.Layout.LayoutElement>());
    }

    [Theory]
    [InlineData("<Object>\n<Nonsense/>\n</Object>", "Bad.xml:2", "Nonsense")]
    [InlineData("<Object>\n<Image colour=\"#FFFFFF\"/>\n</Object>", "Bad.xml:2", "colour")]
    [InlineData("<Object>\n<Image\n color=\"red\"/>\n</Object>", "Bad.xml:2", "red")]
    [InlineData("<Object>\n<Image color=\"mossy\"/>\n</Object>", "Bad.xml:2", "'moss'")]
    [InlineData("<Object>\n<Image>\n</Object>", "Bad.xml:3", "Image")]
    [InlineData("<Object>\n<Image with=\"Label\"/>\n</Object>", "Bad.xml:2", "one picture")]
    [InlineData("<Object>\n<Loop/>\n</Object>", "Loop.xml:2 (used in UI/Bad.xml:2)", "itself")]
    public void A_mistake_is_reported_with_file_and_line(string text, string where, string what)
    {
        ExpectsProblems = true;
        ColorNames.Add("moss", Color.Green);
        Assets["UI/Kit/Loop.xml"] = "<Kit><Object>\n<Loop/></Object></Kit>";
        Assets["UI/Bad.xml"] = text;
        Assert.Null(Stage.Templates.Make("UI/Bad"));
        var entry = Assert.Single(Log);
        Assert.Contains(where, entry.Text);
        Assert.Contains(what, entry.Text);
        Assert.Empty(Stage.Scene.Roots);
    }

    [Fact]
    public void A_mistake_in_the_kit_names_its_user()
    {
        ExpectsProblems = true;
        Assets["UI/Kit/Box.xml"] = "<Kit width=''>\n<Image size='{width} 5'/></Kit>";
        Assets["UI/A.xml"] = "<Object>\n\n<Box width='wide'/></Object>";
        Assert.Null(Stage.Templates.Make("UI/A"));
        Assert.Contains(Log, entry => entry.Text.StartsWith("UI/Kit/Box.xml:2 (used in UI/A.xml:3)", StringComparison.Ordinal));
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
