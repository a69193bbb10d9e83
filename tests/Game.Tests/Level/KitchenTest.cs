/*
 * Sets up a restaurant's desk without playing through the menus, for tests of cookers and plates.
 * The constructor loads tables and sounds, Open builds the level, its map and the desk, and then
 * tests tap devices by name and let time pass. Open has to come first, because Level, Desk and the
 * lookups by name depend on it.
 */
using Quillo.Engine.Driving;
using Quillo.Engine.Objects;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Maps.Kitchen;
using Quillo.Game.Data.Worlds;
using Quillo.Game.Level;
using Quillo.Game.Level.Desk;
using Quillo.Game.Level.Devices;
using Quillo.Game.Level.Devices.Cookers;
using Quillo.Game.Level.Devices.Places;
using Quillo.Game.Level.Guests;
using Quillo.Game.Level.Pool;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Tests.Level;

/// <summary>A restaurant's desk with its real tables and template, and a finger to tap it.</summary>
public abstract class KitchenTest : WholeGameTest
{
    /// <summary>
    /// The tables must be loaded before the cookers' times can be set, as SetTimes writes into
    /// their rows.
    /// </summary>
    protected KitchenTest()
    {
        Manager<GameConfigManager>.Instance.InitConfigs();
        Manager<WorldConfigManager>.Instance.InitConfigs();
        Manager<MapConfigManager>.Instance.InitConfigs();
        Stage.Audio.Sounds.Load(AudioManager.SoundFolder);
        foreach (var row in Tables(1).CookRegionConfigs)
            SetTimes(row);
    }

    /// <summary>
    /// The constructor overwrites cooking times in tables that are reached through a shared
    /// manager.
    /// </summary>
    protected override bool ChangesTables => true;

    protected LevelCollection Level { get; private set; } = null!;

    protected static MapConfigSet Tables(int map) => Manager<MapConfigManager>.Instance.MapConfigDict[map];

    protected DeskController Desk => Level.DeskCtr;

    protected void Open(int levelId, params BoostTypeEnum[] boosts)
    {
        Level = new LevelCollection(levelId, boosts, []);
        // Made for what its constructor does with the level; the object itself is not needed here.
        _ = new CustomerManager(Level);
        var root = Stage.Services.Find<UIRoot>()!;
        root.SwitchCanvasScaler(isInCooking: true);
        Manager<GameItemPool>.Instance.TryInit();
        var map = Stage.Templates.Make($"UI/Cooking/Map{Level.MapId}/map{Level.MapId}", root.Root)!;
        map.Add<DeskController>().Init(Level);
        Manager<GameItemPool>.Instance.PreloadGame(Level);
        // Comes after Init, since Desk is read from the level at this point and the ticker keeps
        // that desk.
        map.Add(new Ticker { Desk = Desk });
    }

    protected CookComponent Cooker(string name) => Find<CookComponent>(name);

    protected PlateComponent Plate(string name) => Find<PlateComponent>(name);

    /// <summary>What lies on a plate, by its name in the tables; empty for nothing.</summary>
    protected string OnPlate(string name) =>
        Level.MapConfigSet.GetFoodConfigByFoodId(Plate(name).CurrentFoodId)?.Name ?? "";

    /// <summary>
    /// Throws for a name that is not in the tables, so a misspelt food fails here and not later in
    /// a test.
    /// </summary>
    protected int FoodId(string name) => Level.MapConfigSet.FoodConfigs.First(food => food.Name == name).Id;

    protected SceneObject Node(string path) => Desk.Object.Find(path) ?? throw new ArgumentException($"There is no '{path}'.");

    /// <summary>Taps the middle of each device's zone, one after another.</summary>
    protected void Tap(params string[] devices)
    {
        // The game goes on starting, and opens its first window over this kitchen.
        new ObjectFinder(Stage).FindShown("Login")?.SetActive(false);
        foreach (var device in devices)
        {
            var zone = Node("ResponseArea/" + device).Transform;
            // Half the size is added to the corner: a corner at (-50, -20) and a size of (100, 40)
            // give (0, 0), which is then turned into world coordinates.
            TapAt(zone.ToWorld(zone.Corner + (zone.Size / 2)));
        }
    }

    protected void TapAt(System.Numerics.Vector2 world)
    {
        var place = Stage.UiCamera.ToScreen(world);
        // Press and release get a frame each. If both were reported before one step, the game
        // would not see the finger down.
        Stage.Pointer.Report(place, down: true);
        Host.Step();
        Stage.Pointer.Report(place, down: false);
        Host.Step();
    }

    /// <summary>
    /// Counts 60 frames to the second, so 0.2 seconds are 12 frames. Rounding keeps a product just
    /// below a whole number from losing a frame.
    /// </summary>
    protected void Wait(float seconds) => Host.Run((int)MathF.Round(seconds * 60));

    /// <summary>The diner's cookers take the seconds that the tests count with, however its levels are balanced.</summary>
    private static void SetTimes(CookRegionConfig cooker)
    {
        if (cooker.Name == "Grill")
            cooker.PhaseTime2 = [3.5f, 2.9f, 2.3f];
        // Cookers not named here keep the times from their tables.
        cooker.PhaseTime1 = cooker.Name switch
        {
            "Pan" => [5, 4, 3],
            "Grill" => [4, 3.3f, 2.6f],
            "Fryer" => [7, 5.8f, 4.6f],
            "Shake" => [9, 7.4f, 5.8f],
            _ => cooker.PhaseTime1,
        };
    }

    private T Find<T>(string name)
        where T : BaseComponent => Node(name).Get<T>()!;

    /// <summary>Lets the desk live, as the level does.</summary>
    private sealed class Ticker : Behaviour, IUpdate
    {
        public required DeskController Desk { get; init; }

        /// <summary>
        /// Hands on the time of the current frame, so cooking advances with each Host.Step.
        /// </summary>
        public void Update() => Desk.Tick(Stage.Time.Delta);
    }
}
