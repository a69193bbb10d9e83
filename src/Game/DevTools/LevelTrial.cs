using Quillo.Engine;
using Quillo.Engine.Content;
using Quillo.Engine.Hosting;
using Quillo.Engine.Preferences;
using Quillo.Game.Activities.Endless;
using Quillo.Game.Data;
using Quillo.Game.Data.Files;
using Quillo.Game.Data.Maps;
using Quillo.Game.Home.Guides;
using Quillo.Game.Level.Events;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Robot;
using Quillo.Game.Level.Rules;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Sounds;
using Quillo.Game.Start;
using Quillo.Game.Start.Privacy;
using Quillo.Game.States;
using Quillo.Game.States.Scenes;
using Quillo.Game.World;

namespace Quillo.Game.DevTools;

/// <summary>Plays levels without a window in games of their own. Several may run at once on threads of their own.</summary>
/// <param name="assets">The built content.</param>
public sealed class LevelTrial(IAssetSource assets)
{
    /// <summary>Somebody who looks around before each tap.</summary>
    public static readonly PlayerHand CalmHand = new(1);

    /// <summary>Somebody who plays well and in no hurry.</summary>
    public static readonly PlayerHand GoodHand = new(0.7f);

    public static readonly PlayerHand QuickHand = RobotSettings.QuickHand;

    /// <summary>Somebody who looks twice before each tap, and now and then searches. Levels must not be a wall to them either.</summary>
    public static readonly PlayerHand SlowHand = new(1.6f, TapsPerSlip: 10);

    /// <summary>Nobody touches anything.</summary>
    public static readonly PlayerHand NoHand = new(0);

    /// <summary>Whoever improves the kitchen late is about a cell behind the game's advice.</summary>
    private const int LevelsOfCell = 10;

    private const int MostFrames = 60 * 60 * 20;

    private const int MostStartFrames = 60 * 60;

    private readonly ParsedTables _tables = new();

    /// <summary>All levels of the restaurants that have a kitchen.</summary>
    public IReadOnlyList<int> FindLevels()
    {
        using var host = Begin(seed: 1);
        return
        [
            .. Manager<MapConfigManager>.Instance.MapConfigDict
                .Where(map => host.Stage.Templates.Find($"UI/Cooking/Map{map.Key}/map{map.Key}") is not null)
                .SelectMany(map => map.Value.CopyConfigs)
                .Select(level => level.LevelId),
        ];
    }

    /// <summary>Plays a level from its beginning to its end.</summary>
    /// <inheritdoc cref="Start"/>
    public TrialResult Play(int levelId, int seed, PlayerHand hand)
    {
        using var host = Start(levelId, seed, hand);
        return Finish(host);
    }

    /// <summary>Plays an open level to its end.</summary>
    public static TrialResult Finish(HeadlessHost host)
    {
        var hasEnded = false;
        Manager<GameEventDispatcher>.Instance.AddListener(GameEventConst.C_GameEnd, (Action)(() => hasEnded = true));
        var game = Main.Game.GetTinyGame();
        var pace = new LevelPace();
        host.RunUntil(
            () =>
            {
                pace.Watch(game.LvCollection!, game.Robot.IsIdle, host.Stage.Time.Delta);
                return hasEnded;
            },
            MostFrames);

        var result = game.LvCollection!.LevelResult;
        return new TrialResult(
            result.LevelId, result.PassType, result.IsSuccess, result.CurrentScore, result.NeedScore, result.TriggeredFailedType, game.SceneTotalElapseTime, pace);
    }

    /// <summary>Opens a level in the kitchen that a player has there who follows the game's advice on upgrades.</summary>
    /// <param name="levelId">The level.</param>
    /// <param name="seed">The same seed plays the same game.</param>
    /// <param name="hand">Who plays.</param>
    /// <param name="enter">Enters a level of an event in place of the usual one.</param>
    public HeadlessHost Start(int levelId, int seed, PlayerHand hand, Action? enter = null)
    {
        var host = Begin(seed);
        PrepareKitchen(levelId, hand.LossesPerUpgrade > 0 ? levelId - LevelsOfCell : levelId);
        Manager<RobotSettings>.Instance.IsOn = hand.SecondsPerTap > 0;
        Manager<RobotSettings>.Instance.Hand = hand;
        if (enter is not null)
            enter();
        else
            CookingDataUtils.PlayLevel(levelId);
        host.RunUntil(static () => Main.Game.GetTinyGame() is { LvCollection: not null, IsPause: false }, MostFrames);
        return host;
    }

    /// <summary>Opens an endless evening that no mistake ends.</summary>
    /// <inheritdoc cref="Start"/>
    public HeadlessHost StartEvening(int seed, PlayerHand hand)
    {
        var host = Begin(seed);
        EventSamples.Run("EndlessMode");
        Manager<RobotSettings>.Instance.IsOn = true;
        Manager<RobotSettings>.Instance.Hand = hand;
        Manager<EndlessActivityModel>.Instance.Play([]);
        host.RunUntil(static () => Main.Game.GetTinyGame() is { LvCollection: not null, IsPause: false }, MostFrames);
        Main.Game.GetTinyGame().LvCollection!.CopyConfig.LevelFailType = (int)GameFailedTypeEnum.E_None;
        return host;
    }

    private HeadlessHost Begin(int seed)
    {
        var host = new HeadlessHost(new StageOptions { Assets = assets, Seed = seed });
        host.Stage.Time.StartWallClockAt(DateTimeOffset.UnixEpoch.AddYears(56));
        host.Stage.Services.Set(_tables);
        Manager<PreferenceStore>.Instance.SetInt(PrivacyModel.AgreedKey, 1);
        Manager<NewcomerSwitch>.Instance.IsOn = false;
        GameStart.Begin(host.Stage);
        Manager<AudioManager>.Instance.SoundClose = true;
        host.RunUntil(static () => SceneFsm.Instance.GetCurrSceneType() == SceneType.Login, MostStartFrames);
        SceneFsm.Instance.ChangeScene(SceneType.Loading, SceneType.Home);
        if (!host.RunUntil(static () => Main.Game.IsInHome(), MostStartFrames))
            throw new InvalidOperationException("The game does not reach the home, from which levels are entered.");

        // The first cupcakes are soon eaten: levels must be fair without them.
        Manager<StorageManager>.Instance.GetStorage<StorageCook>().BoostsData.Clear();
        return host;
    }

    /// <param name="levelId">The level that is played next.</param>
    /// <param name="advisedUntil">The player has all upgrades that the game advises up to this level.</param>
    private static void PrepareKitchen(int levelId, int advisedUntil)
    {
        var save = Manager<StorageManager>.Instance.GetStorage<StorageCook>();
        save.MaxLevel = levelId - 1;
        Manager<ClientMgr>.Instance.ReadStorage();
        var map = levelId / 1000;
        var kitchen = new StorageCookUpgradeData();
        foreach (var step in Manager<MapConfigManager>.Instance.MapConfigDict[map].UpgradeConfigs)
        {
            var id = $"{step.Id}";
            if (step.Level < GameCommonConst.C_MaxUpgradeLevel && step.RecommendLevel <= advisedUntil)
                kitchen.UpgradeLevels[id] = kitchen.UpgradeLevels.GetValueOrDefault(id) + 1;
        }

        save.UpgradeData.MapUpgradeData[$"{map}"] = kitchen;
    }
}
