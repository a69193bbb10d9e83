using Quillo.Engine;
using Quillo.Engine.Content;
using Quillo.Engine.Diagnostics;
using Quillo.Engine.Driving;
using Quillo.Engine.Hosting;
using Quillo.Engine.Preferences;
using Quillo.Game.Activities.DailyBonus;
using Quillo.Game.Data.Files;
using Quillo.Game.DevTools;
using Quillo.Game.Home;
using Quillo.Game.Home.Guides;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Start;
using Quillo.Game.Start.Privacy;
using Quillo.Game.Systems;
using Quillo.Game.Wallets;

namespace Quillo.Game.Tests;

/// <summary>
/// The whole game on its real content, without a window. A test drives it by the same commands as a script, and must
/// end without a logged problem unless it says so.
/// </summary>
public abstract class WholeGameTest : IDisposable
{
    private static readonly Lazy<IAssetSource> BuiltContent = new(() => new FolderAssets(FindContent()));

    protected WholeGameTest()
    {
        Host = new HeadlessHost(new StageOptions { Assets = Content, Seed = 1 });
        Stage.Services.Set(new AssetPlaces { DataFolder = DataFolder });
        if (!ChangesTables)
            Stage.Services.Set(SharedTables);
        Stage.Log.Written += Log.Add;
        Stage.Time.StartWallClockAt(new DateTimeOffset(2026, 5, 1, 9, 0, 0, TimeSpan.Zero));
        if (!MeetsTerms)
            Manager<PreferenceStore>.Instance.SetInt(PrivacyModel.AgreedKey, 1);
        Manager<NewcomerSwitch>.Instance.IsOn = IsNewcomer;
        AddServices();
        GameStart.Begin(Stage);
    }

    internal static IAssetSource Content => BuiltContent.Value;

    /// <summary>The tables of <see cref="Content"/>, which all games read once.</summary>
    internal static ParsedTables SharedTables { get; } = new();

    /// <summary>The test changes rows of tables, which other games must not see. Levels are each game's own anyway.</summary>
    protected virtual bool ChangesTables => false;

    /// <summary>The player is new, and is asked to accept the terms.</summary>
    protected virtual bool MeetsTerms => false;

    /// <summary>The player hears the stories and follows the guides, which would only stand in the way of other tests.</summary>
    protected virtual bool IsNewcomer => false;

    protected HeadlessHost Host { get; }

    /// <summary>There only when the game keeps files, which no other test may find in its way.</summary>
    protected string DataFolder { get; } = Path.Combine(Path.GetTempPath(), $"quillo-{Guid.NewGuid():N}");

    protected Stage Stage => Host.Stage;

    protected List<LogEntry> Log { get; } = [];

    protected bool ExpectsProblems { get; set; }

    public void Dispose()
    {
        GC.SuppressFinalize(this);
        Host.Dispose();
        if (Directory.Exists(DataFolder))
            Directory.Delete(DataFolder, recursive: true);
        if (!ExpectsProblems)
            Assert.DoesNotContain(Log, entry => entry.Level >= LogLevel.Missing);
    }

    /// <summary>Puts in place what the program around the game would bring.</summary>
    protected virtual void AddServices()
    {
    }

    /// <summary>Follows script commands, one a line, and fails with the line that fails.</summary>
    protected void Play(string commands)
    {
        var script = new DriveScript("test", commands);
        GameCommands.AddTo(script);
        script.Start(new DriveContext(Stage, TextWriter.Null, static _ => { }));
        while (!script.IsDone && script.Failure is null)
            Host.Step();
        Assert.True(script.Failure is null, script.Failure);
    }

    /// <summary>It would greet the player before anything else.</summary>
    protected static void TakeDailyGift()
    {
        for (var day = 1; day <= DailyBonusModel.DailyDays; day++)
            Manager<DailyBonusModel>.Instance.ClaimBonus(day, disEvent: true, ratio: 1);
    }

    /// <summary>Whoever leaves a won level by its cross and can pay for a piece of the room comes home for that, and nothing else opens there.</summary>
    protected static void FurnishRoom()
    {
        var room = GlobalSystem<LevelManager>.Instance.CurrentRoomLevel!;
        room.Clean();
        room.SetFinished(true);
        room.SetRewarded();
        room.EndCelebration();
    }

    /// <summary>A new player gets a little of everything, which would only stand in the way of sums.</summary>
    protected static void EmptyPockets()
    {
        Manager<StorageManager>.Instance.GetStorage<StorageCook>().BoostsData.Clear();
        Manager<CoinModel>.Instance.SetCoin(0, disEvent: true);
        Manager<DiamondModel>.Instance.SetDiamondNumber(0);
    }

    private static string FindContent()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            var built = Path.Combine(folder.FullName, "artifacts", "content");
            if (Directory.Exists(built))
                return built;
        }

        throw new DirectoryNotFoundException("The content is not built: run ./test, or the content build by itself.");
    }
}
