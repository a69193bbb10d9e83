using Quillo.Engine.Objects;

namespace Quillo.Game.Home.Guides;

/// <summary>Asks for a guide that points at something.</summary>
public sealed record WorldGuideData(GuideStepEnum Step, SceneObject? Target, Action CallbackInside)
{
    /// <summary>What a guide without a target speaks of: it leaves with it.</summary>
    public SceneObject? Subject { get; init; }

    /// <summary>Runs with each tap beside the target.</summary>
    public Action? CallbackOutside { get; init; }

    /// <summary>Runs when the guide has closed behind a tap on the target.</summary>
    public Action? PostCallback { get; init; }

    /// <summary>Taps beside the target do not close it, unless the player insists.</summary>
    public bool ForceGuide { get; init; } = true;

    /// <summary>Whether the step counts as finished when this guide closes.</summary>
    public bool IsSave { get; init; } = true;

    /// <summary>Whether a hand taps there; without one, a sign tells that any tap goes on.</summary>
    public bool HasArrow { get; init; } = true;

    /// <summary>Its place among the guides of one step.</summary>
    public int SubStep { get; init; }

    /// <summary>The row of the words beside it; -1 for none.</summary>
    public int TutorialId { get; init; } = -1;

    /// <summary>Seconds until it closes by itself, if it only tells something.</summary>
    public float MaxWaitTime { get; init; } = 30;

    public GuideLook Look { get; init; } = new();

    public string Data1 { get; init; } = "";
}
