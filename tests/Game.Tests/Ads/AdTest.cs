/*
 * Prepares a player who is past the levels for ads, four places for videos, and ads that a test
 * ends by itself. The constructor puts enciphered settings and tables into Assets, loads the
 * tables, registers the test's services and only then starts the SDK and the rules. Derived tests
 * let time go by with Pass, end ads through Videos and read what was reported from Record.
 */
using System.Text.Json;
using Quillo.Game.Ads;
using Quillo.Game.Ads.RewardAd;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Sdk.Core.Ciphers;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Game.Sdk.Plugins;
using Quillo.Game.Sdk.Plugins.Ads;
using Quillo.Game.Sdk.Plugins.Configuration;
using Quillo.Game.UI.Common;
using Quillo.Services.Records;
using AdConfig = Quillo.Game.Data.Common.Ads.AdConfig;

namespace Quillo.Game.Tests.Ads;

/// <summary>A player who may see ads, a few places for them, and the test's own ads.</summary>
public abstract class AdTest : GameTest
{
    /// <summary>
    /// Serves both the controller that is to read the settings and the cipher that writes them, and
    /// the two have to agree.
    /// </summary>
    private const string Key = "0123456789abcdef";

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("ads");

    protected AdTest()
    {
        // A fixed start, so that midnight and the counts of a day do not depend on when the tests
        // run.
        Stage.Time.StartWallClockAt(new DateTimeOffset(2026, 5, 1, 9, 0, 0, TimeSpan.Zero));
        Stage.Services.Set(new ConfigurationController { SettingsKey = Key });
        using (var cipher = new EncryptDecrypt(Key))
        {
            Assets[SettingsFile.EncipheredPathOf(PluginsInfoManager.FileName)] = cipher.Encrypt("""
                { "m_Map": { "Adjust": { "appToken": "t" }, "FireBase": {}, "MAX": {
                  "AndroidRewardedPlacementsWithEcpmFloor": [{ "key": "video", "value": "0" }],
                  "AndroidInterstitialPlacementsWithEcpmFloor": [{ "key": "clip", "value": "0" }] } } }
                """)!;
        }

        Write(new GameTables { GlobalConfigs = [new GlobalConfig()], AdConfigs = [new AdConfig { ADRewardLevel = 1031, ADSettingLevel = 1061 }] });
        // The user groups 0 and 1 both lead to the Id 7, and Place writes its rows for group 7, so
        // the places hold for either.
        Assets[RewardAdConfigManager.Path + ".json"] = JsonSerializer.Serialize(
            new RewardAdTables
            {
                Common = [new Common { Id = 7, UserGroup = 0 }, new Common { Id = 7, UserGroup = 1 }],
                ConfigRewardAd =
                [
                    Place(RewardedVideoPositionEnum.E_GameWin, limit: 3, interval: 600, links: (int)RewardedVideoPositionEnum.E_Energy),
                    Place(RewardedVideoPositionEnum.E_Energy, limit: 5, interval: 0),
                    Place(RewardedVideoPositionEnum.E_FinishRoom, limit: -1, interval: 0),
                    Place(RewardedVideoPositionEnum.E_CloseStore, limit: 5, interval: 0),
                ],
            },
            RewardAdJson.Default.RewardAdTables);
        Manager<GameConfigManager>.Instance.InitConfigs();
        // The ADRewardLevel and the ADSettingLevel of the table above. Whoever changes them there
        // has to change them here, or the player falls short.
        foreach (var level in new[] { 1031, 1061 })
            CommonUtils.LevelPassed(level);

        Videos = new TestAds();
        // Registered before the SDK starts, so whatever looks for ads or an event record from then
        // on finds these.
        Stage.Services.Set<IAdMediation>(Videos);
        Stage.Services.Set<IEventRecord>(new EventRecord(_folder.FullName));
        Manager<SDK>.Instance.Initialize(isLowPowerDevice: false);
        Rules.Init();
        Pass(seconds: 6);
    }

    internal TestAds Videos { get; }

    protected static AdLogicManager Rules => Manager<AdLogicManager>.Instance;

    /// <summary>What was reported, a line for each event.</summary>
    protected string[] Record
    {
        get
        {
            // Writes out what is still waiting, or the latest events would be missing from the
            // file.
            Manager<BIManager>.Instance.LocalBackupImmediately();
            var file = Path.Combine(_folder.FullName, EventRecord.FileName);
            // A missing file counts as no events and not as an error.
            if (!File.Exists(file))
                return [];

            // The game goes on writing it, which Windows lets nobody read who does not allow that.
            using var reader = new StreamReader(new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete));
            return reader.ReadToEnd().Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries);
        }
    }

    protected void Pass(float seconds)
    {
        // Sixty steps make a second, so 6 seconds are 360 steps. A fraction of a step still runs a
        // whole one, and zero runs none.
        for (var frames = seconds * 60; frames > 0; frames--)
            Host.Step();
    }

    /// <summary>
    /// The links name other places where a video shown here counts too; without them the list is
    /// empty.
    /// </summary>
    private static ConfigRewardAd Place(RewardedVideoPositionEnum pos, int limit, int interval, params int[] links) =>
        new() { PlaceId = (int)pos, UserGroup = 7, LimitPerDay = limit, ShowInterval = interval, LimitPerDayCoeffect = links };
}
