namespace Quillo.Game.Sdk.Assets.Versions;

/// <summary>The game server gives no such document.</summary>
/// <param name="code">The name of the reason.</param>
public sealed class ClientConfigException(string code, string message) : Exception(message)
{
    public string Code { get; } = code;
}
