namespace Quillo.Game.Home.Stories;

/// <summary>How a line of a story is shown besides its words.</summary>
internal enum StoryBackground
{
    None = 0,
    Phone = 1,
    Black = 2,
    Letter = 3,
}
