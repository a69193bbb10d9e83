namespace Quillo.Game.Activities;

/// <summary>The events that have something to say when a level ends, in the order in which they do. Each adds itself.</summary>
public sealed class LevelWindowActivities : List<ILevelWindowActivity>;
