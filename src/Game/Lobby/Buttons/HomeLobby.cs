using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.UI;
using Quillo.Game.Calendar;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Home.Guides;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.Utilities;

namespace Quillo.Game.Lobby.Buttons;

/// <summary>The buttons around the room. They slide away while the player is busy with a piece of furniture.</summary>
internal sealed class HomeLobby : UISceneObjectWrapper
{
    private const float SecondsBetweenLooks = 1;
    private const string In = "lobby-in";
    private const string Out = "lobby-out";

    private readonly SceneObject _window;
    private readonly Func<Rect, bool> _isFree;
    private readonly Func<bool> _canTap;
    private readonly LobbyNews _news = new();
    private readonly LobbyOrder _order = new();
    private readonly LobbyColumn _left;
    private readonly LobbyColumn _right;
    private readonly LobbyRow _ways;
    private readonly LobbyRow _top;
    private readonly LobbyRow _menu;
    private float _sinceLook = SecondsBetweenLooks;
    private bool _isShown = true;

    /// <param name="window">The home's window.</param>
    /// <param name="isFree">Whether a button may cover an area of the world.</param>
    /// <param name="canTap">Whether the buttons answer now.</param>
    public HomeLobby(SceneObject window, Func<Rect, bool> isFree, Func<bool> canTap)
        : base(window)
    {
        (_window, _isFree, _canTap) = (window, isFree, canTap);
        _left = new LobbyColumn(GetItem("LeftUI")!, isRight: false, OnTap);
        _right = new LobbyColumn(GetItem("ActivityUI")!, isRight: true, OnTap);
        _ways = new LobbyRow(GetItem("MsgUI")!, OnTap);
        _top = new LobbyRow(GetItem("TopUI/Buttons")!, OnTap);
        _menu = new LobbyRow(GetItem("TopUI/IntegrationUI/List")!, OnTap);
        window.Listen("TopUI/IntegrationButton", OnMenuButton);
        GetItem<OutsidePress>("TopUI/IntegrationUI")!.PressedOutside += CloseMenuUnlessOnButton;
    }

    /// <summary>A new button has come flying in this visit.</summary>
    public bool HasArrival => _news.HasArrival;

    private SceneObject Menu => GetItem("TopUI/IntegrationUI")!;

    private SceneObject MenuButton => GetItem("TopUI/IntegrationButton")!;

    public void Show(bool show)
    {
        // A story hides the whole window, which brings back buttons that had slid away.
        var animator = _window.Get<Animator>()!;
        if (_isShown == show && (show || animator.State == Out))
            return;
        _isShown = show;
        OpenMenu(false);
        animator.Play(show ? In : Out);
        Refresh();
    }

    /// <summary>Where a disc on the left stands when all have slid in; null when it is not there.</summary>
    public Vector2? PlaceOf(string name)
    {
        var column = GetItem("LeftUI")!;
        return column.Find(name) is { } disc
            ? _window.Transform.ToWorld(column.Transform.ToLocal(disc.Transform.Position))
            : null;
    }

    /// <summary>Closes the menu or a tray of discs; false when nothing is open.</summary>
    public bool CloseMenu()
    {
        var wasOpen = Menu.ActiveSelf;
        OpenMenu(false);
        return wasOpen || _left.CloseTray() || _right.CloseTray();
    }

    /// <summary>A hand leads to the room's drawing: first to the menu, and then to the button in it.</summary>
    public bool LeadToLooks() => PointToLooks(MenuButton);

    /// <summary>Once in every frame.</summary>
    public void Tick(float seconds)
    {
        _sinceLook += seconds;
        if (_sinceLook < SecondsBetweenLooks)
            return;
        _sinceLook = 0;
        Refresh();
    }

    /// <summary>Shows what the player may use by now.</summary>
    private void Refresh()
    {
        if (!_isShown)
            return;
        _order.Look(Manager<LobbyButtons>.Instance.All);
        _left.Show(_order.Left, _isFree, _news);
        _right.Show(_order.Right, _isFree, _news);
        _left.Refresh();
        _right.Refresh();
        _ways.Show(_order.Ways);
        _top.Show(_order.Top);
        _menu.Show(_order.Menu);
        MenuButton.SetActive(_menu.Count > 0);
        GetItem("TopUI/IntegrationButton/Reminder")!.SetActive(_menu.Waiting > 0);
    }

    private static bool PointToLooks(SceneObject target) => GlobalSystem<GuideSubSystem>.Instance.TryShowGuideWithTip(
        target, "&key.UI_Roomdrawings_Guide_msg1", Vector2.Zero, isSmallTip: false, showArrow: true);

    private void OnMenuButton()
    {
        // The veil of the guide that pointed here would lie over the menu.
        var isLed = UIGuidePortraitController.IsPointingAt(MenuButton);
        UIGuidePortraitController.HideGuide();
        if (!_canTap())
            return;
        OpenMenu(!Menu.ActiveSelf);
        if (isLed && Menu.Find("List/" + LobbyButtons.Looks) is { ActiveInTree: true } looks)
            PointToLooks(looks);
    }

    private void OnTap(LobbyButton button)
    {
        OpenMenu(false);
        if (!_canTap())
            return;
        LobbyNews.SetKnown(button);
        if (button.Subject() is { } subject)
            HomeNews.Remember(subject);
        button.Open();
    }

    private void OpenMenu(bool open) => Menu.SetActive(open);

    private void CloseMenuUnlessOnButton()
    {
        if (!MenuButton.Transform.Contains(MenuButton.Stage.UiCamera.ToWorld(MenuButton.Stage.Pointer.Place)))
            OpenMenu(false);
    }
}
