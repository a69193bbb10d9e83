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

    /// <summary>No text shows its key, and none is too small to be read, however long the words of a language are.</summary>
    [Fact]
    public void Every_window_finds_what_it_asks_for_in_every_language() => Parallel.ForEach(LocalizationManager.SupportedLocale, static language =>
    {
        using var game = new WindowGame();
        game.Speak(language);
        game.ComeFar();
        var small = new List<SmallText>();
        WindowGame.ForEach(WindowSamples.Names.OrderBy(WindowSamples.NeedsLevel), name =>
        {
            if (WindowSamples.NeedsLevel(name) && !Main.Game.IsInTinyGame())
                game.EnterLevel();
            game.Look(name, window =>
            {
                var labels = new List<Label>();
                window.Object.CollectInTree(labels, includeHidden: false);
                Assert.All(labels, label => Assert.False(IsKey(label.Text), $"{name} shows the key {label.Text}."));
                small.AddRange(SmallText.In(name, window));
            });
        });

        Assert.True(small.Count == 0, $"Too small in {language}:\n{string.Join('\n', small)}");
        game.AssertAllSoundsAreThere();
    });

    [Fact]
    public void Every_button_can_be_pressed() => Parallel.For(0, Games, static part =>
    {
        using var game = new WindowGame();
        WindowGame.ForEach(WindowGame.PressedNames.Where((_, index) => index % Games == part), game.PressButtons);
        game.AssertAllSoundsAreThere();
    });

    private static bool IsKey(string text) => Key().IsMatch(text);

    [GeneratedRegex(@"^(&key\.)?[A-Za-z]+(_[A-Za-z0-9]+)+$")]
    private static partial Regex Key();
}
