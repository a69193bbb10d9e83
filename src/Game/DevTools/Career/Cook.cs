using Quillo.Game.Level.Host;
using Quillo.Game.States;

namespace Quillo.Game.DevTools.Career;

/// <summary>Whether the automatic player may cook for somebody who plays by taps.</summary>
internal static class Cook
{
    /// <summary>A level runs, and no guide wants the player's own hands.</summary>
    public static bool IsAtWork =>
        Main.Game.GetTinyGame().LvCollection is { SceneFsmGame.IsPause: false, DeskCtr: { IsDestroyed: false, Taps.AllowClickDesk: true } };
}
