namespace Quillo.Generators.Behaviours;

/// <summary>A property that templates may set, and the call that reads it.</summary>
internal sealed record AuthoredValue(string Property, string Reader);
