using Quillo.Game.Home.Buttons;

namespace Quillo.Game.Lobby.Buttons;

/// <summary>Knows which buttons are new to the player. The first of them in a visit comes flying.</summary>
internal sealed class LobbyNews
{
    private static LobbyMemory Memory => Manager<LobbyMemory>.Instance;

    /// <summary>Whether a new button has come in this visit.</summary>
    public bool HasArrival { get; private set; }

    /// <summary>The button has its place beside the room from now on. What lies in a tray is met when it gets one.</summary>
    /// <returns>Whether it comes flying.</returns>
    public bool Meet(LobbyButton button)
    {
        if (Memory.HasCome(button))
            return false;
        Memory.SetCome(button);
        var isFirst = !HasArrival;
        HasArrival = true;
        return isFirst;
    }

    public static bool IsNew(LobbyButton button) => Memory.IsNew(button);

    public static void SetKnown(LobbyButton button)
    {
        if (button.IsInColumn)
            Memory.SetKnown(button);
    }
}
