/*
 * Pairs an id with its kind, as GameplayInfoManager stores it per scene object.
 */
namespace Quillo.Game.Start.Subsystems;

public sealed record GameplayInfo(int Id, GameInfoType Type);
