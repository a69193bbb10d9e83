using System.Numerics;
using Quillo.Engine.Objects;

namespace Quillo.Engine.Drawing;

/// <summary>
/// A clip area that is a hole for fingers: what lies below its object in the tree is seen inside, but takes touches only
/// outside. Touches inside reach whatever lies behind.
/// </summary>
public sealed class Hole : ClipArea
{
    private bool _showMaskGraphic = true;

    /// <summary>Whether the object's own picture is seen, too.</summary>
    [Authored]
    public bool ShowMaskGraphic
    {
        get => _showMaskGraphic;
        set
        {
            _showMaskGraphic = value;
            if (IsRunning)
                ShowPicture(value);
        }
    }

    internal override bool LetsTouch(Vector2 world) =>
        !Rect.Around(Transform).Contains(world) && Outer?.LetsTouch(world) != false;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ShowPicture(_showMaskGraphic);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ShowPicture(true);
    }

    private void ShowPicture(bool isShown)
    {
        if (Object.Graphic is { } picture)
            picture.Enabled = isShown;
    }
}
