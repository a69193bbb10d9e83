using Quillo.Game.Data;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Home.Guides;
using Quillo.Game.World;

namespace Quillo.Game.Lobby.Buttons;

/// <summary>
/// Remembers in the save which buttons the player knows. One new button a visit comes flying, so that each gets its
/// moment; the others wait for the next visit, unless they stay for a time only.
/// </summary>
internal sealed class LobbyNews
{
    private const string Key = "Lobby_";
    private const string Arrived = "new";
    private const string Known = "known";

    private readonly HashSet<string> _arriving = [];
    private readonly Dictionary<string, (string Round, string State)> _states = [];

    /// <summary>Whether a new button has come in this visit.</summary>
    public bool HasArrival { get; private set; }

    /// <summary>Whether a button may stand there in this visit.</summary>
    public bool MayShow(LobbyButton button)
    {
        if (!button.IsInColumn)
            return true;
        if (IsTooEarly(button))
            return false;
        if (StateOf(button).Length > 0)
            return true;
        if (!HasArrival)
            _arriving.Add(button.Name);
        else if (button.Place == LobbyPlace.Yours)
            return false;
        HasArrival = true;
        SetState(button, Arrived);
        return true;
    }

    /// <summary>True once, for the button that comes in this visit.</summary>
    public bool TakeArrival(LobbyButton button) => _arriving.Remove(button.Name);

    public bool IsNew(LobbyButton button) => StateOf(button) == Arrived;

    public void SetKnown(LobbyButton button)
    {
        if (button.IsInColumn)
            SetState(button, Known);
    }

    /// <summary>A newcomer's first visit belongs to the room alone, and nothing is sold before there is something to love.</summary>
    private static bool IsTooEarly(LobbyButton button)
    {
        var sells = button.Place == LobbyPlace.Offer || button.Name == LobbyButtons.Store;
        return Manager<NewcomerSwitch>.Instance.IsOn && Manager<ClientMgr>.Instance.MainMaxLevel < (sells ? LevelIds.Third : LevelIds.Second);
    }

    private void SetState(LobbyButton button, string state)
    {
        var round = button.Round();
        _states[button.Name] = (round, state);
        CookingDataUtils.SetStorageExtensionData(Key + button.Name, state + round);
    }

    /// <summary>Empty for a button, or a round, that the player has never seen.</summary>
    private string StateOf(LobbyButton button)
    {
        var round = button.Round();
        if (_states.TryGetValue(button.Name, out var known) && known.Round == round)
            return known.State;
        var saved = CookingDataUtils.GetStorageExtensionData(Key + button.Name);
        var state = saved == Arrived + round ? Arrived : saved == Known + round ? Known : "";
        _states[button.Name] = (round, state);
        return state;
    }
}
