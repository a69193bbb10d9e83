/*
 * Ties one entry of a place's layout to its graphic, which is made by the first
 * UpdateSpriteAndOffset and afterwards only hidden or shown again. RoomNode makes that call when
 * it shows the piece, and ClearGraphic when another takes over. Until the first showing, queries
 * give zero, empty or false, and motions do nothing.
 */
using System.Numerics;
using Quillo.Engine.Drawing;

namespace Quillo.Game.Home.Rooms;

/// <summary>One piece that can stand in a place: the shabby old one, or a style that the player can choose.</summary>
public sealed class RoomItem(RoomNode node, Quillo5RoomNodeCfg.Item layout)
{
    /// <summary>
    /// An id "7#chair" is looked up as "chair_2d_256"; one without '#' is used whole.
    /// </summary>
    private const string StyleEnding = "_2d_256";

    private RoomItemGraphic? _graphic;

    public RoomNode Node => node;

    public string Id => layout.id;

    public bool IsOld => layout.isOld;

    /// <summary>The number of its style, or -1 when it is none.</summary>
    public int ItemIndex { get; } = node.Cfg.Nod_Item_Res2D.ToList().IndexOf(layout.id.Split('#')[^1] + StyleEnding);

    public bool IsReady => _graphic?.IsReady ?? false;

    public Vector2 Offset => _graphic?.Offset ?? Vector2.Zero;

    public Vector2 ScreenPos => _graphic?.ScreenPos ?? Vector2.Zero;

    public Vector2 WorldPosition => _graphic?.WorldPosition ?? Vector2.Zero;

    public void UpdateSpriteAndOffset()
    {
        // Chosen anew each time, since it depends on the piece now standing in the parent place;
        // this also sets the node's ParentId.
        var offset = node.ChooseOffset(layout);
        // The graphic's Offset keeps this first value, while ScreenPos follows later ones.
        _graphic ??= new RoomItemGraphic(this, offset);
        _graphic.SetItemSprite(offset);
    }

    public IReadOnlyList<Vector2> Outline => _graphic?.Outline ?? [];

    public void ClearGraphic() => _graphic?.Clear();

    public IReadOnlyList<Sprite> GetSprites() => _graphic?.GetSprites() ?? [];

    public void SetLastRender(IReadOnlyList<Sprite> sprites) => _graphic?.SetLastRender(sprites);

    public void OnTap() => Play(RoomNodeAction.Tap);

    public void OnChange() => Play(RoomNodeAction.Change);

    public void OnChangeDifferentItem() => Play(RoomNodeAction.FirstConfirm);

    public void OnConfirm() => Play(RoomNodeAction.Confirm);

    /// <summary>Something new hangs over it.</summary>
    public void Shiver() => _graphic?.Play("shiver");

    public void OnDeSelect() => _graphic?.Play("Normal");

    /// <summary>
    /// Change has no case of its own and plays "Choice".
    /// </summary>
    public void Play(RoomNodeAction action) => _graphic?.Play(action switch
    {
        RoomNodeAction.FirstConfirm => "first_confirm",
        RoomNodeAction.Confirm => "confirm",
        RoomNodeAction.Tap => "Tap",
        _ => "Choice",
    });

    /// <summary>
    /// The shabby piece can't be tapped, though Covers still finds it.
    /// </summary>
    public bool TouchTest(Vector2 screenPosition) => !IsOld && Covers(screenPosition);

    public bool Covers(Vector2 screenPosition) => _graphic?.TouchTest(screenPosition) ?? false;
}
