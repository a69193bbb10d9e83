/*
 * Hangs the press under a node of the cooker it visits, without the flight of its base class; Rest
 * brings it back to the parent and sibling index that OnInit notes down before the first Rest.
 */
using Quillo.Engine.Objects;
using Quillo.Game.Level.Devices.Cookers;
using Quillo.Game.Utilities;

namespace Quillo.Game.Level.Devices.Props;

/// <summary>A press that stands on one cooker after another, as a part of each.</summary>
public sealed class SandwichAnimComponent : BottleAnimComponent
{
    private SceneObject? _home;
    private int _homeIndex;

    protected override void Rest()
    {
        // The old parent has to be back before base.Rest calls GoHome; a press still under it
        // keeps its place.
        if (Object.Parent != _home)
        {
            MoveUnder(_home);
            Object.SiblingIndex = _homeIndex;
            Transform.LocalPosition = DefaultPos;
        }

        base.Rest();
    }

    protected override void OnInit()
    {
        _home = Object.Parent;
        _homeIndex = Object.SiblingIndex;
        base.OnInit();
    }

    protected override void Visit(CookComponent cook)
    {
        MoveUnder(cook.GetAnimNodeParentNode());
        Transform.Position = cook.GetAnimNodePos();
    }

    private void MoveUnder(SceneObject? parent)
    {
        if (parent is not null)
            Transform.ChangeParent(parent);
    }
}
