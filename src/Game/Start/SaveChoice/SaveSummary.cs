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
/// <param name="WentOn">Somebody has played with it after the two had parted.</param>
/// <param name="PlayedAt">When somebody has last played with it: starting the program is no progress, nor is leaving it open.</param>
/// <param name="IsTidy">Its home has come a long way.</param>
internal sealed record SaveSummary(bool IsHere, string Level, int Stars, int Coins, int Gems, bool WentOn, DateTime PlayedAt, bool IsTidy)
{
    /// <summary>So many places are furnished in a home that looks like one.</summary>
    private const int TidyNodes = 8;

    public string Place => IsHere ? "&key.UI_saves_here" : "&key.UI_saves_server";

    /// <summary>"Today, 18:20", or how many days ago; empty where nobody knows.</summary>
    public string Time
    {
        get
        {
            if (!IsTimeKnown)
                return "";
            var days = (TimeUtils.LocalNow.Date - PlayedAt.ToLocalTime().Date).Days;
            return days switch
            {
                <= 0 => Texts.Get("&key.UI_saves_today", $"{PlayedAt.ToLocalTime():HH:mm}"),
                1 => Texts.Get("&key.UI_saves_yesterday"),
                _ => Texts.Get("&key.UI_saves_days_ago", days),
            };
        }
    }

    /// <summary>A clock was wrong that shows a time to come, or this computer's is: nobody knows which of the two is newer.</summary>
    public bool IsTimeKnown => Clock.DeviceError == 0 && PlayedAt.ToLocalTime() <= TimeUtils.LocalNow;

    /// <summary>The save that is played here and the server's, which is read without touching the other; the newer one comes first.</summary>
    public static IReadOnlyList<SaveSummary> OfBoth(string json)
    {
        var apart = new PreferenceStore();
        var here = Manager<StorageManager>.Instance;
        using var server = new StorageManager(apart, new RijndaelManager(apart.Secret), static () => Clock.DeviceNow);
        server.Init(new StorageCommon(), new StorageMain(), new StorageColor(), new StorageCook());
        server.FromJson(json);
        return [.. new[] { Of(here, server, isHere: true), Of(server, here, isHere: false) }
            .OrderByDescending(static save => save.WentOn)
            .ThenByDescending(static save => save.PlayedAt)];
    }

    private static SaveSummary Of(StorageManager save, StorageManager other, bool isHere)
    {
        var playedApartAt = save.FindPlayedAtApartFrom(other);
        var cook = save.GetStorage<StorageCook>();
        var level = ClientMgr.FindMainLevel(cook);
        var town = CommonUtils.GetWorldIdByMapId(CommonUtils.GetMapIdByLevelId(level));
        return new SaveSummary(
            isHere,
            $"{Texts.Get($"&key.World_{town}_name")} {CommonUtils.GetDisplayIDByLevelId(level)}",
            cook.StarCount,
            cook.Coin.Values.Sum(static purse => purse.GetValue()),
            cook.CookingDiamond.GetValue(),
            playedApartAt > 0,
            Utils.ParseTimeMilliSecond((long)(playedApartAt > 0 ? playedApartAt : save.PlayedAt)),
            save.GetStorage<StorageMain>().HomeData.Nodes.Count >= TidyNodes);
    }
}
