using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Main;

/// <summary>One place in a room that can be decorated.</summary>
[SaveRecord]
public sealed partial class StorageNodeItem
{
    public partial int Id { get; set; }
    public partial int ItemIndex { get; set; } // the style chosen; -1 while it is open
    public partial string HadState { get; set; } = "0,0,0"; // "1" for each of the three styles that is owned
}
