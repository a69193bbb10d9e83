namespace Quillo.Game.Home.Buttons;

/// <summary>A button that leads from the home to a feature.</summary>
/// <param name="Name">What its object is called.</param>
/// <param name="Place">Where it stands.</param>
/// <param name="Picture">Its sprite.</param>
/// <param name="Open">The player has tapped it.</param>
public sealed record LobbyButton(string Name, LobbyPlace Place, string Picture, Action Open)
{
    /// <summary>What takes the place of its picture when it is put up; null for nothing.</summary>
    public Func<string?> PictureNow { get; init; } = static () => null;

    /// <summary>The word on it. A time takes its place, and so does "Take it".</summary>
    public string Text { get; init; } = "";

    /// <summary>A way's color.</summary>
    public string Color { get; init; } = "teal";

    /// <summary>Whether the player has come far enough, and there is anything behind it.</summary>
    public Func<bool> IsShown { get; init; } = static () => true;

    /// <summary>A word that changes, such as how full something is; it takes the place of the others unless it is null.</summary>
    public Func<string?> Progress { get; init; } = static () => null;

    /// <summary>What the last level has brought for it, told once: the button shows it to the player.</summary>
    public Func<int> TakeGain { get; init; } = static () => 0;

    /// <summary>How much of something there is, and how much of it fits; it takes the place of the word.</summary>
    public Func<(int Has, int Of)>? Fill { get; init; }

    /// <summary>How much the player has of what comes from there, and how much fits: a small sign, as long as nothing can be taken.</summary>
    public Func<(int Has, int Of)>? Stock { get; init; }

    /// <summary>How many things wait there.</summary>
    public Func<int> Waiting { get; init; } = static () => 0;

    /// <summary>Whether something can be taken now.</summary>
    public Func<bool> CanTake { get; init; } = static () => false;

    /// <summary>Whether it pays twice now.</summary>
    public Func<bool> IsDouble { get; init; } = static () => false;

    /// <summary>A small picture that rides on it; null for none.</summary>
    public Func<string?> Rider { get; init; } = static () => null;

    /// <summary>How many percent less something costs there; 0 for none.</summary>
    public Func<int> Discount { get; init; } = static () => 0;

    /// <summary>Runs whenever it is put up.</summary>
    public Action Made { get; init; } = static () => { };

    /// <summary>In which home it stands. What lies in the menu is there in both.</summary>
    public LobbyHomes Homes { get; init; } = Place >= LobbyPlace.Top ? LobbyHomes.Both : LobbyHomes.Own;

    /// <summary>Until it ends, or until there is something again; below 0 for neither.</summary>
    public Func<long>? SecondsLeft { get; init; }

    /// <summary>What comes again under another name is as new to the player as the first time.</summary>
    public Func<string> Round { get; init; } = static () => "";

    /// <summary>By what the save remembers that the player has heard of it: whoever taps it needs no telling for a while. Null for nothing.</summary>
    public Func<string?> Subject { get; init; } = static () => null;

    /// <summary>How the names of its windows begin: whoever has seen one knows what the button leads to.</summary>
    public string Window { get; init; } = "";

    /// <summary>Columns have little room: what does not fit there folds up.</summary>
    public bool IsInColumn => Place <= LobbyPlace.Offer;
}
