using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Cook;

/// <summary>One card that the player owns.</summary>
[SaveRecord]
public sealed partial class StorageGalleryCard
{
    [ForcesSave] public partial int CardId { get; set; }
    public partial bool HasShownNewFlag { get; set; } // the player has seen that it is new
}
