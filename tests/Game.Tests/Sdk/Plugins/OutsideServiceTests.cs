/*
 * Checks how the game copes with ad settings, a consent form and a message address that come from
 * services it does not control. A test first puts its settings or a fake service in place and only
 * then lets the managers or the scene object run, and that order matters. The private classes at
 * the end call back within the same call; their properties decide whether they fail or succeed and
 * record what reached them.
 */
using Quillo.Engine.Objects;
using Quillo.Game.Sdk.Core.Ciphers;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sdk.Plugins.Ads;
using Quillo.Game.Sdk.Plugins.Analytics;
using Quillo.Game.Sdk.Plugins.Configuration;
using Quillo.Game.Sdk.Plugins.Consent;
using Quillo.Game.Sdk.Storage.Records.Common;

namespace Quillo.Game.Tests.Sdk.Plugins;

/// <summary>Services of others, which answer when and how they like.</summary>
public sealed class OutsideServiceTests : GameTest
{
    /// <summary>
    /// Used both as SettingsKey and as the key of the cipher below; the two have to agree, or the
    /// manager could not read the enciphered settings.
    /// </summary>
    private const string Key = "0123456789abcdef";

    /// <summary>What is kept of ad networks, and which ones then count how much.</summary>
    [Theory]
    [InlineData("", "LoricAds 40")]
    [InlineData("""{"Admob":0,"MAX":3}""", "MAX 3")]
    [InlineData("""{"Admob":0}""", "")]
    [InlineData("damaged", "LoricAds 40")]
    [InlineData("null", "LoricAds 40")]
    public void Ad_networks_count_as_kept_or_else_as_configured(string kept, string expected)
    {
        ExpectsProblems = true;
        Stage.Services.Set(new ConfigurationController { SettingsKey = Key });
        using (var cipher = new EncryptDecrypt(Key))
        {
            // Has to be in place before AdConfig is first asked for. The two weights are separate
            // lists: AppLovin has no adsWeight and so is missing from AdWeight in all rows.
            Assets[SettingsFile.EncipheredPathOf(PluginsInfoManager.FileName)] = cipher.Encrypt("""
                { "m_Map": {
                  "LoricAds": { "adsWeight": 40, "AndroidInterstitialPlacementsWithEcpmFloor": [{ "key": "a", "value": "1.5" }, { "key": "b", "value": "much" }] },
                  "AppLovin": { "interstitialWeight": 2, "AndroidInterstitialPlacementsWithEcpmFloor": [{ "key": "a", "value": "2" }] } } }
                """)!;
        }

        // The empty row saves nothing, while "damaged" and "null" are saved but hold no weights;
        // all three fall back to LoricAds 40. A readable text replaces the configured weights
        // altogether: {"Admob":0} leaves no network, since a weight of 0 drops Admob and LoricAds
        // does not come back.
        if (kept.Length > 0)
            Utils.SaveToLocal(AdConfig.AdGlobalKey, kept);
        var networks = Manager<AdConfig>.Instance;
        Assert.Equal(expected, Write(networks.AdWeight));
        Assert.Equal("AppLovin 2", Write(networks.InterstitialWeight));
        // Placement a has the floors 1.5 and 2 in the two networks and gets 2, not their sum. The
        // floor of b is no number and counts as 0, as does an empty placement.
        Assert.Equal((2, 0, 0), (networks.GetEcpmFloorByAdPlacementID("a"), networks.GetEcpmFloorByAdPlacementID("b"), networks.GetEcpmFloorByAdPlacementID("")));
        networks.UpdateAdConfig(new Dictionary<string, int> { ["Admob"] = -1 });
        // Asks a new AdConfig rather than the one in hand, to show that the weight of -1 has not
        // changed what a later start will find.
        Assert.Equal(expected, Write(new AdConfig().AdWeight));

        static string Write(Dictionary<string, int> weights) => string.Join(", ", weights.Select(static weight => $"{weight.Key} {weight.Value}"));
    }

