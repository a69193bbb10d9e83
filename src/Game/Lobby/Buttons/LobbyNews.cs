using Quillo.Game.Home.Buttons;

namespace Quillo.Game.Lobby.Buttons;

/// <summary>Knows which buttons are new to the player. The first of them in a visit comes flying.</summary>
internal sealed class LobbyNews
{
    private string? _arriving;

    private static LobbyMemory Memory => Manager<LobbyMemory>.Instance;

    /// <summary>Whether a new button has come in this visit.</summary>
    public bool HasArrival { get; private set; }

    /// <summary>The button stands at home from now on.</summary>
    public void Meet(LobbyButton button)
    {
        if (!button.IsInColumn || Memory.HasCome(button))
            return;
        if (!HasArrival)
            _arriving = button.Name;
        HasArrival = true;
        Memory.SetCome(button);
    }

    /// <summary>True once, for the button that comes flying.</summary>
    public bool TakeArrival(LobbyButton button)
    {
        if (button.Name != _arriving)
            return false;
        _arriving = null;
        return true;
    }

    public static bool IsNew(LobbyButton button) => Memory.IsNew(button);

    public static void SetKnown(LobbyButton button)
    {
        if (button.IsInColumn)
            Memory.SetKnown(button);
    }
}
