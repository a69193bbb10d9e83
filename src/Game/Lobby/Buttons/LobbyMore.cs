/*
 * Shows the tail of a column's buttons in a tray that a disc opens and closes. Show takes over the
 * list and rebuilds the row and the disc's faces only when the buttons differ, while Refresh
 * updates the entries and the reminder. Open switches everything between the two states and ends
 * in Refresh, so the reminder follows the tray.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Data.Languages;
using Quillo.Game.Home.Buttons;
using Quillo.Game.UI.Common;
using Quillo.Game.Utilities;

namespace Quillo.Game.Lobby.Buttons;

/// <summary>The disc behind which a tray holds what has no room in the column.</summary>
internal sealed class LobbyMore : UISceneObjectWrapper
{
    private const int Faces = 4;

    private readonly LobbyRow _tray;
    /// <summary>
    /// A copy of the buttons shown last. IsChanged compares against it, which still works when the
    /// caller refills one and the same list.
    /// </summary>
    private readonly List<LobbyButton> _buttons = [];
    private int _shownWaiting = -1;

    public LobbyMore(SceneObject more, Action<LobbyButton> onTap)
        : base(more)
    {
        Object = more;
        _tray = new LobbyRow(GetItem("Tray/Row")!, button =>
        {
            // The tray is closed before the tap is handed on, so whatever onTap does finds it
            // shut.
            Open(false);
            onTap(button);
        });
        more.Listen("Disc", () => Open(!Tray.ActiveSelf));
        GetItem<OutsidePress>("Tray")!.PressedOutside += CloseUnlessOnDisc;
    }

    public SceneObject Object { get; }

    private SceneObject Tray => GetItem("Tray")!;

    /// <summary>Holds the last of a column's buttons, from a number on.</summary>
    public void Show(List<LobbyButton> buttons, int first)
    {
        // With 7 buttons and first = 5 the tray holds 2; with 5 or fewer the disc is hidden. This
        // comes before Open below, whose Refresh does nothing while the object is inactive.
        Object.SetActive(buttons.Count > first);
        if (!IsChanged(buttons, first))
            return;
        _buttons.Clear();
        _buttons.AddRange(buttons.Skip(first));
        _tray.Show(_buttons);
        for (var i = 0; i < Faces; i++)
        {
            var face = GetItem<Image>($"Disc/Faces/Face{i + 1}")!;
            face.Object.SetActive(i < _buttons.Count);
            if (i < _buttons.Count)
                face.Sprite = Object.Stage.Assets.Sprite(_buttons[i].PictureNow() ?? _buttons[i].Picture, nameof(LobbyMore));
        }

        Open(false);
    }

    /// <summary>False when the tray is closed already.</summary>
    public bool Close()
    {
        if (!Object.ActiveSelf || !Tray.ActiveSelf)
            return false;
        Open(false);
        return true;
    }

    public void Refresh()
    {
        if (!Object.ActiveSelf)
            return;
        _tray.Show(_buttons);
        var waiting = _tray.Waiting;
        // Set before the early return, because it also depends on the tray: opening it must hide
        // the reminder even if the count has stayed the same.
        GetItem("Disc/Reminder")!.SetActive(waiting > 0 && !Tray.ActiveSelf);
        if (waiting == _shownWaiting)
            return;
        _shownWaiting = waiting;
        GetItem<Label>("Disc/Reminder/Text")!.Text = $"{waiting}";
    }

    private bool IsChanged(List<LobbyButton> buttons, int first)
    {
        if (buttons.Count - first != _buttons.Count)
            return true;
        for (var i = 0; i < _buttons.Count; i++)
        {
            if (_buttons[i] != buttons[first + i])
                return true;
        }

        return false;
    }

    private void CloseUnlessOnDisc()
    {
        // A press on the disc counts as outside the tray, too. It is left to the disc's own
        // listener, since closing here as well could make that listener open the tray again.
        var disc = GetItem("Disc")!;
        if (!disc.Transform.Contains(disc.Stage.UiCamera.ToWorld(disc.Stage.Pointer.Place)))
            Open(false);
    }

    private void Open(bool open)
    {
        Tray.SetActive(open);
        GetItem("Disc/Faces")!.SetActive(!open);
        GetItem("Disc/Back")!.SetActive(open);
        GetItem<Label>("Disc/Ribbon/Text")!.Text = open
            ? "&key.UI_lobby_close"
            : Texts.Get("&key.UI_lobby_more", _buttons.Count);
        Refresh();
    }
}
