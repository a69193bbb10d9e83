using System.Diagnostics.CodeAnalysis;
using Quillo.Engine.Objects;
using Quillo.Engine.UI;

namespace Quillo.Game.UI.Windows;

/// <summary>A window that looks its children up by path; what is missing is logged with the window's name.</summary>
public abstract class UIWindowController : UIWindow
{
    protected SceneObject? GetItem(string path, SceneObject? parent = null)
    {
        if (FindObj(path, parent) is { } child)
            return child;
        Stage.Log.Error($"GetItem failed, window controller name : {GetType().Name},  key = {path}");
        return null;
    }

    protected T? GetItem<T>(SceneObject? child)
        where T : class
    {
        if (child is null)
            return null;
        if (child.Get<T>() is { } item)
            return item;
        Stage.Log.Error(
            $"GetItem failed, window controller name : {GetType().Name},  game object name = {child.Name}, Component type:{typeof(T).Name}");
        return null;
    }

    protected T? GetItem<T>(string path, SceneObject? parent = null)
        where T : class => GetItem<T>(GetItem(path, parent));

    protected bool TryGetItem(string path, [NotNullWhen(true)] out SceneObject? child, SceneObject? parent = null)
    {
        child = FindObj(path, parent);
        return child is not null;
    }

    /// <summary>Makes the callback the only one that hears of the toggle's changes.</summary>
    protected Toggle? BindValueChange(string path, Action<bool> callback, SceneObject? parent = null)
    {
        var toggle = GetItem<Toggle>(path, parent);
        toggle?.SetListener(callback);
        return toggle;
    }
}
