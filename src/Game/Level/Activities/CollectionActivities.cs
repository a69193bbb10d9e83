namespace Quillo.Game.Level.Activities;

/// <summary>The events that gather things from guests. Each adds itself; the first that is open sends its figure.</summary>
public sealed class CollectionActivities : List<ICollectionActivity>;
