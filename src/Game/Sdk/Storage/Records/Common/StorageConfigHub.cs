using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Common;

/// <summary>One module of the remote configuration.</summary>
[SaveRecord]
public sealed partial class StorageConfigHub
{
    public partial string Module { get; set; } = ""; // its id
    public partial int VersionIOS { get; set; }
    public partial int VersionAndroid { get; set; }
    public partial int UserGroup { get; set; } // for which it was fetched
    public partial long CreateTime { get; set; } // ms
    public partial long Duration { get; set; } // ms; below 1 it never ends
}
