using Quillo.Game.Data.Common.Progress;

namespace Quillo.Game.Level.Activities;

/// <summary>The events that have levels of their own, by their kind. Each adds itself.</summary>
public sealed class ActivityLevels : Dictionary<EActivityType, IActivityLevels>;
