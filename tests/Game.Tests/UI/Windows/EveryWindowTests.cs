using System.Text.RegularExpressions;
using Quillo.Engine.Diagnostics;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.DevTools;
using Quillo.Game.UI.Windows;
using Quillo.Services;

namespace Quillo.Game.Tests.UI.Windows;

/// <summary>
/// Opens every window on its template and presses its buttons. Whatever a window asks for and does not find is logged,
/// and a test that ends with such a line fails.
/// </summary>
public sealed partial class EveryWindowTests : HomeTest
{
    /// <summary>They stay open, and their buttons lead elsewhere.</summary>
    private static readonly string[] Places = ["Common/GameUI", "Common/Login", "GameLevelSelectionMain", "UIDecorationMain"];

    /// <summary>A button of it leaves for a level.</summary>
    private const string LevelWindow = "Common/LevelProperty";

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_window_finds_what_it_asks_for(bool inLevel)
    {
        foreach (var name in Names(inLevel))
        {
            var window = Open(name);
            Host.Run(90);
            if (window.IsDestroyed)
                continue;
            var labels = new List<Label>();
            window.Object.CollectInTree(labels, includeHidden: false);
            Assert.All(labels, label => Assert.False(IsKey(label.Text), $"{name} shows the key {label.Text}."));
            Close(name);
        }

        AssertAllSoundsAreThere();
    }

    [Fact]
    public void Every_button_can_be_pressed()
    {
        foreach (var name in Names(inLevel: false).Except([.. Places, LevelWindow]))
        {
            for (var index = 0; index < ButtonsOf(Open(name)).Count; index++)
            {
                Host.Run(30);
                if (ButtonsOf(Open(name)).ElementAtOrDefault(index) is { } button)
                    button.Click();
                Host.Run(180);
                Close(name);
            }

            Close(name);
        }

        AssertAllSoundsAreThere();
    }

    /// <summary>They bring windows of their own.</summary>
    protected override void AddServices() => LocalServices.AddTo(Stage, DataFolder);

    private IEnumerable<string> Names(bool inLevel)
    {
        if (inLevel)
        {
            Play("""
                level 1031
                until GameUI
                gone UITransitionToCar
                """);
        }

        return WindowSamples.Names.Where(name => WindowSamples.NeedsLevel(name) == inLevel);
    }

    private static UIWindow Open(string name)
    {
        Manager<WindowSamples>.Instance.Open(name);
        return Windows.GetOpenedWindowByPath<UIWindow>(name) ?? throw new InvalidOperationException($"'{name}' did not open.");
    }

    private static List<Button> ButtonsOf(UIWindow window)
    {
        var buttons = new List<Button>();
        window.Object.CollectInTree(buttons, includeHidden: false);
        return buttons;
    }

    private static bool IsKey(string text) => Key().IsMatch(text);

    private void Close(string name)
    {
        if (!Places.Contains(name))
            Windows.CloseWindow(name, destroy: true);
        Host.Run(2);
    }

    private void AssertAllSoundsAreThere() =>
        Assert.DoesNotContain(Log, entry => entry.Level == LogLevel.Warning && entry.Text.Contains("no sound", StringComparison.Ordinal));

    [GeneratedRegex(@"^(&key\.)?[A-Za-z]+(_[A-Za-z0-9]+)+$")]
    private static partial Regex Key();
}
