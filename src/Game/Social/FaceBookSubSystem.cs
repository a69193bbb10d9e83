using Quillo.Game.App.Root;

namespace Quillo.Game.Social;

/// <summary>The link to a social account; there is none yet.</summary>
public sealed class FaceBookSubSystem : GlobalSystem<FaceBookSubSystem>;
