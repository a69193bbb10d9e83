using System.Collections.Concurrent;
using System.Text.RegularExpressions;
using Quillo.Engine.Text;
using Quillo.Game.Data.Languages;
using Quillo.Game.DevTools;
using Quillo.Game.States;

namespace Quillo.Game.Tests.UI.Windows;

/// <summary>
/// Opens every window on its template and presses its buttons. Whatever a window asks for and does not find is logged,
/// and a game that ends with such a line fails.
/// </summary>
public sealed partial class EveryWindowTests
{
    /// <summary>Games in which buttons are pressed side by side.</summary>
    private const int Games = 6;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_window_finds_what_it_asks_for(bool inLevel)
    {
        using var game = new WindowGame();
        if (inLevel)
            game.EnterLevel();
        foreach (var name in WindowSamples.Names.Where(name => WindowSamples.NeedsLevel(name) == inLevel))
        {
            game.Look(name, window =>
            {
                var labels = new List<Label>();
                window.Object.CollectInTree(labels, includeHidden: false);
                Assert.All(labels, label => Assert.False(IsKey(label.Text), $"{name} shows the key {label.Text}."));
            });
        }

        game.AssertAllSoundsAreThere();
    }

    [Fact]
    public void No_text_is_too_small_in_any_language()
    {
        var small = new ConcurrentBag<string>();
        Parallel.ForEach(LocalizationManager.SupportedLocale, language =>
        {
            using var game = new WindowGame();
            game.Speak(language);
            foreach (var name in WindowSamples.Names.OrderBy(WindowSamples.NeedsLevel))
            {
                if (WindowSamples.NeedsLevel(name) && !Main.Game.IsInTinyGame())
                    game.EnterLevel();
                game.Look(name, window =>
                {
                    foreach (var text in SmallText.In(name, window))
                        small.Add($"{language} {text}");
                });
            }
        });
        File.WriteAllLines("/tmp/q/data/pictures/small.txt", small.Order());
        Assert.Empty(small);
    }

    [Fact]
    public void Every_button_can_be_pressed() => Parallel.For(0, Games, static part =>
    {
        using var game = new WindowGame();
        foreach (var name in WindowGame.PressedNames.Where((_, index) => index % Games == part))
            game.PressButtons(name);
        game.AssertAllSoundsAreThere();
    });

    private static bool IsKey(string text) => Key().IsMatch(text);

    [GeneratedRegex(@"^(&key\.)?[A-Za-z]+(_[A-Za-z0-9]+)+$")]
    private static partial Regex Key();
}
