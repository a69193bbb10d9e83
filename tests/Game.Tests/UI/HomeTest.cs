using Quillo.Engine.Objects;
using Quillo.Game.States;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Tests.UI;

/// <summary>The whole game, at home, where all windows can be opened.</summary>
public abstract class HomeTest : WholeGameTest
{
    protected HomeTest()
    {
        Play("""
            until Login/PlayButton
            tap Login/PlayButton
            until UIDecorationMain/PlayButton
            """);
        Assert.True(Main.Game.IsInHome());
        TakeDailyGift();
    }

    protected static UIManager Windows => Manager<UIManager>.Instance;

    /// <summary>The commands that win a level and leave its window.</summary>
    protected static string WonLevel(int level, string way = "MiddleBG/close") => $"""
        level {level}
        until GameUI
        wait 100
        end won
        until LevelCompletedUI
        wait 200
        tap {way}
        """;

    /// <summary>All that is in the windows' part of the scene.</summary>
    protected int CountObjects() => Count(Windows.Root.Object);

    private static int Count(SceneObject top) => 1 + top.Children.Sum(Count);
}
