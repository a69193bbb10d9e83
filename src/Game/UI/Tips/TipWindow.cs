using System.Numerics;
using Quillo.Engine.Objects;
using Quillo.Engine.UI;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.UI.Tips;

/// <summary>A bubble beside what was tapped. A touch anywhere else closes it.</summary>
public abstract class TipWindow : UIWindowController
{
    /// <summary>How near the bubble comes to the edge of the screen.</summary>
    private const float Margin = 12;

    /// <summary>The part that is moved.</summary>
    protected abstract string Back { get; }

    /// <summary>The bubble itself.</summary>
    protected string TextBack => Back + "/Image";

    protected override void PrivateAwake()
    {
        IsPlayDefaultCloseAudio = false;
        GetItem(TextBack)!.GetOrAdd<OutsidePress>().PressedOutside += () => Leave(part: null);
    }

    /// <summary>Puts the bubble on a node, moved by an offset in the node's units, and pops it up.</summary>
    protected void Place(SceneObject node, Vector2 offset)
    {
        var back = GetItem(Back)!.Transform;
        back.Position = node.Transform.ToWorld(offset);
        Stage.Layout.Run();
        var bubble = GetItem(TextBack)!.Transform;
        Manager<UIManager>.Instance.Root.FitUIPos(bubble, Margin, Margin, Margin, Margin);
        CommonUtils.TweenOpen(bubble);
    }
}
