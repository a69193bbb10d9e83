using Quillo.Engine.Preferences;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sdk.Core.Ciphers;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Color;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Sdk.Storage.Records.Main;
using Quillo.Game.UI.Common;
using Quillo.Game.Utilities;
using Quillo.Game.World;

namespace Quillo.Game.Start.SaveChoice;

/// <summary>By what a player knows a save again.</summary>
/// <param name="IsHere">It is the one of this computer.</param>
/// <param name="Level">The one that is played next, as in "Ladle Lane 3-1": each town counts its levels anew.</param>
/// <param name="Stars">That are held.</param>
/// <param name="Coins">All there are.</param>
/// <param name="Gems">All there are.</param>
/// <param name="PlayedAt">When somebody has last played with it: starting the program is no progress, nor is leaving it open.</param>
/// <param name="IsTidy">Its home has come a long way.</param>
internal sealed record SaveSummary(bool IsHere, string Level, int Stars, int Coins, int Gems, DateTime PlayedAt, bool IsTidy)
{
    /// <summary>So many places are furnished in a home that looks like one.</summary>
    private const int TidyNodes = 8;

    public string Place => IsHere ? "&key.UI_saves_here" : "&key.UI_saves_server";

    /// <summary>"Today, 18:20", or how many days ago.</summary>
    public string Time
    {
        get
        {
            var days = (TimeUtils.LocalNow.Date - PlayedAt.ToLocalTime().Date).Days;
            return days switch
            {
                <= 0 => Texts.Get("&key.UI_saves_today", $"{PlayedAt.ToLocalTime():HH:mm}"),
                1 => Texts.Get("&key.UI_saves_yesterday"),
                _ => Texts.Get("&key.UI_saves_days_ago", days),
            };
        }
    }

    public static SaveSummary OfHere() => Of(Manager<StorageManager>.Instance, isHere: true);

    /// <summary>Reads a save without touching the one that is played.</summary>
    public static SaveSummary OfServer(string json)
    {
        var apart = new PreferenceStore();
        using var save = new StorageManager(apart, new RijndaelManager(apart.Secret), static () => Clock.DeviceNow);
        save.Init(new StorageCommon(), new StorageMain(), new StorageColor(), new StorageCook());
        save.FromJson(json);
        return Of(save, isHere: false);
    }

    private static SaveSummary Of(StorageManager save, bool isHere)
    {
        var cook = save.GetStorage<StorageCook>();
        var level = ClientMgr.FindMainLevel(cook);
        var town = CommonUtils.GetWorldIdByMapId(CommonUtils.GetMapIdByLevelId(level));
        return new SaveSummary(
            isHere,
            $"{Texts.Get($"&key.World_{town}_name")} {CommonUtils.GetDisplayIDByLevelId(level)}",
            cook.StarCount,
            cook.Coin.Values.Sum(static purse => purse.GetValue()),
            cook.CookingDiamond.GetValue(),
            Utils.ParseTimeMilliSecond((long)save.PlayedAt),
            save.GetStorage<StorageMain>().HomeData.Nodes.Count >= TidyNodes);
    }
}
