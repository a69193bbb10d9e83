using System.Numerics;
using Quillo.Engine.Objects;
using Quillo.Game.App.Root;

namespace Quillo.Game.Home;

/// <summary>Leads new players by the hand. No guide is written yet, so that all count as finished.</summary>
public sealed class GuideSubSystem : GlobalSystem<GuideSubSystem>
{
    public bool IsFinished(int guideId, bool checkSave) => true;

    /// <summary>Points at something with a few words, without darkening the rest; false when it does not show.</summary>
    public bool TryShowGuideWithTip(SceneObject target, string i18nKey, Vector2 offset, bool isSmallTip, float radius = 80, bool showArrow = false) => false;

    /// <summary>Tells something in the middle of the screen; false when it does not show.</summary>
    public bool TryShowNormalGuide(string i18nKey, Action? onClose = null) => false;
}
