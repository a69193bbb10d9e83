/*
 * Holds six texts about the source of an install, reached through StorageCommon.Marketing. Each
 * starts empty, and none is marked ForcesSave, unlike PlayerId or DeviceId beside it.
 */
using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Common;

/// <summary>Where the installation came from. The first answer stays.</summary>
[SaveRecord]
public sealed partial class StorageMarketing
{
    public partial string Tracker { get; set; } = "";
    public partial string Network { get; set; } = "";
    public partial string Campaign { get; set; } = "";
    public partial string AdGroup { get; set; } = "";
    public partial string Creative { get; set; } = "";
    public partial string ClickLabel { get; set; } = "";
}
