namespace Quillo.Game.Sdk.Core.Settings;

/// <summary>The game server that this game was started with.</summary>
/// <param name="Address">Without a slash at the end.</param>
/// <param name="Secret">What the two encipher their messages with; empty for the installation's own secret.</param>
public sealed record ServerAccess(string Address, string Secret)
{
    public override string ToString() => Address;
}
