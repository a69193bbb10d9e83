using Quillo.Game.Events;

namespace Quillo.Game.UI.Waiting;

/// <summary>Something that is loaded has come further.</summary>
/// <param name="name">What it is.</param>
/// <param name="progress">0 to 1.</param>
/// <param name="msg">What there is to say about it.</param>
public sealed class LoadingEvent(string name, float progress, string msg) : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "LOADING_PROGRESS";

    public string Name { get; } = name;

    public float Progress { get; } = progress;

    public string Msg { get; } = msg;
}
