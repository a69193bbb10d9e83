/*
 * Holds a sound and its second, which become a PlaySound mark.
 */
namespace Quillo.ContentBuild.Films;

internal sealed record FilmSound(float At, string Name);
