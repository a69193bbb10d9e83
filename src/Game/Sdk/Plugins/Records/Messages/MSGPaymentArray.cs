namespace Quillo.Game.Sdk.Plugins.Records.Messages;

/// <summary>Payments that were never finished, or are restored.</summary>
public sealed class MSGPaymentArray : MessageBase
{
    public IReadOnlyList<PaymentInfo> PaymentInfos { get; set; } = [];
}
