using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>Shows how the trail is walked.</summary>
public sealed class NoDieChallengeHelpController : EventHelpWindow
{
    protected override ActivityEntityBaseModel Event => Manager<NoDieChallengeActivityModel>.Instance;
}
