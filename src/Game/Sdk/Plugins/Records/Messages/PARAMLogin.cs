namespace Quillo.Game.Sdk.Plugins.Records.Messages;

/// <summary>Asks somebody to sign in.</summary>
public sealed record PARAMLogin(IReadOnlyList<UserPermission> Permissions, string Context = "");
