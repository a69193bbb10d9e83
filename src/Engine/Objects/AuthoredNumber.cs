namespace Quillo.Engine.Objects;

/// <summary>Reads and sets a number of a behaviour.</summary>
public sealed record AuthoredNumber(Func<Behaviour, float> Get, Action<Behaviour, float> Set);
