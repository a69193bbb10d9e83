namespace Quillo.Game.Sdk.Core;

/// <summary>The resource server has not answered.</summary>
public sealed record ConnectResServerFailEvent(string Error);
