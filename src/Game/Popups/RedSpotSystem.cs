using Quillo.Game.Systems;

namespace Quillo.Game.Popups;

/// <summary>The badges that call for attention; none are lit yet.</summary>
public sealed class RedSpotSystem : GlobalSystem<RedSpotSystem>;
