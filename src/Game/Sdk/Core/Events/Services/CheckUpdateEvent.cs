using Quillo.Game.Sdk.Assets;

namespace Quillo.Game.Sdk.Core;

/// <summary>The game server has said whether this program is still good enough.</summary>
public sealed record CheckUpdateEvent(AppUpdateResult UpdateResult);
