namespace Quillo.Game.Sdk.Core;

/// <summary>The resource server has answered.</summary>
public sealed record ConnectResServerSuccessEvent;
