namespace Quillo.Game.Sdk.Core.Events.Services;

/// <summary>The resource server has not answered.</summary>
public sealed record ConnectResServerFailEvent(string Error);
