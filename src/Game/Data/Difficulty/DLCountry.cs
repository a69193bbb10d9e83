namespace Quillo.Game.Data.Difficulty;

/// <summary>A country whose players are never put into a group.</summary>
public sealed class DLCountry
{
    public int Id { get; set; }
    public string Code { get; set; } = "";
}
