namespace Quillo.Game.DevTools.Career;

/// <summary>How a day went; what the player owns is as it was in the evening.</summary>
internal sealed record CareerDay(int Number)
{
    public double Minutes { get; set; }

    /// <summary>The levels that were played, with the number of tries that each took on this day.</summary>
    public Dictionary<int, int> Tries { get; } = [];

    public int EnergyWaits { get; set; }

    public int LevelsPassed { get; set; }

    public int Coins { get; set; }

    public int Gems { get; set; }

    public int Stars { get; set; }

    public int Keys { get; set; }

    public int Places { get; set; }

    public int Rooms { get; set; }

    /// <summary>Chapters of the Food Street that have opened.</summary>
    public int Street { get; set; }

    public int Restaurants { get; set; }

    public int Upgrades { get; set; }

    public int Cards { get; set; }

    public int Pages { get; set; }

    /// <summary>Prizes of events that the player has taken since the first day.</summary>
    public int Prizes { get; set; }

    /// <summary>Sittings that have brought nothing new to look at or to cook with, and have finished nothing.</summary>
    public int DullSittings { get; set; }

    /// <summary>What each sitting has brought.</summary>
    public List<string> News { get; } = [];

    /// <summary>Windows that the player has met so far: a new one tells of something that was not there before.</summary>
    public int Windows { get; set; }

    /// <summary>What grows with everything new, and with everything finished.</summary>
    public IEnumerable<(string Name, int Count)> Things =>
    [
        ("places", Places), ("rooms", Rooms), ("restaurants", Restaurants), ("upgrades", Upgrades), ("cards", Cards), ("pages", Pages), ("prizes", Prizes), ("windows", Windows),
    ];
}
