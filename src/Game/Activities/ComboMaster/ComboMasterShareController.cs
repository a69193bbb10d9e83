using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.ComboMaster;

/// <summary>The picture of a chest with what was in it, as others get to see it.</summary>
public sealed class ComboMasterShareController : Behaviour
{
    public void Refresh(ComboMasterActivityChestConfig chest)
    {
        var picture = Manager<ComboMasterActivityModel>.Instance.GetChestPicture(chest, isOpen: true);
        Object.Find("Chest")!.Get<Image>()!.Sprite = Stage.Assets.Sprite(picture, nameof(ComboMasterShareController));
        RewardCells.ShowAll(Object.Find("Prizes")!, chest.Rewards);
    }
}