    [Fact]
    public void The_consent_form_comes_back_until_it_is_answered()
    {
        var form = new Form();
        Stage.Services.Set<IConsentService>(form);
        Manager<UmpManager>.Instance.Init();
        // One Init leads to three showings, because the form still reports Required after the
        // first and the second.
        Assert.Equal((3, true), (form.Shown, Manager<UmpManager>.Instance.Obtained));

        ExpectsProblems = true;
        // The error reaches Init through the callback of Update; it is logged once and the form is
        // not shown again.
        form.Error = "out of forms";
        Manager<UmpManager>.Instance.Init();
        Assert.Equal((3, 1), (form.Shown, Stage.Log.Problems));
    }

    [Fact]
    public void The_server_hears_the_latest_address_as_soon_as_it_can_and_until_it_has_understood()
    {
        var (service, server) = (new Messages(), new Server());
        Stage.Services.Set<IMessageAddress>(server);
        new SceneObject("Initializer").Add<CrashlyticsInit>().Service = service;
        Host.Run(3);
        service.Receive("first");
        service.Receive("second");
        Host.Run(3);
        Assert.Empty(server.Heard);

        // Counted from here, the first attempt falls within 540 steps and fails, the second comes
        // by step 660 and succeeds, and the next 1200 bring no more. A change to the delay between
        // attempts has to fit these bounds.
        server.CanTell = true;
        Host.Run(9 * 60);
        Assert.Equal(["second"], server.Heard);
        server.IsDeaf = false;
        Host.Run(2 * 60);
        Assert.Equal(["second", "second"], server.Heard);
        Host.Run(20 * 60);
        Assert.Equal(2, server.Heard.Count);

        Assert.Empty(service.Users);
        Save<StorageCommon>().PlayerId = 7;
        Host.Run(3);
        Assert.Equal(["7"], service.Users);
    }

    /// <summary>Answered at the third time.</summary>
    private sealed class Form : IConsentService
    {
        public int Shown { get; private set; }

        public string? Error { get; set; }

        public ConsentStatus Status => Shown < 3 ? ConsentStatus.Required : ConsentStatus.Obtained;

        public bool IsFormAvailable => true;

        public void Update(Action<string?> updated) => updated(Error);

        public void LoadForm(Action<string?> loaded) => loaded(null);

        public void ShowForm(Action<string?> dismissed)
        {
            // Counted before the callback, so that whoever reads Status inside it already sees the
            // effect of this showing.
            Shown++;
            dismissed(null);
        }

        public void Reset()
        {
        }
    }

    private sealed class Messages : IAnalyticsService
    {
        public event Action<string>? TokenReceived;

        /// <summary>
        /// Handlers are dropped, as no test here sends a message; the same goes for LinkReceived.
        /// </summary>
        public event Action<string>? MessageReceived
        {
            add { }
            remove { }
        }

        public event Action<Uri>? LinkReceived
        {
            add { }
            remove { }
        }

        public List<string> Users { get; } = [];

        public void Receive(string token) => TokenReceived?.Invoke(token);

        public Task<AnalyticsStatus> CheckAndFixDependenciesAsync() => Task.FromResult(AnalyticsStatus.Available);

        public void LogEvent(string name, IReadOnlyDictionary<string, object> parameters)
        {
        }

        public void SetUserId(string userId) => Users.Add(userId);
    }

    /// <summary>Does not understand before it is told to listen.</summary>
    private sealed class Server : IMessageAddress
    {
        public bool CanTell { get; set; }

        public bool IsDeaf { get; set; } = true;

        public List<string> Heard { get; } = [];

        public void Tell(string token, Action failed)
        {
            // Recorded before the failure is reported, so that Heard counts failed attempts too.
            Heard.Add(token);
            if (IsDeaf)
                failed();
        }
    }
}
