using Quillo.Engine;
using Quillo.Game.Sdk.Core.Device;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Systems;

namespace Quillo.Game.UI.Windows;

/// <summary>
/// Decides who answers the back key when no window takes it: the screen that shows, and at last the question whether to
/// leave the game.
/// </summary>
public sealed class BackEventManager : GlobalSystem<BackEventManager>, IInitable
{
    private const int LastPriority = 1000;

    private readonly List<ActionItem> _actionHandlers = [];

    /// <summary>Asks the player whether to leave, when nobody else answers the key.</summary>
    public Action? Last { get; set; }

    /// <summary>Nobody is asked whether to leave.</summary>
    public bool ForbidenExit { get; set; }

    public void Init()
    {
        Manager<Device>.Instance.AddBackButtonCallback(Back);
        Add(new ActionItem(HandleBackAction, LastPriority, nameof(HandleBackAction)));
    }

    public void Release() => Manager<Device>.Instance.RemoveBackButtonCallback(Back);

    /// <param name="handler">True when it has answered the key.</param>
    /// <param name="priority">The lower ones are asked first.</param>
    /// <param name="name">For the log.</param>
    public static void Subscribe(Func<bool>? handler, int priority, string name)
    {
        if (handler is not null)
            Instance.Add(new ActionItem(handler, priority, name));
    }

    public static void UnSubscribe(Func<bool> handler, int priority) =>
        Instance._actionHandlers.RemoveAll(item => item.Action == handler && item.Priority == priority);

    /// <summary>Takes away all of a name.</summary>
    public static void UnSubscribe(string name) => Instance._actionHandlers.RemoveAll(item => item.Name == name);

    public void Back()
    {
        DebugUtil.Log("BackEvent:Start Back");
        foreach (var item in _actionHandlers.ToArray())
        {
            var isAnswered = Ask(item);
            DebugUtil.Log("BackEvent:{0}:{1},priority:{2}", item.Name, isAnswered ? "true" : "false", item.Priority);
            if (isAnswered)
                return;
        }
    }

    private static bool Ask(ActionItem item)
    {
        var isAnswered = false;
        Stage.Current.Guard(item, asked => isAnswered = asked.Action());
        return isAnswered;
    }

    private bool HandleBackAction()
    {
        if (ForbidenExit)
            return false;
        Last?.Invoke();
        return true;
    }

    private void Add(ActionItem item)
    {
        if (_actionHandlers.Exists(known => known.Action == item.Action && known.Priority == item.Priority))
            return;
        var next = _actionHandlers.FindIndex(other => other.Priority > item.Priority);
        _actionHandlers.Insert(next < 0 ? _actionHandlers.Count : next, item);
    }

    private readonly record struct ActionItem(Func<bool> Action, int Priority, string Name);
}
