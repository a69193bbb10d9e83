using System.Numerics;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;

namespace Quillo.Game.UI.Tips;

/// <summary>A bubble with a text.</summary>
public sealed class TipBoxController : TipWindow
{
    private const float MostWidth = 480;

    protected override string Back => "Input";

    /// <param name="msg">The text in the player's language.</param>
    /// <param name="node">What it explains.</param>
    /// <param name="offsetX">How far beside it.</param>
    /// <param name="offsetY">How far above it.</param>
    public void ShowTipMsg(string msg, SceneObject node, float offsetX = 0, float offsetY = 0)
    {
        var label = GetItem<Label>(TextBack + "/Text2")!;
        label.Text = msg;
        if (label.PreferredSize.X > MostWidth)
        {
            label.Wrap = true;
            label.Transform.Size = new Vector2(MostWidth, 0);
        }

        Place(node, new Vector2(offsetX, offsetY));
    }
}
