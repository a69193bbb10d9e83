/*
 * Checks when a changed save reaches the disk: not in a plain frame, but when the stage is paused
 * and again when the host ends. Start builds a headless game with its preferences in a temporary
 * folder and a SaveKeeper in the scene. Cook changes the live record, while Saved loads the same
 * file afresh and so sees only what was written.
 */
using Quillo.Engine;
using Quillo.Engine.Content;
using Quillo.Engine.Hosting;
using Quillo.Engine.Objects;
using Quillo.Engine.Preferences;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;

namespace Quillo.Game.Tests.Sdk.Storage;

public sealed class SaveKeeperTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("save").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void What_is_due_is_saved_when_the_window_is_minimised_or_closed()
    {
        using (var game = Start())
        {
            Assert.Equal(0, Cook.LastAddEnergyTime);
            Cook.LastAddEnergyTime = 1;
            game.Step();
            Assert.Equal(0, Saved);
            game.Stage.Pause(true);
            Assert.Equal(1, Saved);

            game.Stage.Pause(false);
            Cook.LastAddEnergyTime = 2;
            // Disposed with the host, it raises 2 to 3 after the scene is gone; the 3 on disk
            // shows that the last save comes later still.
            game.Stage.Services.Set(new LateEarner());
        }

        Assert.Equal(3, Saved);
    }

    private static StorageCook Cook => Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    private long Saved => TestSave.OnDisk(_folder).Cook.LastAddEnergyTime;

    private HeadlessHost Start()
    {
        var game = new HeadlessHost(new StageOptions { Assets = new FolderAssets(_folder) });
        game.Stage.Services.Set<PreferenceStore>(new PreferenceFile(Path.Combine(_folder, "preferences.json")));
        new StorageSubSystem().Init();
        new SceneObject("Save").Add<SaveKeeper>();
        return game;
    }

    /// <summary>Ends after the scene is gone, and changes the save once more.</summary>
    private sealed class LateEarner : IDisposable
    {
        public void Dispose() => Cook.LastAddEnergyTime++;
    }
}
