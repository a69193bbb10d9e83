using System.Diagnostics;
using Quillo.Engine.Preferences;
using Quillo.Game.Sdk.Core.Ciphers;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Sdk.Storage.Records.Cook;

namespace Quillo.Game.Tests.Sdk.Storage;

/// <summary>
/// A program that earns gems or active days in every frame and reports each frame, until it is killed. It has few
/// records, so that it starts fast, but a text as long as that of a whole save.
/// </summary>
internal sealed class KilledGame
{
    public const string Gems = "gems";
    public const string Days = "days";

    /// <summary>Days are saved after as many frames at the latest, gems in every frame.</summary>
    public const int FramesPerSave = 6;

    private const float Frame = 1 / 60f;
    private const int TextLength = 100_000;

    // Ends the program if nobody is left to kill it.
    private const int LastFrame = 3000;

    private readonly PreferenceFile _preferences;
    private readonly StorageManager _storage;
    private readonly StorageCookDiamond _gems = new();
    private readonly StorageActiveData _days = new();

    public KilledGame(string folder)
    {
        _preferences = new PreferenceFile(Path.Combine(folder, "preferences.json"));
        _storage = new StorageManager(_preferences, new RijndaelManager(_preferences.Secret), () => 0)
        {
            LocalInterval = (FramesPerSave - 0.5f) * Frame,
        };
        _storage.Init(_gems, _days, new StorageConfigHub { Module = new string('a', TextLength) });
    }

    public int GemsHeld => _gems.GetValue();

    public int DaysCounted => (int)_days.TotalActiveDays;

    public ulong Version => _storage.Versions.LocalVersion;

    public PreferenceNotice? Notice => _preferences.TakeNotice();

    public static Process Start(string folder, string earns) =>
        Process.Start(new ProcessStartInfo("dotnet", [typeof(KilledGame).Assembly.Location, nameof(KilledGame), folder, earns])
        {
            RedirectStandardOutput = true,
        })!;

    public void Play(string earns)
    {
        using var report = Console.OpenStandardOutput();
        for (var frame = 0; frame < LastFrame; frame++)
        {
            if (earns == Gems)
                _gems.SetValue(GemsHeld + 1);
            else
                _days.TotalActiveDays++;
            _storage.Update(Frame);
            report.WriteByte(0);
        }
    }
}
