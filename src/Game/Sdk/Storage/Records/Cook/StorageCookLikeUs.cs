using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Cook;

/// <summary>The prompt to follow the game.</summary>
[SaveRecord]
public sealed partial class StorageCookLikeUs
{
    public partial bool IsLiked { get; set; }
    public partial long Dt { get; set; } // ms, of the last prompt
}
