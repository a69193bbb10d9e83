/*
 * Turns the analytics events of the payments service into the latest purchase step and a lasting
 * paid flag, and ignores those of other services.
 */
using Quillo.Game.Analytics;

namespace Quillo.Game.Tests.Store;

/// <summary>Knows how far a purchase has come, and whether the player has ever paid.</summary>
internal sealed class StepRecord : IEventRecord
{
    public string Group { get; set; } = "";

    public string Step { get; private set; } = "asked";

    public bool IsPaid { get; private set; }

    public void Write(string service, string name, params ReadOnlySpan<(string Name, object? Value)> details)
    {
        if (service != "payments" || name.StartsWith("IAP_STEP_INITIALIZE", StringComparison.Ordinal))
            return;
        // Cuts off the prefix, so IAP_STEP_CALLBACK becomes "callback".
        Step = name["IAP_STEP_".Length..].ToLowerInvariant();
        // Once set it stays set, whatever steps follow.
        IsPaid |= name == nameof(IapStep.IAP_STEP_CALLBACK);
    }

    public void Flush()
    {
    }

    public void WriteUnsent(ReadOnlySpan<byte> reports)
    {
    }

    public byte[] ReadUnsent() => [];
}
