/*
 * Measures the save in two ways, both on the large one that MakeFullSave builds. Time writes it
 * with the game's own ToJson and with the JSON library from equivalent plain classes, and compares
 * the two durations. Allocation changes a few values and calls Update in each frame, and counts
 * the bytes which that takes on the current thread.
 */
using System.Diagnostics;
using System.Text.Encodings.Web;
using System.Text.Json;
using Quillo.Engine.Preferences;
using Quillo.Game.Sdk.Core.Ciphers;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Color;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Sdk.Storage.Records.Main;

namespace Quillo.Bench;

/// <summary>What the save costs the frames in which it is written, and those in which it only changes.</summary>
internal static class SaveBench
{
    /// <summary>
    /// Time drops the first 200 ratios, sorts the rest and takes the one at index 100, their
    /// median. Allocation uses the same number as its count of frames.
    /// </summary>
    private const int Rounds = 400;

    /// <summary>
    /// Time to write the save of a player who has seen a lot, over the time that the JSON library needs for the same
    /// text from plain classes.
    /// </summary>
    public static double Time()
    {
        var storage = MakeFullSave();
        var text = storage.ToJson();
        // The roots stand in the order in which the save writes them, since the texts are compared
        // character by character below.
        var type = new PlainClasses().MakeRoot(typeof(StorageCommon), typeof(StorageMain), typeof(StorageColor), typeof(StorageCook));
        // The plain classes have nothing but fields, which the library skips unless told
        // otherwise. The encoder and the float converter bring its output in line with the save's
        // text.
        var options = new JsonSerializerOptions
        {
            IncludeFields = true,
            Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
            Converters = { new FloatWithPoint() },
        };
        var plain = JsonSerializer.Deserialize(text, type, options);
        // The ratio only means something if both sides write the same text, so any difference
        // stops the measurement.
        if (JsonSerializer.Serialize(plain, type, options) != text)
            throw new InvalidOperationException("The plain classes give another text.");

        var ratios = new List<double>();
        for (var round = 0; round < Rounds; round++)
        {
            // Both are timed in every round, so that a slow spell of the machine weighs on both.
            var game = Measure(() => storage.ToJson());
            ratios.Add(game / Measure(() => JsonSerializer.Serialize(plain, type, options)));
        }

        // The first rounds also compile the code.
        return ratios.Skip(Rounds / 2).Order().ElementAt(Rounds / 4);
    }

    /// <summary>Bytes allocated by a frame that changes the save but does not write it.</summary>
    public static double Allocation()
    {
        var storage = MakeFullSave();
        var cook = storage.GetStorage<StorageCook>();
        // An interval that these short steps never reach, so that Update does not write the save
        // while bytes are counted.
        storage.LocalInterval = float.MaxValue;
        // A first run of the same frames, so that compiling and first-time work are over before
        // the count begins.
        for (var frame = 0; frame < Rounds; frame++)
            Play(frame);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var frame = 0; frame < Rounds; frame++)
            Play(frame);
        return (GC.GetAllocatedBytesForCurrentThread() - before) / (double)Rounds;

        void Play(int frame)
        {
            // Three depths of change: a value of the record itself, a dictionary entry, and a
            // counter in a record three levels down. The keys exist already because MakeFullSave
            // put them there, so no dictionary grows.
            cook.LastAddEnergyTime = frame;
            cook.BoostsBuyData["1"] = frame;
            cook.UpgradeData.MapUpgradeData["1"].LevelResults["1"].FailedCount++;
            storage.Update(1 / 60f);
        }
    }

    private static double Measure(Action action)
    {
        var start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMicroseconds;
    }

    private static StorageManager MakeFullSave()
    {
        var preferences = new PreferenceStore();
        // The clock stands still, so the time of the run does not find its way into the save.
        var storage = new StorageManager(preferences, new RijndaelManager(preferences.Secret), () => 1_777_000_000_000);
        new StorageSubSystem(storage).Init();
        var cook = storage.GetStorage<StorageCook>();
        var home = storage.GetStorage<StorageMain>().HomeData;
        cook.BoostsBuyData["1"] = 0;
        // 12 maps of 60 levels give 720 results, and as many enter times and upgrade levels.
        for (var map = 1; map <= 12; map++)
        {
            var kitchen = cook.UpgradeData.MapUpgradeData[$"{map}"] = new StorageCookUpgradeData { Mapid = map };
            for (var level = 1; level <= 60; level++)
            {
                kitchen.LevelResults[$"{level}"] = new StorageCookLevelResult { Success = true, Score = 1000 * level };
                kitchen.LevelEnterTime[$"{level}"] = level;
                kitchen.UpgradeLevels[$"{level}"] = 3;
            }
        }

        for (var id = 1; id <= 400; id++)
        {
            home.Nodes[id] = new StorageNodeItem { Id = id, ItemIndex = id % 3, HadState = "1,1,1" };
            cook.Gallery.CardsDict[id] = new StorageGalleryCard { CardId = id };
            cook.SaleData[$"sale-{id}"] = new StorageCookSale { BuyCount = 1, LastPopTime = 1_777_000_000_000 };
        }

        return storage;
    }
}
