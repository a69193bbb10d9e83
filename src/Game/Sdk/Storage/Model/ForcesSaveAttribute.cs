namespace Quillo.Game.Sdk.Storage.Model;

/// <summary>A change is saved on the next frame instead of within a second.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class ForcesSaveAttribute : Attribute;
