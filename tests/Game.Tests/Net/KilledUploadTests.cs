/*
 * Plays through a chain of games against one server, each killed a few frames after it has asked
 * for an upload. Every new game starts from the folder that Kill returned for the one before and
 * must have the level that was last saved locally. A conflict event at any start or upload is
 * counted in questions, which has to stay zero. The last game is left running until its upload is
 * through.
 */
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Profiles;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Tests.Store;

namespace Quillo.Game.Tests.Net;

/// <summary>The game ends while the server gets its save, and always goes on from what is left.</summary>
public sealed class KilledUploadTests : ServerTest
{
    [Fact]
    public void Nothing_is_lost_and_nobody_is_asked_which_save_goes_on()
    {
        var access = new ServerAccess(Server.Address.TrimEnd('/'), Secret);
        // The fixed seed repeats the same wins and frames on each run.
        var random = new Random(1);
        var left = Directory.CreateTempSubdirectory("upload").FullName;
        var (level, questions) = (0, 0);
        for (var end = 0; end < Kills.Count(15); end++)
        {
            // Kept apart because left is pointed at the next folder before this one is deleted.
            var folder = left;
            using (var game = new StoreGame(access, folder, new StepRecord()))
            {
                game.Get<EventManager>().Subscribe<ProfileConflictEvent>(_ => questions++);
                var storage = game.Get<StorageManager>();
                Assert.Equal(level, storage.GetStorage<StorageCook>().MaxLevel);
                for (var wins = random.Next(1, 4); wins > 0; wins--)
                {
                    storage.GetStorage<StorageCook>().MaxLevel = ++level;
                    storage.SaveToLocal();
                    storage.SyncForceRemote = true;
                    // From 0 to 11 frames, so the kill can come before the upload has had a single
                    // frame, or well into it.
                    for (var frame = random.Next(12); frame > 0; frame--)
                        game.Step();
                }

                left = game.Kill();
            }

            Directory.Delete(folder, recursive: true);
        }

        using (var last = new StoreGame(access, left, new StepRecord()))
        {
            last.Get<EventManager>().Subscribe<ProfileConflictEvent>(_ => questions++);
            var save = last.Get<StorageManager>();
            // Without this, the rest of the last game's progress might not be asked for at once.
            save.SyncForceRemote = true;
            last.Until(() => !save.Versions.IsUploadDue);
            Assert.Equal((level, 0), (save.GetStorage<StorageCook>().MaxLevel, questions));
        }

        Directory.Delete(left, recursive: true);
    }
}
