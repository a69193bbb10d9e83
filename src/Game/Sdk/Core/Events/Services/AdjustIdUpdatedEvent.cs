namespace Quillo.Game.Sdk.Core.Events.Services;

/// <summary>The attribution service knows this installation under an id.</summary>
public sealed record AdjustIdUpdatedEvent;
