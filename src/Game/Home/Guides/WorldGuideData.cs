using Quillo.Engine.Objects;

namespace Quillo.Game.Home.Guides;

/// <summary>Asks for a guide that points at something.</summary>
public sealed record WorldGuideData(GuideStepEnum Step, SceneObject? Target, Action CallbackInside)
{
    /// <summary>Whether the step counts as finished when this guide closes.</summary>
    public bool IsSave { get; init; } = true;

    /// <summary>Its place among the guides of one step.</summary>
    public int SubStep { get; init; }

    /// <summary>The row of the words beside it; -1 for none.</summary>
    public int TutorialId { get; init; } = -1;

    public string Data1 { get; init; } = "";
}
