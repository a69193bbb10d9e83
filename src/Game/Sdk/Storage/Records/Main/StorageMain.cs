using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Main;

/// <summary>The home, its stories and guides, mail, and what belongs to the player in general.</summary>
[SaveRecord]
public sealed partial class StorageMain
{
    public partial StorageMailData MailData { get; }
    public partial StorageGuide Guide { get; }
    public partial StorageBI Bi { get; }
    public partial StorageVadsCount VadsCount { get; }
    public partial StorageCommonData CommonData { get; }
    [ForcesSave] public partial bool NotFirstPlay { get; set; } // the first play has happened
    public partial StorageHome HomeData { get; }
    public partial StorageDialog DialogData { get; }
    public partial bool RemoveAd { get; set; } // bought
}
