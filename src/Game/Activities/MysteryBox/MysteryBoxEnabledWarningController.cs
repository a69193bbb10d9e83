using Quillo.Engine.Drawing;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data.Languages;

namespace Quillo.Game.Activities.MysteryBox;

/// <summary>The raccoon would take his boost back.</summary>
public sealed class MysteryBoxEnabledWarningController : EventWarningWindow
{
    protected override ActivityEntityBaseModel Event => Box;

    private static MysteryBoxActivityModel Box => Manager<MysteryBoxActivityModel>.Instance;

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        if (Box.ActivedBoost is { } boost)
            GetItem<Image>(Root + "Loss/Disc/Icon")!.Sprite = Stage.Assets.Sprite(MysteryBoxActivityModel.GetBoostPicture(boost), Name);
        ShowLosses(Texts.Get("&key.UI_mysterybox_back"));
    }
}
