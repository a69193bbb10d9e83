/*
 * Sorts the buttons that may be seen in the current home into one list for each part of the
 * screen. Look empties and refills the same list objects on each call, so whoever keeps a
 * reference sees the contents change and must copy what should last.
 */
using Quillo.Game.Home.Buttons;
using Quillo.Game.World;

namespace Quillo.Game.Lobby.Buttons;

/// <summary>Which buttons stand where now. It looks every second, and so makes no garbage.</summary>
internal sealed class LobbyOrder
{
    public List<LobbyButton> Left { get; } = [];

    /// <summary>Events, and below them offers.</summary>
    public List<LobbyButton> Right { get; } = [];

    public List<LobbyButton> Ways { get; } = [];

    public List<LobbyButton> Top { get; } = [];

    public List<LobbyButton> Menu { get; } = [];

    public void Look(IList<LobbyButton> buttons)
    {
        Left.Clear();
        Right.Clear();
        Ways.Clear();
        Top.Clear();
        Menu.Clear();
        var home = Manager<FSModel>.Instance.IsInFSHome ? LobbyHomes.Street : LobbyHomes.Own;
        var events = 0;
        for (var i = 0; i < buttons.Count; i++)
        {
            if ((buttons[i].Homes & home) == 0 || !buttons[i].IsShown())
                continue;
            // Events go in ahead of everything else, with the given order kept within both groups:
            // offer A, event B, offer C, event D end up as B, D, A, C.
            if (buttons[i].Place == LobbyPlace.Event)
                Right.Insert(events++, buttons[i]);
            else
                ListOf(buttons[i].Place).Add(buttons[i]);
        }
    }

    private List<LobbyButton> ListOf(LobbyPlace place) => place switch
    {
        LobbyPlace.Yours => Left,
        LobbyPlace.Way => Ways,
        LobbyPlace.Top => Top,
        LobbyPlace.Menu => Menu,
        _ => Right,
    };
}
