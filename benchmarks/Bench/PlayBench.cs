namespace Quillo.Bench;

/// <summary>Whether the game ever stumbles while somebody plays.</summary>
internal static class PlayBench
{
    private const int Rounds = 5;

    private const string ToHome = """
        until Login/PlayButton 100000
        tap Login/PlayButton
        until UIDecorationMain/PlayButton 100000
        wait 2

        """;

    private static readonly int[] Kitchens = [1, 2, 3, 4, 5, 6, 201, 202, 203];

    private static readonly string[] HeavyWindows =
    [
        "Gallery/GalleryUI", "GalleryPuzzle/GalleryPuzzleUI", "CookingFund/CookingFundMainUI", "Common/StoreUI", "Common/AchievementsUI",
        "ThanksGiving/ThanksGivingMainUI", "NoDieChallenge/NoDieChallengeMainUI", "EndlessMode/EndlessMainUI",
        "ComboMaster/ComboMasterNotice", "CookingMasterCup/CookingMasterCupNotice",
    ];

    /// <summary>At home, and in a level from the first guest to the window that counts its stars. Behind curtains nobody sees a pause.</summary>
    private const string Script = ToHome + """
        pace
        wait 180
        pace
        level 1013
        until GameUI 1000
        gone UITransitionToCar
        robot on
        pace
        wait 900
        end won
        until LevelCompletedUI
        wait 60
        pace
        quit
        """;

    /// <summary>In milliseconds. Other programs only ever make a frame longer, so that the best round counts.</summary>
    public static double LongestFrame()
    {
        var rounds = Enumerable.Range(0, Rounds).Select(static _ => PlayedGame.LongestFrames(Script)).ToList();
        return Math.Max(rounds.Min(static round => round[1]), rounds.Min(static round => round[3]));
    }

    /// <summary>
    /// In milliseconds, while each of the windows with the most pictures opens for the first time.
    /// </summary>
    public static double WindowFrame()
    {
        const int LongestMotion = 60;
        var script = ToHome + "reach 3011\n"
            + string.Concat(HeavyWindows.Select(static window => $"pace\nopen {window}\nwait {LongestMotion}\npace\nkey escape\nwait 30\n"))
            + "quit\n";
        var rounds = Enumerable.Range(0, Rounds).Select(_ => PlayedGame.LongestFrames(script)).ToList();
        return Enumerable.Range(0, HeavyWindows.Length).Max(window => rounds.Min(round => round[(2 * window) + 1]));
    }

    /// <summary>What the process takes after a level in each kitchen, at most, over what it takes after the first.</summary>
    public static double KitchenMemory()
    {
        var script = ToHome + "robot on\n"
            + string.Concat(Kitchens.Select(static kitchen => $"level {kitchen}011\nuntil GameUI 1000\nwait 600\nend won\nuntil LevelCompletedUI\nwait 120\npace\n"))
            + "quit\n";
        var figures = PlayedGame.Memory(script);
        return figures.Max() / figures[0];
    }
}
