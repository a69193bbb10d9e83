using Quillo.Game.Gallery.Packs;
using Quillo.Game.Gallery.Tables;

namespace Quillo.Game.Gallery.Spin;

/// <summary>What a turn of the card table has brought. The player has it already.</summary>
/// <param name="RotaryTableConfig">The table.</param>
/// <param name="Index">The plate under the lid, counted from 0.</param>
public sealed record GallerySpinModel(RotaryTableConfig RotaryTableConfig, int Index)
{
    /// <summary>The cards, or null when a thing lay on the plate.</summary>
    public IReadOnlyList<GalleryLotteryModel>? GalleryLotteryModels { get; init; }

    public int ItemId { get; init; }

    public int ItemNum { get; init; }
}
