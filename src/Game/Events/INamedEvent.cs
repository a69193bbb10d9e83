namespace Quillo.Game.Events;

/// <summary>An event that has a class of its own, by which listeners name it.</summary>
public interface INamedEvent
{
    static abstract string EventType { get; }
}
