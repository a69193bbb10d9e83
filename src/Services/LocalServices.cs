using Quillo.Engine;
using Quillo.Game.Analytics;
using Quillo.Game.Net.Push;
using Quillo.Game.Sdk.Plugins.Ads;
using Quillo.Game.Sdk.Plugins.Analytics;
using Quillo.Game.Sdk.Plugins.Consent;
using Quillo.Game.Sdk.Plugins.Login;
using Quillo.Game.Sharing;
using Quillo.Game.Store.Payments;
using Quillo.Services.Ads;
using Quillo.Services.Consent;
using Quillo.Services.Push;
using Quillo.Services.Records;
using Quillo.Services.Reminders;
using Quillo.Services.Sharing;
using Quillo.Services.SignIn;
using Quillo.Services.Store;

namespace Quillo.Services;

/// <summary>What a desktop has in place of the services that phones bring along.</summary>
public static class LocalServices
{
    /// <param name="stage">Before the game begins.</param>
    /// <param name="dataFolder">Where the record of events and unfinished purchases are kept.</param>
    /// <param name="fault">What is wrong with the videos.</param>
    /// <param name="hasAppleLogin">Players can sign in by the second way too.</param>
    /// <param name="pictureFolder">Where pictures go that the player keeps.</param>
    /// <param name="hasScreen">Whether there is a desktop on which other programs can open.</param>
    public static void AddTo(Stage stage, string dataFolder, AdFault fault = AdFault.None, bool hasAppleLogin = false, string? pictureFolder = null, bool hasScreen = false)
    {
        var record = new EventRecord(dataFolder);
        stage.Services.Set<IEventRecord>(record);
        stage.Services.Set<IAnalyticsService>(new RecordedAnalytics(record));
        stage.Services.Set<IAttributionService>(new RecordedAttribution(record));
        stage.Services.Set<ISocialNetwork>(new StreetNetwork(record));
        stage.Services.Set<IConsentService>(new LocalConsent());
        stage.Services.Set<IAdMediation>(new StreetVideos { Fault = fault });
        stage.Services.Set<IPictureAlbum>(new PictureFolder(pictureFolder ?? Path.Combine(dataFolder, "pictures")));
        stage.Services.Set<IShareSheet>(new DesktopShareSheet());
        stage.Services.Set<IStorePlatform>(new StreetTill(dataFolder));
        stage.Services.Set<IPushLines>(new SocketIOLines());
        if (hasScreen && SystemReminders.Find() is { } reminders)
            stage.Services.Set(reminders);
        if (hasAppleLogin)
            stage.Services.Set<IAppleLogin>(new OrchardLogin());
    }
}
