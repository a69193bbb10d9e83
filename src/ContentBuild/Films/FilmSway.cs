namespace Quillo.ContentBuild.Films;

/// <param name="From">When it begins.</param>
/// <param name="To">When it ends.</param>
/// <param name="What">
/// "x", "y", "turn", "sx" or "sy"; "spin" turns the actor about its upright axis, "mirror" lets it look where it goes.
/// </param>
/// <param name="Period">How long once to and fro takes.</param>
/// <param name="By">How far to each side. Below 0, "y" hops upwards instead.</param>
internal sealed record FilmSway(float From, float To, string What, float Period, float By = 1);
