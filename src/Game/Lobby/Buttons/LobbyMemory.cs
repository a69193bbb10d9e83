/*
 * Remembers one state per button name, "new" or "known", together with the button's round, so that
 * a button counts as unseen again once its round changes. Writes go to a cache and to the save,
 * and reads ask the save only when the cache holds nothing for the current round. Opening a
 * button's window marks it known, and a replaced profile empties the cache.
 */
using Quillo.Game.Data;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Profiles;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Lobby.Buttons;

/// <summary>Keeps in the save which buttons have come to the home, and behind which the player has looked, by whatever way.</summary>
internal sealed class LobbyMemory
{
    private const string Key = "Lobby_";
    private const string Arrived = "new";
    private const string Known = "known";

    private readonly Dictionary<string, (string Round, string State)> _states = [];

    public LobbyMemory()
    {
        Manager<UIManager>.Instance.Opening += OnOpening;
        Manager<EventManager>.Instance.Subscribe<ProfileReplacedEvent>(_ => _states.Clear());
    }

    public bool HasCome(LobbyButton button) => StateOf(button).Length > 0;

    public bool IsNew(LobbyButton button) => StateOf(button) == Arrived;

    public void SetCome(LobbyButton button) => SetState(button, Arrived);

    public void SetKnown(LobbyButton button) => SetState(button, Known);

    private void OnOpening(string window)
    {
        foreach (var button in Manager<LobbyButtons>.Instance.All)
        {
            // A prefix is enough, so a button whose Window is "Shop" also becomes known through
            // "ShopSale". An empty Window is left out because every name starts with it.
            if (button is { IsInColumn: true, Window.Length: > 0 } && window.StartsWith(button.Window, StringComparison.Ordinal) && button.IsShown())
                SetKnown(button);
        }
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
        // The saved text is state and round in one: for round "7", "new7" gives new, while "new6"
        // matches neither and gives empty. That empty result is cached as well.
        var state = saved == Arrived + round ? Arrived : saved == Known + round ? Known : "";
        _states[button.Name] = (round, state);
        return state;
    }
}
