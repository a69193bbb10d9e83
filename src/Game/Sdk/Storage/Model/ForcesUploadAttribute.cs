namespace Quillo.Game.Sdk.Storage.Model;

/// <summary>A change of this container goes to the game server at once instead of within half a minute.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class ForcesUploadAttribute : Attribute;
