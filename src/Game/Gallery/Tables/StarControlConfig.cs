namespace Quillo.Game.Gallery.Tables;

/// <summary>How often cards of a star level are drawn.</summary>
public sealed class StarControlConfig
{
    /// <summary>1 to 5 stars.</summary>
    public int Id { get; set; }

    /// <summary>Weight in the draw.</summary>
    public int StarProbability { get; set; }
}
