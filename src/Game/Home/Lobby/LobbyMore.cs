/*
 * Fills a disc and its tray with a list of lobby buttons. Show takes the list and draws up to four
 * of their pictures on the disc, while the row in the tray holds them all. A tap on the disc
 * toggles the tray through Open, and a tap on a button closes it before the caller hears of it.
 * Open and Show both end in Refresh, which sets the reminder.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.App.Utilities;
using Quillo.Game.Data;

namespace Quillo.Game.Home.Lobby;

/// <summary>The disc behind which a tray holds what has no room in the column.</summary>
internal sealed class LobbyMore : UISceneObjectWrapper
{
    private const int Faces = 4;

    private readonly LobbyRow _tray;
    private IReadOnlyList<LobbyButton> _buttons = [];

    public LobbyMore(SceneObject more, Action<LobbyButton> onTap)
        : base(more)
    {
        Object = more;
        _tray = new LobbyRow(GetItem("Tray/Row")!, button =>
        {
            Open(false);
            onTap(button);
        });
        BindButton("Disc", () => Open(!Tray.ActiveSelf));
        GetItem<OutsidePress>("Tray")!.PressedOutside += CloseUnlessOnDisc;
    }

    public SceneObject Object { get; }

    private SceneObject Tray => GetItem("Tray")!;

    public void Show(IReadOnlyList<LobbyButton> buttons)
    {
        Object.SetActive(buttons.Count > 0);
        // The same buttons in the same order stop here, so a repeated call leaves an open tray
        // open.
        if (buttons.SequenceEqual(_buttons))
            return;
        _buttons = buttons;
        _tray.Show(buttons);
        for (var i = 0; i < Faces; i++)
        {
            var face = GetItem<Image>($"Disc/Faces/Face{i + 1}")!;
            face.Object.SetActive(i < buttons.Count);
            if (i < buttons.Count)
                face.Sprite = Object.Stage.Assets.Sprite(buttons[i].Picture, nameof(LobbyMore));
        }

        Open(false);
    }

    public void Refresh()
    {
        if (!Object.ActiveSelf)
            return;
        _tray.Show(_buttons);
        var waiting = _tray.Waiting;
        // The closed disc carries the count; with the tray open it is hidden.
        GetItem("Disc/Reminder")!.SetActive(waiting > 0 && !Tray.ActiveSelf);
        GetItem<Label>("Disc/Reminder/Text")!.Text = $"{waiting}";
    }

    private void CloseUnlessOnDisc()
    {
        var disc = GetItem("Disc")!;
        // A press on the disc is left to its own button. If the tray closed here first, that
        // button would find it closed and open it again.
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
            : Manager<LocalizationManager>.Instance.GetLocalizedStringWithFormat("&key.UI_lobby_more", $"{_buttons.Count}");
        Refresh();
    }
}
