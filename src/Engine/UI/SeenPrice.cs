using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;

namespace Quillo.Engine.UI;

/// <summary>
/// Knows since when a button that costs something has stood in one place, in front, and with the same price: nobody pays for
/// what they have not seen.
/// </summary>
internal sealed class SeenPrice : Behaviour, IUpdate
{
    /// <summary>It takes so long to see a price. A longer wait would look as if the button were dead.</summary>
    private const double SecondsToSee = 0.4;

    /// <summary>To look whether something lies over the button takes time, and players notice no difference of a few frames.</summary>
    private const int FramesBetweenLooks = 6;

    /// <summary>What fades in has hardly been seen before that.</summary>
    private const float LeastAlpha = 0.5f;

    private readonly List<Graphic> _hits = [];
    private Vector2 _place;
    private int _words;
    private bool _isCovered;
    private double _since;

    public bool WasSeenBefore(double moment) => moment - _since >= SecondsToSee;

    public bool HasComeAfter(double moment) => _since > moment;

    public void Update()
    {
        var place = Transform.Middle;
        var words = CountWords(Object);
        var isSteady = words == _words && Vector2.Distance(place, _place) <= Transform.Size.Y * Transform.WorldScale.Y / 2;
        var wasCovered = _isCovered;
        if (Stage.Time.Frame % FramesBetweenLooks == 0)
            _isCovered = IsCovered();
        if (isSteady && Transform.WorldAlpha >= LeastAlpha && !wasCovered && !_isCovered)
            return;
        if (!isSteady)
            (_place, _words) = (place, words);
        _since = Stage.Time.RealNow;
    }

    protected override void OnEnabled() => _since = Stage.Time.RealNow;

    /// <summary>Changes with each text on the button.</summary>
    private static int CountWords(SceneObject from)
    {
        var count = from.Graphic is Label label ? label.TextsShown : 0;
        foreach (var child in from.ChildList)
        {
            if (child.ActiveSelf)
                count += CountWords(child);
        }

        return count;
    }

    private bool IsCovered()
    {
        _hits.Clear();
        Stage.Drawing.HitAll(Stage.UiCamera.ToScreen(Transform.Middle), _hits);
        var above = _hits.FindIndex(hit => IsMine(hit.Object));
        return _hits.FindIndex(static hit => hit is not TouchArea && hit.Transform.WorldAlpha > 0) is >= 0 and var seen && seen < above;
    }

    private bool IsMine(SceneObject? part)
    {
        while (part is not null && part != Object)
            part = part.Parent;
        return part is not null;
    }
}
