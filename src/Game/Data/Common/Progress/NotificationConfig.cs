namespace Quillo.Game.Data.Common.Progress;

/// <summary>A reminder sent while the game is closed.</summary>
public sealed class NotificationConfig
{
    public int Id { get; set; }
    [OneOf("energy", "fsenergy", "back")] public string Type { get; set; } = "";

    /// <summary>A text key.</summary>
    [Text] public string Text { get; set; } = "";

    public int TimeInDay { get; set; }

    /// <summary>Seconds until the reminder.</summary>
    public int TimeInSecond { get; set; }
}
