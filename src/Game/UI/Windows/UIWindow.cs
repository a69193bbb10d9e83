using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.UI;
using Quillo.Engine.UI.Looks;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Common;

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

    /// <summary>The ground on which others lie: nothing is covered by it, and the back key passes it over.</summary>
    public virtual bool IsGround => WindowType == UIWindowType.Fixed;

    /// <summary>What lies behind it is dark, and out of the player's reach.</summary>
    public virtual bool IsDarkening => Object.Get<WindowMotion>() is not null;

    /// <summary>On its way out: it answers no touch any more, and whoever opens it again gets a new one.</summary>
    public bool IsLeaving { get; private set; }

    /// <summary>By how much the window's canvases are lifted above what their template says.</summary>
    internal int CanvasOffset { get; set; }

    protected bool IsPlayDefaultOpenAudio { get; set; } = true;

    protected bool IsPlayDefaultCloseAudio { get; set; } = true;

    public void OpenWindow()
    {
        ShowUI();
        OnOpenWindow();
        OpenWindowAudio();
        StartRoutine(LookOver());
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

    /// <summary>False when the window is closed already, also when another one has taken its name since.</summary>
    public bool CloseWindowWithinUIMgr(bool destroy) => Manager<UIManager>.Instance.CloseWindow(this, destroy);

    /// <summary>Draws what lies elsewhere in the tree just in front of this window, and behind all that open later.</summary>
    public void DrawInFront(SceneObject thing) => thing.GetOrAdd<Canvas>().Order = Object.Get<Canvas>()!.Order + 1;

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
            Stage.Log.Warn($"The window {WindowName} is destroyed and can't be shown.");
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
    public virtual bool OnBack() => CloseWindowWithinUIMgr(destroy: true);

    protected virtual void OpenWindowAudio()
    {
        if (IsPlayDefaultOpenAudio)
            Manager<AudioManager>.Instance.PlaySound(SfxNameConst.panel_in);
    }

    /// <summary>Runs each time when the window opens; what it shows is there by then.</summary>
    protected virtual void OnOpenWindow()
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
            Stage.Log.Error($"There is no {Name}/{path}.");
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

    /// <summary>Answers the player's last tap on the window, and closes it.</summary>
    /// <param name="part">What pops away first; without it the window is gone at once.</param>
    /// <param name="answer">Runs while the window still shows.</param>
    /// <param name="closed">Runs when it is gone.</param>
    protected void Leave(SceneObject? part, Action? answer = null, Action? closed = null)
    {
        if (IsLeaving)
            return;
        IsLeaving = true;
        CatchTouches();
        if (answer is not null)
            Stage.Guard(answer, static call => call());

        // The answer may have opened a window that took the place of this one.
        if (part is null || Object.IsDying)
            Close();
        else
            CommonUtils.TweenClose(part.Transform, Close);

        void Close()
        {
            CloseWindowWithinUIMgr(destroy: true);
            closed?.Invoke();
        }
    }

    protected SceneObject? FindObj(string path, SceneObject? parent = null) => (parent ?? Object).Find(path);

    protected sealed override void OnCreated() => PrivateAwake();

    /// <summary>By then a window has written what it has to say.</summary>
    private IEnumerator<Wait?> LookOver()
    {
        yield return Wait.Seconds(1);
        BlankButtons.Tell(Object);
    }

    private void CatchTouches()
    {
        var cover = new SceneObject("Cover", Object);
        cover.Transform.Stretch();
        cover.Add<TouchArea>();
    }

    private void CloseWindowAudio()
    {
        if (IsPlayDefaultCloseAudio && IsOpen)
            Manager<AudioManager>.Instance.PlaySound(SfxNameConst.panel_out);
    }
}
