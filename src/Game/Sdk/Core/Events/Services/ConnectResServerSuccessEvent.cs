namespace Quillo.Game.Sdk.Core.Events.Services;

/// <summary>The resource server has answered.</summary>
public sealed record ConnectResServerSuccessEvent;
