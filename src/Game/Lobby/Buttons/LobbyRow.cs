using Quillo.Engine.Objects;
using Quillo.Game.Home.Buttons;

namespace Quillo.Game.Lobby.Buttons;

/// <summary>Buttons beside one another, as the menu, the tray and the ways have them. Its first child is what they are copies of.</summary>
internal sealed class LobbyRow(SceneObject row, Action<LobbyButton> onTap)
{
    private readonly SceneObject _template = row.Children[0];
    private readonly List<LobbyEntry> _entries = [];

    public int Count => _entries.Count;

    /// <summary>How many things wait behind all of them.</summary>
    public int Waiting
    {
        get
        {
            var waiting = 0;
            foreach (var entry in _entries)
                waiting += entry.Button.Waiting();
            return waiting;
        }
    }

    public void Show(List<LobbyButton> buttons)
    {
        if (IsChanged(buttons))
        {
            _entries.ForEach(static entry => entry.Object.Destroy());
            _entries.Clear();
            foreach (var button in buttons)
                _entries.Add(new LobbyEntry(_template.Clone(row), button, onTap));
        }

        foreach (var entry in _entries)
            entry.Refresh();
    }

    private bool IsChanged(List<LobbyButton> buttons)
    {
        if (buttons.Count != _entries.Count)
            return true;
        for (var i = 0; i < buttons.Count; i++)
        {
            if (buttons[i] != _entries[i].Button)
                return true;
        }

        return false;
    }
}
