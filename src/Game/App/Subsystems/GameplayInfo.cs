/*
 * Pairs an id with its kind; two with equal values compare equal.
 */
namespace Quillo.Game.App.Subsystems;

public sealed record GameplayInfo(int Id, GameInfoType Type);
