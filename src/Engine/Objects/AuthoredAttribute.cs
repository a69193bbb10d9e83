namespace Quillo.Engine.Objects;

/// <summary>
/// A property that templates may set: the attribute has the property's name in camel case. The code that reads
/// it is generated at build time.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class AuthoredAttribute : Attribute;
