/*
 * Holds one setting as a key and a text that GalleryConfigManager parses as the key demands.
 */
using Quillo.Game.Data;

namespace Quillo.Game.Gallery.Tables;

/// <summary>A setting of the album.</summary>
public sealed class ControlConfig
{
    [OneOf("cardBagLevel", "cardBagNum", "cardBagNewPlayer")] public string Id { get; set; } = "";
    [Row("cardbag", When = "Id=cardBagNewPlayer")] public string Arguments { get; set; } = "";
}
