using Quillo.Game.Home.Buttons;
using Quillo.Game.World;

namespace Quillo.Game.Lobby.Buttons;

/// <summary>Which buttons stand where now, and in which order. It looks every second, and so makes no garbage.</summary>
internal sealed class LobbyOrder(LobbyNews news)
{
    private readonly List<long> _ends = [];

    public List<LobbyButton> Left { get; } = [];

    /// <summary>Events, challenges and offers; of each, what ends first comes first.</summary>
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
        _ends.Clear();
        var home = Manager<FSModel>.Instance.IsInFSHome ? LobbyHomes.Street : LobbyHomes.Own;
        for (var i = 0; i < buttons.Count; i++)
        {
            if ((buttons[i].Homes & home) != 0 && buttons[i].IsShown() && news.MayShow(buttons[i]))
                Add(buttons[i]);
        }
    }

    private void Add(LobbyButton button)
    {
        switch (button.Place)
        {
            case LobbyPlace.Yours:
                Left.Add(button);
                break;
            case LobbyPlace.Way:
                Ways.Add(button);
                break;
            case LobbyPlace.Top:
                Top.Add(button);
                break;
            case LobbyPlace.Menu:
                Menu.Add(button);
                break;
            default:
                AddEnding(button);
                break;
        }
    }

    private void AddEnding(LobbyButton button)
    {
        var end = button.SecondsLeft?.Invoke() ?? long.MaxValue;
        var at = Right.Count;
        while (at > 0 && (Right[at - 1].Place > button.Place || (Right[at - 1].Place == button.Place && _ends[at - 1] > end)))
            at--;
        Right.Insert(at, button);
        _ends.Insert(at, end);
    }
}
