namespace Quillo.Generators.Views;

/// <summary>A child that a view binds.</summary>
/// <param name="Name">Its name, which is the property's too.</param>
/// <param name="Path">From the template's top object.</param>
/// <param name="Behaviours">The short names of its behaviours, with spaces between.</param>
internal sealed record ViewChild(string Name, string Path, string Behaviours);
