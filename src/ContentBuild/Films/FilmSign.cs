/*
 * Holds one text of the scene, which FilmTemplate turns into a Heading.
 */
namespace Quillo.ContentBuild.Films;

internal sealed record FilmSign(string Text, float X, float Y, float Width, float Size, string Color);
