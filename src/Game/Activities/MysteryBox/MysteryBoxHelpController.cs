/*
 * Explains the event with the same box view as the other windows, but at fixed numbers of wins
 * instead of the player's.
 */
using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.MysteryBox;

/// <summary>Shows how the box is opened, and what for.</summary>
public sealed class MysteryBoxHelpController : EventHelpWindow
{
    protected override ActivityEntityBaseModel Event => Manager<MysteryBoxActivityModel>.Instance;

    protected override float? SecondsUntilAnyTap => 1;

    protected override void OnOpenWindow()
    {
        // Two wins show the face, as long as the event asks for more than two.
        GetItem(Root + "Steps/Step2/Card/Picture/Box")!.Add<MysteryBoxView>().Show(2);
        // No needed streak is above int.MaxValue, so this box is open whatever the table asks.
        GetItem(Root + "Steps/Step3/Card/Picture/Box")!.Add<MysteryBoxView>().Show(int.MaxValue);
    }
}
