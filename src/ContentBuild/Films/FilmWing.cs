namespace Quillo.ContentBuild.Films;

/// <summary>A wing that beats.</summary>
internal sealed record FilmWing(float X, float Y, float By, float Period);
