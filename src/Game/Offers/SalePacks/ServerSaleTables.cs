using System.Text.Json.Serialization;
using Quillo.Game.Data.Languages;
using Quillo.Game.Offers.PaymentGroups;

namespace Quillo.Game.Offers.SalePacks;

/// <summary>What the server says of a sale.</summary>
public sealed class ServerSaleTables
{
    [JsonPropertyName("i18n")]
    public IReadOnlyList<AddedI18nConfig>? Texts { get; set; }

    public ServerSaleRows? Config { get; set; }

    public ServerSaleUIConfig? UIConfig { get; set; }

    /// <summary>The packs, the steps of their chains, and who gets which.</summary>
    public sealed class ServerSaleRows
    {
        public IReadOnlyList<ServerSaleConfig> Config { get; set; } = [];

        public IReadOnlyList<SingleSaleListConfig> SingleSaleList { get; set; } = [];

        public IReadOnlyList<DoubleSaleListConfig> DoubleSaleList { get; set; } = [];

        public IReadOnlyList<SaleUserGroupConfig> UserGroup { get; set; } = [];
    }
}
