namespace Quillo.Game.Sdk.Storage.Model;

/// <summary>The name in the save, where it is not the property's own with a small first letter.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class SavedAsAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
