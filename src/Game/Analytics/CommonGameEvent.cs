/*
 * Holds an event with its full parameters, as BIManager queues it.
 */
namespace Quillo.Game.Analytics;

public sealed record CommonGameEvent(CommonGameEventType Type, IReadOnlyList<string> Parameters);
