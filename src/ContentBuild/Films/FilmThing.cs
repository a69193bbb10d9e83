namespace Quillo.ContentBuild.Films;

/// <summary>A picture that stands still.</summary>
internal sealed record FilmThing(string Sprite, float X = 0, float Y = 0, float Scale = 1, float Turn = 0, bool Mirror = false);
