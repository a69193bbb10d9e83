using Quillo.Game.App.Root;

namespace Quillo.Game.World;

/// <summary>The player's own data in the world; it holds none yet.</summary>
public sealed class UserData : GlobalSystem<UserData>;
