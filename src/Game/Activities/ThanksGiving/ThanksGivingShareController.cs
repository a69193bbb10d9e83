using Quillo.Engine.Objects;
using Quillo.Game.Gallery.Holidays;

namespace Quillo.Game.Activities.ThanksGiving;

/// <summary>The player's biscuits, as others get to see them. Raw ones stay in the kitchen.</summary>
public sealed class ThanksGivingShareController : Behaviour
{
    public void Refresh(GalleryActivityModel album)
    {
        foreach (var cell in GalleryThanksGivingCell.ShowAll(Object.Find("__ContentGroup")!, album))
            cell.HideMissing();
    }
}
