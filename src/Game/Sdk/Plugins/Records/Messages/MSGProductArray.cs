namespace Quillo.Game.Sdk.Plugins.Records.Messages;

/// <summary>What can be bought.</summary>
public sealed class MSGProductArray : MessageBase
{
    public IReadOnlyList<ProductInfo> ProductInfos { get; set; } = [];
}
