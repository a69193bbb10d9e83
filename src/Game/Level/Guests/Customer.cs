namespace Quillo.Game.Level.Guests;

/// <summary>A guest: comes in, orders, waits, is served and leaves.</summary>
public sealed class Customer
{
    public OrderFrameController OrderController { get; set; } = null!;

    /// <summary>A dish has arrived for a place of the order.</summary>
    public void ProvideFood(int foodId, int foodIndex)
    {
    }
}
