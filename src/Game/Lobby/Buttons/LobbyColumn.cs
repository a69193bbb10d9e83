using System.Numerics;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Utilities;

namespace Quillo.Game.Lobby.Buttons;

/// <summary>
/// The discs along one side of the home. There are five slots, and three where the window is nearly square, for the room
/// comes first; a slot in which a disc would cover what the player can furnish stays empty. What finds no slot lies in a
/// tray behind the last disc.
/// </summary>
internal sealed class LobbyColumn : UISceneObjectWrapper
{
    private const int Slots = 5;
    private const int SlotsBesideNarrowRoom = 3;
    private const float NarrowRoom = 1.6f;
    private const float FromSide = 57;
    private const float FromTop = 140;
    private const float Apart = 101;
    private const float GlideSeconds = 0.2f;

    private readonly SceneObject _column;
    private readonly SceneObject _template;
    private readonly Action<LobbyButton> _onTap;
    private readonly List<LobbyEntry> _entries = [];
    private readonly List<int> _free = [];
    private readonly LobbyMore _more;
    private readonly bool _isRight;

    public LobbyColumn(SceneObject column, bool isRight, Action<LobbyButton> onTap)
        : base(column)
    {
        (_column, _isRight, _onTap) = (column, isRight, onTap);
        _template = GetItem("Disc")!;
        _more = new LobbyMore(GetItem("More")!, onTap);
    }

    /// <summary>Shows these buttons, the first one highest.</summary>
    /// <param name="buttons">In the order in which they keep their places.</param>
    /// <param name="isFree">Whether an area of the world may be covered.</param>
    /// <param name="news">Knows what the player has seen.</param>
    public void Show(List<LobbyButton> buttons, Func<Rect, bool> isFree, LobbyNews news)
    {
        FindFreeSlots(isFree);
        var fits = buttons.Count <= _free.Count ? buttons.Count : Math.Max(0, _free.Count - 1);
        RemoveOthers(buttons, fits);
        for (var i = 0; i < fits; i++)
            Place(buttons[i], _free[i], news);
        _more.Show(buttons, first: _free.Count > 0 ? fits : buttons.Count);
        if (_free.Count > 0)
            Put(_more.Object, _free[^1]);
    }

    /// <summary>False when its tray is closed already.</summary>
    public bool CloseTray() => _more.Close();

    public void Refresh()
    {
        foreach (var entry in _entries)
            entry.Refresh();
        _more.Refresh();
    }

    /// <summary>Asks the window for places: the column may still be sliding in, and fills the window once it rests.</summary>
    private void FindFreeSlots(Func<Rect, bool> isFree)
    {
        _free.Clear();
        var window = _column.Parent!.Transform;
        var unit = window.WorldScale.Y;
        var size = window.Size;
        var slots = size.X < NarrowRoom * size.Y ? SlotsBesideNarrowRoom : Slots;
        for (var slot = 0; slot < slots; slot++)
        {
            var corner = window.Corner + (size * new Vector2(_isRight ? 1 : 0, 1));
            var middle = window.ToWorld(corner + PlaceOf(slot));
            if (isFree(new Rect(middle, middle).Grown(Apart / 2 * unit)))
                _free.Add(slot);
        }
    }

    private void RemoveOthers(List<LobbyButton> buttons, int fits)
    {
        for (var i = _entries.Count - 1; i >= 0; i--)
        {
            if (buttons.IndexOf(_entries[i].Button, 0, fits) >= 0)
                continue;
            _entries[i].Leave();
            _entries.RemoveAt(i);
        }
    }

    private void Place(LobbyButton button, int slot, LobbyNews news)
    {
        var isArriving = news.Meet(button);
        if (Find(button) is { } known)
        {
            if (known.Object.Transform.AnchoredPosition != PlaceOf(slot))
                known.Object.Transform.MoveAnchoredTo(PlaceOf(slot), GlideSeconds);
            known.MarkNew(LobbyNews.IsNew(button));
            return;
        }

        var entry = new LobbyEntry(_template.Clone(_column), button, _onTap);
        Put(entry.Object, slot);
        entry.MarkNew(LobbyNews.IsNew(button));
        if (isArriving)
            entry.Arrive();
        _entries.Insert(0, entry);

        // A ribbon lies over the disc below it.
        foreach (var one in _entries)
            one.Object.SiblingIndex = _column.Children.Count - 1;
    }

    private LobbyEntry? Find(LobbyButton button)
    {
        foreach (var entry in _entries)
        {
            if (entry.Button == button)
                return entry;
        }

        return null;
    }

    private void Put(SceneObject disc, int slot)
    {
        disc.Transform.AnchorMin = disc.Transform.AnchorMax = new Vector2(_isRight ? 1 : 0, 1);
        disc.Transform.AnchoredPosition = PlaceOf(slot);
    }

    private Vector2 PlaceOf(int slot) => new(_isRight ? -FromSide : FromSide, -FromTop - (slot * Apart));
}
