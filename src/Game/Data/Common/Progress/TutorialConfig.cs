namespace Quillo.Game.Data.Common.Progress;

/// <summary>A tip of the world map's guide.</summary>
public sealed class TutorialConfig
{
    public int Id { get; set; }

    /// <summary>A text key.</summary>
    [Text] public string Tips { get; set; } = "";

    public IReadOnlyList<int> Pos { get; set; } = [];
}
