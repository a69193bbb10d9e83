namespace Quillo.Game.Systems;

/// <summary>Stands for the place where unused things will be kept for their next use.</summary>
public sealed class RecycleSystem : GlobalSystem<RecycleSystem>;
