using Quillo.Engine.Diagnostics;
using Quillo.Engine.UI;
using Quillo.Game.DevTools;
using Quillo.Game.UI.Windows;
using Quillo.Services;

namespace Quillo.Game.Tests.UI.Windows;

/// <summary>A game in which any window can be opened and each of its buttons pressed.</summary>
internal sealed class WindowGame : HomeTest
{
    /// <summary>They stay open, and their buttons lead elsewhere.</summary>
    private static readonly string[] Places = ["Common/GameUI", "Common/Login", "GameLevelSelectionMain", "UIDecorationMain"];

    /// <summary>A button of it leaves for a level.</summary>
    private const string LevelWindow = "Common/LevelProperty";

    /// <summary>The windows whose buttons can be pressed at home.</summary>
    public static IReadOnlyList<string> PressedNames { get; } = [.. WindowSamples.Names.Where(static name => !WindowSamples.NeedsLevel(name)).Except([.. Places, LevelWindow])];

    public void EnterLevel() => Play("""
        level 1031
        until GameUI
        gone UITransitionToCar
        """);

    /// <summary>The player is far, owns more than counters like, and has a home full of discs.</summary>
    public void ComeFar() => Play("""
        reach 1121
        set 1 120
        set 2 120
        set 1001 1234567
        set 1002 123456
        lobby
        """);

    public void Speak(string language) => Play($"language {language}");

    /// <summary>Opens a window, and looks what it is like once it has come in.</summary>
    public void Look(string name, Action<UIWindow> look)
    {
        var window = Open(name);
        Host.Run(90);
        if (window.IsDestroyed)
            return;
        look(window);
        Close(name);
    }

    /// <summary>Goes through all windows, also when some are broken, and names those.</summary>
    public static void ForEach(IEnumerable<string> names, Action<string> look)
    {
        var broken = new List<string>();
        foreach (var name in names)
        {
            try
            {
                look(name);
            }
            catch (Exception exception)
            {
                broken.Add($"{name}: {exception}");
            }
        }

        Assert.True(broken.Count == 0, string.Join('\n', broken));
    }

    public void PressButtons(string name)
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

    public void AssertAllSoundsAreThere() =>
        Assert.DoesNotContain(Log, entry => entry.Level == LogLevel.Warning && entry.Text.Contains("no sound", StringComparison.Ordinal));

    /// <summary>They bring windows of their own.</summary>
    protected override void AddServices() => LocalServices.AddTo(Stage, DataFolder);

    private static UIWindow Open(string name)
    {
        try
        {
            Manager<WindowSamples>.Instance.Open(name);
        }
        catch (Exception exception)
        {
            throw new InvalidOperationException($"'{name}' can't be opened. If it shows what it is given, it needs a line in {nameof(WindowSamples)}.", exception);
        }

        return Windows.GetOpenedWindowByPath<UIWindow>(name) ?? throw new InvalidOperationException($"'{name}' did not open.");
    }

    private static List<Button> ButtonsOf(UIWindow window)
    {
        var buttons = new List<Button>();
        window.Object.CollectInTree(buttons, includeHidden: false);
        return buttons;
    }

    private void Close(string name)
    {
        if (!Places.Contains(name))
            Windows.CloseWindow(name, destroy: true);
        Host.Run(2);
    }
}
