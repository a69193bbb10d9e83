using Quillo.Engine;
using Quillo.Engine.Routines;
using Quillo.Game.Events;

namespace Quillo.Game.UI.Badges;

/// <summary>
/// Knows what waits for the player. Keys with dots make a tree: what waits behind "menu.mailbox" also shows on "menu".
/// Nothing of it is saved.
/// </summary>
public sealed class RedPointCenter
{
    /// <summary>Parents come before their children.</summary>
    private static readonly string[] Keys =
    [
        "menu",
        "menu.dailybonus",
        "menu.fbfriends",
        "menu.set",
        "menu.set.contact_us",
        "menu.mailbox",
        "menu.mailbox.system",
        "menu.mailbox.friend",
        "store",
        "storeNewChef",
        "dailyTask",
        "achievement",
        "cookingFund",
    ];

    private readonly Dictionary<string, RedPointConfig> _badges = [];

    public RedPointCenter()
    {
        foreach (var key in Keys)
        {
            var badge = new RedPointConfig(key, _badges.Count, FindParent(key));
            badge.Parent?.Children.Add(badge);
            _badges.Add(key, badge);
        }
    }

    private static Stage Stage => Stage.Current;

    public RedPointConfig? FindKey(string key) => _badges.GetValueOrDefault(key);

    /// <summary>What waits behind a key; 0 for an unknown one.</summary>
    public int Get(string key) => FindKey(key)?.Value ?? 0;

    /// <summary>Says how much waits behind a key that has none below it.</summary>
    public void Set(string key, int value)
    {
        if (FindKey(key) is not { } badge)
        {
            Stage.Log.Error($"There is no badge '{key}'.");
            return;
        }

        if (!badge.Leaf)
        {
            Stage.Log.Error($"The badge '{key}' counts those below it and can't be set.");
            return;
        }

        if (badge.Value == value)
            return;
        badge.Value = value;
        Stage.Routines.Start(TellLater(badge.Index, value));
        for (var above = badge.Parent; above is not null; above = above.Parent)
        {
            if (above.ValueOfChildren == above.Value)
                break;
            above.Value = above.ValueOfChildren;
            Tell(above.Index, above.Value);
        }
    }

    private static IEnumerator<Wait?> TellLater(int index, int value)
    {
        yield return Wait.EndOfFrame;
        Tell(index, value);
    }

    private static void Tell(int index, int value) =>
        Manager<EventDispatcher>.Instance.DispatchEvent(new RedPointEvent(index, value));

    private RedPointConfig? FindParent(string key)
    {
        for (var dot = key.LastIndexOf('.'); dot > 0; dot = key.LastIndexOf('.', dot - 1))
        {
            if (_badges.TryGetValue(key[..dot], out var parent))
                return parent;
        }

        return null;
    }
}
