using System.Globalization;
using Quillo.Game.Data;

namespace Quillo.Game.Gallery.Tables;

/// <summary>A card table: a wheel of plates with a prize on each. Its lists have an entry for each plate.</summary>
public sealed class RotaryTableConfig : ILotteryInfoCfg
{
    public int RotaryTableId { get; set; }

    /// <summary>A text that holds the price in coins.</summary>
    public string RotaryTablePrice { get; set; } = "0";

    [Text] public string RotaryTableDes { get; set; } = "";
    [Text] public string Details { get; set; } = "";

    /// <summary>A <see cref="GalleryRotaryTableType"/> for each plate.</summary>
    [OneOf(typeof(GalleryRotaryTableType))] public IReadOnlyList<int> RotaryTableType { get; set; } = [];

    /// <summary>The reward, or the pack from which cards are drawn.</summary>
    [Reward(When = "RotaryTableType=1"), Row("cardbag", When = "RotaryTableType=2")]
    public IReadOnlyList<int> RotaryTableRewardId { get; set; } = [];

    public IReadOnlyList<int> RotaryTableRewardNum { get; set; } = [];

    /// <summary>Weights in the draw.</summary>
    public IReadOnlyList<int> RotaryTableProbability { get; set; } = [];

    [Sprite("UICommon/*")] public string PictureRes { get; set; } = "";
    [Sprite("UICommon/*")] public IReadOnlyList<string> RotaryTablePicture { get; set; } = [];
    [Text] public string ButtonKey { get; set; } = "";

    public int ItemPrice => int.Parse(RotaryTablePrice, CultureInfo.InvariantCulture);

    public string DesString => RotaryTableDes;

    public string PictureName => PictureRes;

    /// <summary>The first pack on a plate, by which analytics know the table; else the empty text.</summary>
    public string CardBagID4BI => RotaryTableType.Zip(RotaryTableRewardId)
        .Where(static plate => plate.First == (int)GalleryRotaryTableType.CardBag)
        .Select(static plate => plate.Second.ToString(CultureInfo.InvariantCulture))
        .FirstOrDefault("");
}
