namespace Quillo.Generators.Behaviours;

/// <summary>One behaviour class. The values are one text, so that an unchanged class is seen to be unchanged.</summary>
internal sealed record BehaviourEntry(string Name, string FullName, string Values);
