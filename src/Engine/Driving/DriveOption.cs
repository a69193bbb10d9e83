namespace Quillo.Engine.Driving;

/// <summary>A command of a script, for people who look for it.</summary>
/// <param name="Name">The first word of its line.</param>
/// <param name="Usage">An example of the words behind it.</param>
/// <param name="Help">What it is good for.</param>
public sealed record DriveOption(string Name, string Usage, string Help);
