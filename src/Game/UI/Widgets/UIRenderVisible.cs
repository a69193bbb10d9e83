using Quillo.Engine.Objects;

namespace Quillo.Game.UI.Widgets;

/// <summary>Shows a part only while its place can be seen on the screen, so that long lists draw and move little.</summary>
public sealed class UIRenderVisible : Behaviour, IUpdate
{
    private const float ForcedSeconds = 5;

    private float _forcedFor;

    /// <summary>The part; the child "RenderNode" when none is set.</summary>
    [Authored]
    public SceneObject? FirstChild { get; set; }

    public void Update()
    {
        _forcedFor -= Stage.Time.Delta;
        FirstChild?.SetActive(_forcedFor > 0 || Stage.UiCamera.Sees(Transform));
    }

    /// <summary>Shows the part for some seconds wherever it is, such as for a picture of the whole list.</summary>
    public void ForceActive()
    {
        _forcedFor = ForcedSeconds;
        FirstChild?.SetActive(true);
    }

    protected override void OnFirstFrame() => FirstChild ??= Object.Find("RenderNode");
}
