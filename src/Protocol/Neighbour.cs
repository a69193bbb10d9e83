namespace Quillo.Protocol;

/// <summary>Somebody of the street, whom players know from the counter, as a friend and from the ranks.</summary>
/// <param name="Id">Like a player's, and never the number of one.</param>
/// <param name="Key">Names the figure and its pictures.</param>
/// <param name="Name">In English, as the game server and the social network have it.</param>
public sealed record Neighbour(ulong Id, string Key, string Name)
{
    private const ulong FirstId = 9_000_000_001;

    private static readonly (string Key, string Name)[] People =
    [
        ("nana", "Nana Dot"), ("dino", "Theo"), ("hero", "Captain Yawn"), ("opera", "Donna Fortissima"), ("queen", "Mrs. Nobody"),
        ("tourist", "Norbert"), ("beekeeper", "Mister Hum"), ("student", "Ada"), ("henwife", "Hattie"), ("magician", "The Great Pardo"),
        ("punk", "Zizi"), ("strongman", "Little Bruno"), ("diver", "Marina"), ("fisher", "Old Mott"), ("pirate", "Captain Cleo"),
        ("knight", "Sir Crispin"), ("twins", "Mister Grown-Up"), ("wizard", "Milo"), ("bride", "Rosalie"), ("explorer", "Professor Frost"),
    ];

    public static IReadOnlyList<Neighbour> All { get; } =
        [.. People.Select(static (one, index) => new Neighbour(FirstId + (ulong)index, one.Key, one.Name))];

    /// <summary>By which the social network knows them.</summary>
    public string SocialId => $"{Id}";

    /// <summary>Nobody is a neighbour of their own: whoever signs in by the name of one has all the others.</summary>
    /// <param name="name">Of the player, as the social network has it.</param>
    public bool Knows(string name) => Name != name;

    /// <summary>Null for everybody else.</summary>
    public static Neighbour? Find(string socialId) => All.FirstOrDefault(one => one.SocialId == socialId);
}
