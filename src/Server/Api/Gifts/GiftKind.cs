namespace Quillo.Server.Api.Gifts;

internal enum GiftKind
{
    /// <summary>Out of the blue.</summary>
    Gift,

    /// <summary>Somebody would like one.</summary>
    Request,

    /// <summary>A gift for whoever has asked.</summary>
    Help,
}
