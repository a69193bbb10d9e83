/*
 * Names another sprite for an actor and the second it belongs to.
 */
namespace Quillo.ContentBuild.Films;

internal sealed record FilmSwap(float At, string Sprite);
