using Quillo.Engine.Objects;
using Quillo.Engine.UI;
using Quillo.Game.Sdk.Core.Logging;

namespace Quillo.Game.Utilities;

/// <summary>
/// A part of a window that is no behaviour of its own. It finds its children by path and says in the log what is missing;
/// an empty path is the part itself.
/// </summary>
public class UISceneObjectWrapper(SceneObject? sceneObject) : SceneObjectWrapper(sceneObject)
{
    public SceneObject? TryGetItem(string key) => key.Length == 0 ? SceneObject : SceneObject?.Find(key);

    public T? TryGetItem<T>(string key = "")
        where T : class => TryGetItem(key)?.Get<T>();

    public SceneObject? GetItem(string key)
    {
        if (TryGetItem(key) is { } item)
            return item;
        DebugUtil.LogError("GetItem failed, window controller name : {0},  key = {1}", GetType().Name, key);
        return null;
    }

    public T? GetItem<T>(string key = "")
        where T : class
    {
        if (GetItem(key) is not { } item)
            return null;
        if (item.Get<T>() is { } wanted)
            return wanted;
        DebugUtil.LogError(
            "GetItem failed, window controller name : {0},  game object name = {1}, Component type:{2}",
            GetType().Name,
            item.Name,
            typeof(T).Name);
        return null;
    }

    /// <summary>Makes an action the only one that hears of the part's own clicks.</summary>
    public Button? BindButton(Action action) => BindButton("", action);

    /// <summary>The same for a button below it.</summary>
    public Button? BindButton(string key, Action action)
    {
        var button = GetItem<Button>(key);
        button?.SetListener(action);
        return button;
    }
}
