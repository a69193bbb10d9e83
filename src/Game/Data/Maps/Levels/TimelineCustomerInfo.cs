namespace Quillo.Game.Data.Maps.Levels;

/// <summary>A guest with an order.</summary>
public sealed class TimelineCustomerInfo
{
    /// <summary>Seconds after the guest before.</summary>
    public float Time { get; set; }

    /// <summary>The ids of the ordered foods.</summary>
    public IReadOnlyList<int> Foods { get; set; } = [];

    public TimelineCustomerInfo Clone() => (TimelineCustomerInfo)MemberwiseClone();
}
