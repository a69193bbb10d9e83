using System.Text.Json;
using Google.Protobuf;
using Quillo.Engine;
using Quillo.Game.Net;
using Quillo.Game.Popups.Announcements;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Protocol;

namespace Quillo.Game.Popups.Promotions;

/// <summary>Tells of another game now and then, while the game server has one to tell of. Each comes a few times at most.</summary>
public sealed class PromotionManager
{
    private const string Route = "crossPromo";

    private static readonly JsonParser Reader = new(JsonParser.Settings.Default.WithIgnoreUnknownFields(true));

    private IReadOnlyList<Announcement> _apps = [];
    private TimeSpan _cooldown;
    private int _maxPopTimes;

    private static StorageCook Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    /// <summary>Asks the server. The answer comes later, or never.</summary>
    public void RequestPromotions() =>
        Manager<APIManager>.Instance.Send<CGetConfig, SGetConfig>(new CGetConfig { Route = Route }, answer => Read(answer.Config?.Json ?? ""));

    /// <param name="ignoreCooldown">Whether one may follow another at once.</param>
    /// <param name="callback">Runs when the player is done with it.</param>
    /// <returns>Whether one has opened.</returns>
    public bool TryPopPromotion(bool ignoreCooldown = false, Action? callback = null)
    {
        var now = Clock.DeviceNow;
        if (!ignoreCooldown && Math.Abs(now - Save.LastPromotionPopTime) < _cooldown.TotalMilliseconds)
            return false;
        var next = _apps
            .Where(app => CountOf(app) < _maxPopTimes)
            .MinBy(static app => app.AnnouncementId == Save.LastPromotionPopAppName);
        if (next is null || !AnnouncementController.Open(next, callback))
            return false;
        Record(next.AnnouncementId, now);
        return true;
    }

    /// <summary>Each game is written down as an announcement is; its id is the game's name.</summary>
    internal void Read(string json)
    {
        try
        {
            using var document = JsonDocument.Parse(json);
            var promotions = document.RootElement;
            _apps = promotions.GetProperty("popUpLevel").GetInt32() == 1
                ? [.. promotions.GetProperty("apps").EnumerateArray().Select(static app => Reader.Parse<Announcement>(app.GetRawText()))]
                : [];
            if (_apps.Count == 0)
                return;
            _cooldown = TimeSpan.FromMinutes(promotions.GetProperty("cooldownMinutes").GetInt32());
            _maxPopTimes = promotions.GetProperty("maxPopTimes").GetInt32();
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException or KeyNotFoundException or FormatException or IOException)
        {
            _apps = [];
            Stage.Current.Log.Warn($"The promotions can't be read: {failure.Message}");
        }
    }

    private static void Record(string name, long now)
    {
        Save.LastPromotionPopTime = now;
        Save.LastPromotionPopAppName = name;
        if (!Save.PromotionDataNew.TryGetValue(name, out var record))
            Save.PromotionDataNew.Add(name, record = new StorageCookPromotion());
        record.WatchCount++;
    }

    private static int CountOf(Announcement app) => Save.PromotionDataNew.TryGetValue(app.AnnouncementId, out var record) ? record.WatchCount : 0;
}
