/*
 * Wraps a PreferenceStore, a StorageManager over it and an initialised StorageSubSystem, so that a
 * test gets a ready save from one constructor call. Two instances over the same store or folder
 * play a game before and after a restart.
 */
using System.Runtime.CompilerServices;
using Quillo.Engine.Preferences;
using Quillo.Game.Sdk.Core.Ciphers;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Color;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Sdk.Storage.Records.Main;

namespace Quillo.Game.Tests.Sdk.Storage;

/// <summary>A loaded save, on disk when a folder is given.</summary>
internal sealed class TestSave
{
    public TestSave(PreferenceStore? preferences = null)
    {
        Preferences = preferences ?? new PreferenceStore();
        // The clock reads Now at each call, so a test moves time by setting it. A value from an
        // object initializer comes only after Init has run with the default.
        Manager = new StorageManager(Preferences, new RijndaelManager(Preferences.Secret), () => Now);
        new StorageSubSystem(Manager).Init();
    }

    public PreferenceStore Preferences { get; }

    public StorageManager Manager { get; }

    public long Now { get; set; } = 1_777_000_000_000;

    public StorageCommon Common => Manager.GetStorage<StorageCommon>();

    public StorageMain Main => Manager.GetStorage<StorageMain>();

    public StorageColor Color => Manager.GetStorage<StorageColor>();

    public StorageCook Cook => Manager.GetStorage<StorageCook>();

    public ulong Version => Manager.Versions.LocalVersion;

    public static TestSave OnDisk(string folder) => new(new PreferenceFile(Path.Combine(folder, "preferences.json")));

    /// <summary>
    /// The compiler fills in the path of the calling source file; the text is looked for beside it.
    /// </summary>
    public static string Text(string file, [CallerFilePath] string here = "") =>
        File.ReadAllText(Path.Combine(Path.GetDirectoryName(here)!, file));
}
