using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text.Glyphs;

namespace Quillo.Engine.Text;

/// <summary>
/// Decides how sharp a label is drawn. One that stands still has its letters on whole pixels and at their true
/// size; while it moves or grows they glide, drawn at the size that the canvas has.
/// </summary>
internal sealed class LabelMotion(Label label)
{
    private const int FramesOfRest = 3;

    /// <summary>Letters that have grown further since they were drawn would look coarse.</summary>
    private const float MostGrowth = 1.5f;

    private long _lastMove;
    private bool _isWatched;
    private bool _isDrawn;
    private bool _rests;

    /// <summary>The scale for which the letters were drawn, if it was the label's own.</summary>
    private float _ownScale = float.PositiveInfinity;

    private float Scale => label.Transform.World.ScaleY() * label.Slot.Camera.PixelsPerUnit;

    /// <summary>The label shows anew: how it comes to its first place is no motion.</summary>
    public void Begin()
    {
        _isDrawn = false;
        _rests = false;
    }

    public void Moved()
    {
        if (!_isDrawn)
            return;
        _rests = false;
        Watch();
    }

    /// <summary>
    /// Draws the label anew when it outgrows its letters, and once it has stood still for some frames; until then it tells to
    /// ask again.
    /// </summary>
    public bool HasEnded(long frame)
    {
        if (frame - _lastMove < FramesOfRest)
        {
            if (Scale > _ownScale * MostGrowth)
                label.MarkChanged();
            return false;
        }

        _isWatched = false;
        _rests = true;
        label.MarkChanged();
        return true;
    }

    public PixelGrid Grid()
    {
        _isDrawn = true;
        ref readonly var world = ref label.Transform.World;
        var camera = label.Slot.Camera;
        var scale = Scale;
        var canvasScale = (label.Object.GetAbove<CanvasRoot>()?.Transform.World.ScaleY() ?? world.ScaleY()) * camera.PixelsPerUnit;
        var isUsual = MathF.Abs(scale - canvasScale) < 0.001f * canvasScale;
        if (!isUsual && (!_rests || scale == 0))
        {
            if (!_rests)
                Watch();
            _ownScale = float.PositiveInfinity;
            return new PixelGrid(canvasScale, default, Snaps: false);
        }

        _ownScale = scale;
        var isUpright = world is { M12: 0, M21: 0, M11: > 0, M22: > 0 } && MathF.Abs(world.M11 - world.M22) < 0.001f * world.M22;
        return new PixelGrid(scale, camera.ToScreen(world.Translation), isUpright && !_isWatched);
    }

    private void Watch()
    {
        _lastMove = label.Stage.Time.Frame;
        if (_isWatched)
            return;
        _isWatched = true;
        label.Stage.Labels.Watch(this);
    }
}
