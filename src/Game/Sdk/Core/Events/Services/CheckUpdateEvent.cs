using Quillo.Game.Sdk.Assets.Versions;

namespace Quillo.Game.Sdk.Core.Events.Services;

/// <summary>The game server was asked whether this program is still good enough.</summary>
/// <param name="Type">How far the question has come.</param>
/// <param name="UpdateResult">The answer.</param>
/// <param name="Errno">Why there is none.</param>
public sealed record CheckUpdateEvent(CheckUpdateEventType Type, AppUpdateResult UpdateResult, string Errno = "");
