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

    /// <summary>The longest frame at home, and in a level from the first guest to the window that counts its stars. Behind curtains nobody sees a pause.</summary>
    public static double LongestFrame()
    {
        const int SecondsAtHome = 3;
        const int SecondsInLevel = 15;
        return CompareFrames(
            ToHome
            + string.Concat(Enumerable.Repeat(Watch("wait 60"), SecondsAtHome))
            + "level 1013\nuntil GameUI 1000\ngone UITransitionToCar\nrobot on\n"
            + string.Concat(Enumerable.Repeat(Watch("wait 60"), SecondsInLevel))
            + Watch("end won\nuntil LevelCompletedUI\nwait 60")
            + "quit\n");
    }

    /// <summary>The longest frame while each of the windows with the most pictures opens for the first time.</summary>
    public static double WindowFrame() => CompareFrames(
        ToHome
        + "reach 3011\n"
        + string.Concat(HeavyWindows.Select(static window => Watch($"open {window}\nwait 60") + "key escape\nwait 30\n"))
        + "quit\n");

    /// <summary>What the process takes after a level in each kitchen, at most, over what it takes after the first.</summary>
    public static double KitchenMemory()
    {
        var script = ToHome + "robot on\n"
            + string.Concat(Kitchens.Select(static kitchen => $"level {kitchen}011\nuntil GameUI 1000\nwait 600\nend won\nuntil LevelCompletedUI\nwait 120\npace\n"))
            + "quit\n";
        var figures = PlayedGame.Memory(script);
        return figures.Max() / figures[0];
    }

    /// <summary>Has the game tell two longest frames: the one before the commands, which does not count, and the one during them.</summary>
    private static string Watch(string commands) => $"pace\n{commands}\npace\n";

    /// <summary>The longest frame that a script watches, over that of a window that does nothing but show new pictures.</summary>
    private static double CompareFrames(string script)
    {
        // In turns, since both suffer from whatever else the machine does.
        var game = new List<List<double>>();
        var pictures = new List<List<double>>();
        for (var round = 0; round < Rounds; round++)
        {
            pictures.Add(PlayedGame.PictureFrames());
            game.Add([.. PlayedGame.LongestFrames(script).Where(static (_, pace) => pace % 2 == 1)]);
        }

        return FindLongest(game) / FindLongest(pictures);
    }

    /// <summary>Each round plays the same game, and other programs only ever make a frame longer: for each moment the best round counts.</summary>
    private static double FindLongest(List<List<double>> rounds) =>
        Enumerable.Range(0, rounds[0].Count).Max(moment => rounds.Min(round => round[moment]));
}
