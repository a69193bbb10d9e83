using Quillo.Game.Data;

namespace Quillo.Game.Activities.ThanksGiving;

/// <summary>A card of the album at the festival.</summary>
public sealed class ThanksGivingActivityCardConfig
{
    /// <summary>The card in the album.</summary>
    [Row("albums/cardconfig")] public int CardID { get; set; }

    /// <summary>In leaves; below 0 for a card that only a basket holds.</summary>
    public int RedeemPrice { get; set; }

    /// <summary>Its turn on the string; below 0 for a card that does not hang there.</summary>
    public int ShowOrder { get; set; }

    public bool IsForSale => RedeemPrice >= 0;
}
