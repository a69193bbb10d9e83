namespace Quillo.Game.Data.Difficulty;

/// <summary>How long after installation players of a country may be put into a group.</summary>
public sealed class DLDay
{
    public int Id { get; set; }
    public string Code { get; set; } = "";
    public float GroupDefinitionDay { get; set; }
}
