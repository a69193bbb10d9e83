/*
 * Shows the window in which the ribbon of the player's current restaurant is cut. Opening it hides
 * the home's room info. The button and the back key share one closing path, which records the
 * celebration for the room, plays the cut, waits, and then leaves. Only after leaving does the
 * room info return, followed by the cooking guide and the caller's callback.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Game.Home;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.World.FoodStreet;

/// <summary>Opens a restaurant of the Food Street with a cut through its ribbon.</summary>
public sealed class FS_NewRestaurantController : UIWindowController
{
    private const string Panel = "NewRestaurant";
    private const float CutSeconds = 0.5f;

    private Action? _onCloseOver;
    private bool _isCut;

    private static IHomeWindow? Home => IHomeWindow.Opened;

    /// <param name="onCloseOver">Runs when the player has closed it.</param>
    public static bool Open(Action? onCloseOver) =>
        Manager<UIManager>.Instance.OpenHomeWindow<FS_NewRestaurantController>(UINameConst.FS_NewRestaurant, window => window._onCloseOver = onCloseOver) is not null;

    public override bool OnBack()
    {
        ClickClose();
        return true;
    }

    protected override void PrivateAwake() => BindEvent(Panel + "/BonusLayout/Button/Button", _ => ClickClose());

    protected override void OnOpenWindow()
    {
        Home?.ShowRoomInfo(false);
        CommonUtils.TweenOpen(GetItem(Panel)!.Transform);
    }

    private void ClickClose()
    {
        // The window stays up during the cut, so a second tap would otherwise play it again and
        // run the callback twice.
        if (_isCut)
            return;
        _isCut = true;
        // Recorded before the animation, so CheckFSNewRestaurantPop finds the room marked even if
        // the closing steps never run.
        Manager<FSModel>.Instance.SetPopedFSNewRestaurant(GlobalSystem<LevelManager>.Instance.CurrentInRoomId);
        GetItem<Animator>(Panel + "/Bow")!.Play("split");
        Object.After(CutSeconds, () => Leave(GetItem(Panel), closed: () =>
        {
            Home?.ShowRoomInfo(true);
            Home?.TryShowEnterFSCookingGuide();
            _onCloseOver?.Invoke();
        }));
    }
}
