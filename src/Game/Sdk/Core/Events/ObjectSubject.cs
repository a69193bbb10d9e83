using Quillo.Engine.Objects;

namespace Quillo.Game.Sdk.Core.Events;

/// <summary>Events of one object of the scene, for those who know it. They end with it.</summary>
public sealed class ObjectSubject : Behaviour
{
    private readonly EventManager _container = new();

    public void Subscribe<T>(Action<T> handler) => _container.Subscribe(handler);

    public void Unsubscribe<T>(Action<T> handler) => _container.Unsubscribe(handler);

    public void Notification<T>(T raised) => _container.Trigger(raised);
}
