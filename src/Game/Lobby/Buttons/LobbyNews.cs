using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Home.Guides;
using Quillo.Game.World;

namespace Quillo.Game.Lobby.Buttons;

/// <summary>
/// Decides which new buttons may come. One a visit comes flying, so that each gets its
/// moment; the others wait for the next visit, unless they stay for a time only.
/// </summary>
internal sealed class LobbyNews
{
    private readonly HashSet<string> _arriving = [];

    private static LobbyMemory Memory => Manager<LobbyMemory>.Instance;

    /// <summary>Whether a new button has come in this visit.</summary>
    public bool HasArrival { get; private set; }

    /// <summary>Whether a button may stand there in this visit.</summary>
    public bool MayShow(LobbyButton button)
    {
        if (!button.IsInColumn)
            return true;
        if (IsTooEarly(button))
            return false;
        if (Memory.HasCome(button))
            return true;
        if (!HasArrival)
            _arriving.Add(button.Name);
        else if (button.Place == LobbyPlace.Yours)
            return false;
        HasArrival = true;
        Memory.SetCome(button);
        return true;
    }

    /// <summary>True once, for the button that comes in this visit.</summary>
    public bool TakeArrival(LobbyButton button) => _arriving.Remove(button.Name);

    public static bool IsNew(LobbyButton button) => Memory.IsNew(button);

    public static void SetKnown(LobbyButton button)
    {
        if (button.IsInColumn)
            Memory.SetKnown(button);
    }

    /// <summary>A newcomer's first visit belongs to the room alone, and nothing is sold before there is something to love.</summary>
    private static bool IsTooEarly(LobbyButton button)
    {
        var sells = button.Place == LobbyPlace.Offer || button.Name == LobbyButtons.Store;
        return Manager<NewcomerSwitch>.Instance.IsOn && Manager<ClientMgr>.Instance.MainMaxLevel < (sells ? LevelIds.Third : LevelIds.Second);
    }
}
