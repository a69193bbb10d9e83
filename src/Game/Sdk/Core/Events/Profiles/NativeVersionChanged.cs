namespace Quillo.Game.Sdk.Core.Events.Profiles;

/// <summary>The program was updated since the last save.</summary>
public sealed record NativeVersionChanged(string OldVersion, string NewVersion);
