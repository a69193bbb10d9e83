using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>The player has walked the whole trail.</summary>
public sealed class NoDieChallengeOverController : EventWindow
{
    protected override ActivityEntityBaseModel Event => Manager<NoDieChallengeActivityModel>.Instance;

    protected override void PrivateAwake() => BindEvent("Root", _ => Close());
}
