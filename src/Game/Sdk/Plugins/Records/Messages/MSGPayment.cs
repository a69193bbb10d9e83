namespace Quillo.Game.Sdk.Plugins.Records.Messages;

/// <summary>A payment is over.</summary>
public sealed class MSGPayment : MessageBase
{
    public PaymentInfo? PaymentInfo { get; set; }
}
