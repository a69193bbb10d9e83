/*
 * Gives the shared help window the level rush event and a value of one second for
 * SecondsUntilAnyTap.
 */
using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.LevelRush;

/// <summary>Shows how a delivery goes.</summary>
public sealed class LevelRushHelpController : EventHelpWindow
{
    protected override ActivityEntityBaseModel Event => Manager<LevelRushActivityModel>.Instance;

    protected override float? SecondsUntilAnyTap => 1;
}
