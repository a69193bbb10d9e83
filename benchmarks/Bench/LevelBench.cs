using System.Diagnostics;
using Quillo.Engine;
using Quillo.Engine.Content;
using Quillo.Game;
using Quillo.Game.DevTools;
using Quillo.Game.Level.Guests;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Robot;
using Quillo.Game.States;

namespace Quillo.Bench;

/// <summary>What the game itself costs while a level runs.</summary>
internal static class LevelBench
{
    private const int BusiestLevel = 3103;
    private const int Guests = 4;
    private const int CookersAtWork = 5;
    private const int MostFrames = 60 * 600;

    /// <summary>Guests and cookers hardly get on, so that all stay busy while everything moves as usual.</summary>
    private const float NearStandstill = 0.0001f;

    private static readonly Lazy<FrameFigures> Figures = new(() => FrameBenchWindow.Measure(Begin));

    public static double Frame() => Figures.Value.Ratio;

    public static double Allocation() => Figures.Value.BytesPerFrame;

    /// <summary>How many seconds of a level one core plays in a second, over the last levels of all restaurants.</summary>
    public static double Speed()
    {
        var trial = new LevelTrial(new FolderAssets(Checkout.Content));
        trial.Play(BusiestLevel, seed: 2, LevelTrial.QuickHand);
        var played = 0.0;
        var taken = TimeSpan.Zero;
        foreach (var level in new[] { 1103, 2103, 3103 })
        {
            using var host = trial.Start(level, seed: 1, LevelTrial.QuickHand);
            var began = Stopwatch.GetTimestamp();
            played += LevelTrial.Finish(host).Seconds;
            taken += Stopwatch.GetElapsedTime(began);
        }

        return played / taken.TotalSeconds;
    }

    private static Stage Begin()
    {
        var host = new LevelTrial(new FolderAssets(Checkout.Content)).Start(BusiestLevel, seed: 1, LevelTrial.QuickHand);
        host.RunUntil(IsBusy, MostFrames);
        Manager<RobotSettings>.Instance.IsOn = false;
        Main.Game.GetTinyGame().SetSpeedRatio(NearStandstill);
        return host.Stage;
    }

    private static bool IsBusy()
    {
        var level = Main.Game.GetTinyGame().LvCollection!;
        return level.CustomerMgr.Customers.Count(static guest => guest.State == CustomerStateEnum.E_WaitFinishing) == Guests
            && level.DeskCtr.CookComponents.Count(static cooker => cooker is { IsUnlock: true, IsIdle: false, IsWork: true }) >= CookersAtWork;
    }
}
