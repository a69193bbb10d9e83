namespace Quillo.Bench;

/// <summary>One figure: a ratio or count measured in one run, and the value that it must not miss.</summary>
/// <param name="Name">By which it is asked for on the command line.</param>
/// <param name="Goal">The limit, with its sense.</param>
/// <param name="Run">Takes the measurement.</param>
internal sealed record Measure(string Name, string Goal, Func<double> Run);
