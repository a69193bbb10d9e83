using Quillo.Game.App.Root;

namespace Quillo.Game.App.Subsystems;

/// <summary>Makes the player's account ready; there is no server to log in to yet.</summary>
public sealed class AccountSubSystem : SubSystem, IInitable;
