using Quillo.Engine;
using Quillo.Engine.Animation;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Windows;
using Quillo.Game.Utilities;

namespace Quillo.Game.States.Curtains;

/// <summary>
/// A full-screen curtain for one use: it covers the screen, waits, clears it and goes. While it is up the whole UI
/// takes no touch.
/// </summary>
public abstract class CurtainController : Behaviour
{
    private const string Folder = PathManager.CookingTemplatePrefix + "Common/";

    private bool _isShowingNow;
    private bool _isHidingNow;
    private bool _isLeaving;

    /// <summary>The template's name.</summary>
    protected abstract string TemplateName { get; }

    /// <summary>The clip that covers the screen.</summary>
    protected abstract string ShowName { get; }

    /// <summary>The clip that clears it.</summary>
    protected abstract string HideName { get; }

    /// <summary>Covers the screen and calls back when nothing behind it is seen any more.</summary>
    public static void Show<T>(Action? callback)
        where T : CurtainController, new()
    {
        var curtain = new T();
        if (Stage.Current.Templates.Make(Folder + curtain.TemplateName, Layer) is not { } made)
        {
            callback?.Invoke();
            return;
        }

        made.Add(curtain);
        curtain.StartRoutine(curtain.CoShow(callback));
    }

    /// <summary>
    /// Clears the screen of the oldest curtain of a kind that nobody has told to go, and calls back when it has gone; at
    /// once when there is none.
    /// </summary>
    public static void Hide<T>(Action? callback = null)
        where T : CurtainController
    {
        if (Layer.Children.Select(static child => child.Get<T>()).FirstOrDefault(static curtain => curtain is { _isLeaving: false }) is not { } oldest)
        {
            callback?.Invoke();
            return;
        }

        oldest._isLeaving = true;
        oldest.StartRoutine(oldest.CoHide(callback));
    }

    private static SceneObject Layer => Manager<UIManager>.Instance.Root.CurtainRoot;

    protected override void OnCreated()
    {
        Stage.Pointer.Locks.Hold(this);
        Manager<AudioManager>.Instance.PlayMusic(SfxNameConst.sfx_enter_game, loop: false);
    }

    private IEnumerator<Wait?> CoShow(Action? callback)
    {
        // A wait would show the curtain at rest, closed, for a frame before it begins to close.
        while (_isHidingNow)
            yield return Wait.Frame;
        _isShowingNow = true;
        yield return Play(ShowName);
        callback?.Invoke();
        _isShowingNow = false;
    }

    private IEnumerator<Wait?> CoHide(Action? callback)
    {
        while (_isShowingNow)
            yield return Wait.Frame;
        _isHidingNow = true;
        yield return Play(HideName);
        callback?.Invoke();
        _isHidingNow = false;
        Stage.Pointer.Locks.Release(this);
        Object.Destroy();
    }

    private Wait? Play(string clip)
    {
        if (Object.GetInTree<Animator>() is not { } animator)
            return Wait.Frame;
        animator.Play(clip);
        return Wait.Seconds(animator.LengthOf(clip));
    }
}
