namespace Quillo.Generators.Behaviours;

/// <summary>
/// One behaviour class. The values and marks are one text each, so that an unchanged class is seen to be unchanged.
/// </summary>
internal sealed record BehaviourEntry(string Name, string FullName, string Values, string Marks);
