/*
 * Draws the room's plan with a mark on each place that is not among the level's open ones, and
 * hands on the choice of a furnished place. Show rebuilds the marks from the level and calls
 * Place, which sets them on their pieces and starts the bubble layout; the layout answers through
 * MoveTo, which lets the marks glide. A tap on a furnished place traces it in the room before the
 * owner's action runs, while a bare one shakes its mark and shows a tip. These steps share the
 * list of marks, so it must be filled before Place runs.
 */
using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Data.Languages;
using Quillo.Game.Data.Rows;
using Quillo.Game.Data.Rows.Home;
using Quillo.Game.Home;
using Quillo.Game.Home.Rooms;
using Quillo.Game.Lobby.Bubbles;
using Quillo.Game.Lobby.Window;
using Quillo.Game.Sounds;
using Quillo.Game.Systems;
using Quillo.Game.UI.Windows;
using Quillo.Game.Utilities;

namespace Quillo.Game.Lobby.Looks;

/// <summary>
/// The drawing of the room: a mark on each place that the player has furnished, by which they change its style, and on
/// each one that comes later. What can be bought now keeps its pin.
/// </summary>
internal sealed class HomeLooks : UISceneObjectWrapper
{
    private const int Styles = 3;
    private const float Margin = 60;
    private const float GlideSeconds = 1;
    private const float MarkDelay = 0.04f;

    private readonly SceneObject _view;
    private readonly Action<TableRoom_Node> _onPiece;
    private readonly BubbleFDG _layout = new();
    private readonly List<UIBubbleTreeNode> _marks = [];
    private readonly List<Tween> _glides = [];
    /// <summary>
    /// Set by the first tap on a furnished place and cleared by Show, so that further taps are
    /// ignored while the room traces the place.
    /// </summary>
    private bool _isPieceChosen;

    /// <param name="view">The part of the home's window that shows it.</param>
    /// <param name="onPiece">The player wants to change the style of a place.</param>
    /// <param name="onBack">The player has seen enough.</param>
    public HomeLooks(SceneObject view, Action<TableRoom_Node> onPiece, Action onBack)
        : base(view)
    {
        (_view, _onPiece) = (view, onPiece);
        BindButton("BtnDisplayAllReturn", () =>
        {
            Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
            onBack();
        });
    }

    public bool IsShown => _view.ActiveSelf;

    private static UIRoot Root => Manager<UIManager>.Instance.Root;

    public void Show(Room room, RoomLevel level)
    {
        _view.SetActive(true);
        _isPieceChosen = false;
        // Old marks go before new ones are cloned into the same root. The list is emptied too, or
        // Place would move destroyed objects and the delays would not start from zero.
        GetItem("NodesRoot")!.DestroyChildren();
        _marks.Clear();
        // CurrentOpenNode decides below which rows get a mark, so it is brought up to date first.
        level.UpdateCurrentOpenNode();
        var rows = GlobalSystem<DataVisiter>.Instance.GetRoomNodeCfg(room.Id) ?? [];
        foreach (var row in rows.Where(row => level.IsCleaned && !level.CurrentOpenNode.ContainsKey(row.id)))
            AddMark(room, level, row);
        Place(room);
        ShowUse();
        room.ShowPlan(_marks.Select(static mark => mark.GetId()));
    }

    /// <summary>Puts each mark on its piece. The room looks different in a window of another shape.</summary>
    public void Place(Room room)
    {
        // A glide that still ran would pull its mark away from the position set below.
        foreach (var glide in _glides)
            glide.Stop();
        _glides.Clear();
        // Screen pixels become canvas units: at a scale of 2, pixel 1200 is 600.
        foreach (var mark in _marks)
            mark.Object.Transform.AnchoredPosition = Inside(room.GetRoomNodeScreenPos(mark.GetId()) / Root.GetScreenCanvasScale());
        _layout.StartSimulatePos([.. _marks], MoveTo);
    }

    public void Hide(Room? room)
    {
        if (!IsShown)
            return;
        _view.SetActive(false);
        room?.HidePlan();
    }

    private void AddMark(Room room, RoomLevel level, TableRoom_Node row)
    {
        // With no style the mark is a LockButton, with 1 or 2 an UnfishiChangeButton, with 3 or
        // more a ChangeButton.
        var owned = level.IsNodeFinished(row.id) ? level.GetNodeFinishedCount(row.id) : 0;
        var kind = owned switch { 0 => "LockButton", < Styles => "UnfishiChangeButton", _ => "ChangeButton" };
        var copy = GetItem("FurniturePointButton/" + kind)!.Clone(GetItem("NodesRoot")!);
        // Whether the place is furnished is fixed here; after a change, Show must run again before
        // a tap follows it.
        var mark = new UIBubbleTreeNode(row.id, copy, () => OnMark(room, row, copy, owned > 0));
        copy.Find("Root/Icon")!.Get<Image>()!.Sprite = UIBubble2.GetIconSprite(row);
        if (copy.Find("Root/ProgressText")?.Get<Label>() is { } progress)
            progress.Text = $"{owned}/{Styles}";
        copy.SetActive(true);
        copy.Alpha = 0;
        // The mark is not in the list yet, so the first pops without delay, the second after 0.04
        // seconds and the eleventh after 0.4.
        copy.After(_marks.Count * MarkDelay, () =>
        {
            copy.Alpha = 1;
            copy.Get<Animator>()?.Play("pop");
        });
        _marks.Add(mark);
    }

    /// <summary>Some marks tell how many of a place's styles the player has: the tip explains one of them.</summary>
    private void ShowUse()
    {
        var counts = _marks.Select(static mark => mark.Object.Find("Root/ProgressText")?.Get<Label>()?.Text).OfType<string>();
        var tip = Texts.Get("&key.UI_looks_tip");
        ShowTip(counts.FirstOrDefault() is { } count ? tip + "\n" + Texts.Get("&key.UI_looks_count", count) : tip);
    }

    private void OnMark(Room room, TableRoom_Node row, SceneObject mark, bool isFurnished)
    {
        if (_isPieceChosen)
            return;
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.sfx_tap_bubble);
        if (isFurnished)
        {
            _isPieceChosen = true;
            room.TracePlace(row.id, () => _onPiece(row));
            return;
        }

        mark.Get<Animator>()?.Play("shake");
        ShowTip(Texts.Get("&key.UI_Roomdrawings_Tips_msg", Texts.Get(row.Nod_Name)));
    }

    private void ShowTip(string text) => GetItem<Label>("UI_Guide/Text")!.Text = text;

    private void MoveTo(int id, Vector2 place)
    {
        // A mark that is within one unit of its new place stays where it is, which spares a
        // needless glide.
        if (_marks.Find(mark => mark.GetId() == id)?.Object.Transform is { } mark && Vector2.Distance(mark.AnchoredPosition, place) > 1)
            _glides.Add(mark.MoveAnchoredTo(Inside(place), GlideSeconds));
    }

    /// <summary>
    /// Keeps a mark 60 units from each edge: in a root 1000 wide, x = -20 becomes 60 and x = 990
    /// becomes 940.
    /// </summary>
    private static Vector2 Inside(Vector2 place) =>
        Vector2.Min(Vector2.Max(place, new Vector2(Margin)), Root.Root.Transform.Size - new Vector2(Margin));
}
