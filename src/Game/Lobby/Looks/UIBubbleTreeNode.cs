/*
 * Ties a mark's object to the id of its place, sends its taps to the given action, and gives the
 * layout its size and position.
 */
using System.Numerics;
using Quillo.Engine.Objects;
using Quillo.Game.Lobby.Bubbles;
using Quillo.Game.Utilities;

namespace Quillo.Game.Lobby.Looks;

/// <summary>The mark of a place in the room's drawing.</summary>
public sealed class UIBubbleTreeNode : UISceneObjectWrapper, IFDGNode
{
    private readonly int _id;

    public UIBubbleTreeNode(int id, SceneObject mark, Action onTap)
        : base(mark)
    {
        (_id, Object) = (id, mark);
        BindButton(onTap);
    }

    public SceneObject Object { get; }

    public float Size => Object.Transform.Size.Y;

    public bool IsPin => false;

    public int GetId() => _id;

    /// <summary>
    /// Read from the object at each call, so a gliding mark reports where it is now.
    /// </summary>
    public Vector2 GetPosition() => Object.Transform.AnchoredPosition;
}
