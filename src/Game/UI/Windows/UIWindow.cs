using Quillo.Engine.Objects;
using Quillo.Engine.UI;
using Quillo.Game.App.Audio;

namespace Quillo.Game.UI.Windows;

/// <summary>
/// The behaviour on the top object of a window's template. It is created once and may be opened and closed many
/// times; <see cref="UIManager"/> does both.
/// </summary>
public abstract class UIWindow : Behaviour
{
    /// <summary>The key under which the manager keeps the window: its registered name or its path.</summary>
    public string WindowName { get; set; } = "";

    public UIWindowType WindowType { get; set; }

    public UIWindowLayer WindowLayer { get; set; }

    public bool IsOpen { get; private set; }

    protected bool IsPlayDefaultOpenAudio { get; set; } = true;

    protected bool IsPlayDefaultCloseAudio { get; set; } = true;

    public void OpenWindow(params object[] arguments)
    {
        ShowUI();
        OnOpenWindow(arguments);
        OpenWindowAudio();
    }

    /// <summary>Closes only the object. Windows close themselves with <see cref="CloseWindowWithinUIMgr"/>.</summary>
    public void CloseWindow(bool destroy)
    {
        OnCloseWindow(destroy);
        CloseWindowAudio();
        if (destroy)
            DestroyUI();
        else
            HideUI();
    }

    public bool CloseWindowWithinUIMgr(bool destroy) => Manager<UIManager>.Instance.CloseWindow(WindowName, destroy);

    /// <summary>Shows the window again after the one above it has gone.</summary>
    public void ReloadWindow()
    {
        ShowUI();
        OnReloadWindow();
    }

    public void ShowUI()
    {
        if (IsDestroyed)
        {
            Stage.Log.Warn("UI已被销毁:" + WindowName);
            return;
        }

        IsOpen = true;
        Object.SetActive(true);
    }

    public void HideUI()
    {
        IsOpen = false;
        Object.SetActive(false);
    }

    public void DestroyUI()
    {
        IsOpen = false;
        Object.Destroy();
    }

    /// <summary>The back key; the answer is whether the window took it.</summary>
    public virtual bool OnBack()
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
        return CloseWindowWithinUIMgr(destroy: true);
    }

    protected virtual void OpenWindowAudio()
    {
        if (IsPlayDefaultOpenAudio)
            Manager<AudioManager>.Instance.PlaySound(SfxNameConst.panel_in);
    }

    protected virtual void OnOpenWindow(object[] arguments)
    {
    }

    protected virtual void OnCloseWindow(bool destroy)
    {
    }

    protected virtual void OnReloadWindow()
    {
    }

    /// <summary>Runs once, when the window's object is there: the place to bind children.</summary>
    protected abstract void PrivateAwake();

    /// <summary>Calls back with the child when the button on it is clicked.</summary>
    protected SceneObject? BindEvent(string path, Action<SceneObject> callback, SceneObject? parent = null, bool playSound = true)
    {
        if (FindObj(path, parent) is not { } child)
        {
            Stage.Log.Error($"未找到　{Name}/{path}");
            return null;
        }

        if (child.Get<Button>() is { } button)
        {
            button.Clicked += () =>
            {
                if (playSound)
                    Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
                callback(child);
            };
        }

        return child;
    }

    protected SceneObject? FindObj(string path, SceneObject? parent = null) => (parent ?? Object).Find(path);

    protected sealed override void OnCreated() => PrivateAwake();

    private void CloseWindowAudio()
    {
        if (IsPlayDefaultCloseAudio && IsOpen)
            Manager<AudioManager>.Instance.PlaySound(SfxNameConst.panel_out);
    }
}
