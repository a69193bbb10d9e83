/*
 * Shows the boost out of the box as what is at stake, with the picture read from the model on
 * opening.
 */
using Quillo.Engine.Drawing;
using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.MysteryBox;

/// <summary>The raccoon would take his boost back.</summary>
public sealed class MysteryBoxEnabledWarningController : EventWarningWindow
{
    protected override ActivityEntityBaseModel Event => Box;

    private static MysteryBoxActivityModel Box => Manager<MysteryBoxActivityModel>.Instance;

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        // There is no boost once the event has closed; the icon then stays as it is.
        if (Box.ActivedBoost is { } boost)
            GetItem<Image>(Root + "Loss/Disc/Icon")!.Sprite = Stage.Assets.Sprite(MysteryBoxActivityModel.GetBoostPicture(boost), Name);
        ShowLosses();
    }
}
