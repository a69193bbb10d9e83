/*
 * Prints what the benchmark measures for the required first argument.
 */
using Quillo.Bench;

Console.WriteLine($"tables {TablesBench.Measure(args[0]):0.00} (1.5)");
