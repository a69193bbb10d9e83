using System.Text.Json.Serialization;

namespace Quillo.Game.Sdk.Plugins.Records;

/// <summary>A payment, as a plug-in tells of it. What proves it is a secret: it goes into no statistics.</summary>
public record PaymentInfo
{
    public string ProductId { get; set; } = "";

    public string Payload { get; set; } = "";

    public string Desc { get; set; } = "";

    public string PaymentId { get; set; } = "";

    public int Count { get; set; }

    public ProductType ProductType { get; set; }

    [JsonIgnore]
    public string PurchaseReceipt { get; set; } = "";

    [JsonIgnore]
    public string PurchaseSignature { get; set; } = "";

    [JsonIgnore]
    public string PurchaseInfo { get; set; } = "";
}
