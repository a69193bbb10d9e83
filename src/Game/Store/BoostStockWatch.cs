using Quillo.Engine.Objects;
using Quillo.Game.Events;

namespace Quillo.Game.Store;

/// <summary>Tells windows that show the player's boosts when some may have come from the store, for gems or in a bag.</summary>
public sealed class BoostStockWatch : Behaviour
{
    private static readonly string[] Events = [StoreUIModel.BoostsBought, StoreUIModel.PurchaseEnded];

    public event Action? Changed;

    protected override void OnCreated() => Array.ForEach(Events, type => Manager<EventDispatcher>.Instance.AddEventListener(type, OnRaised));

    protected override void OnDestroyed() => Array.ForEach(Events, type => Manager<EventDispatcher>.Instance.RemoveEventListener(type, OnRaised));

    private void OnRaised(BaseEvent raised) => Changed?.Invoke();
}
