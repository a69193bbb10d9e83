namespace Quillo.Engine.Drawing.Rendering;

/// <summary>What the draw list remembers of one graphic.</summary>
internal sealed class DrawSlot
{
    public bool IsListed { get; set; }

    public bool IsTouched { get; set; }

    public bool NeedsMesh { get; set; } = true;

    /// <summary>Where the vertices of each run of the mesh begin in the shared array.</summary>
    public List<SlotRun> Runs { get; } = [];

    public List<TexturePage> Pages { get; } = [];

    /// <summary>The place kept free of others: the graphic may move inside it without a new plan.</summary>
    public Rect Reserved { get; set; }

    /// <summary>Grows each time the graphic leaves its place, so that lively ones get more room.</summary>
    public float Margin { get; set; }

    public ClipArea? Clip { get; set; }

    public Camera Camera { get; set; } = null!;
}
