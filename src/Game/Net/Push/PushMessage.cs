namespace Quillo.Game.Net.Push;

/// <summary>What has come over a line.</summary>
/// <param name="Values">The texts, numbers and switches in it, as texts, in their order.</param>
/// <param name="Body">The bytes that came with them; empty without any.</param>
public sealed record PushMessage(IReadOnlyList<string> Values, byte[] Body)
{
    public override string ToString() => string.Join(", ", Values);
}
