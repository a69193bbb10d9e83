using Quillo.Game.UI.Sequence;

namespace Quillo.Game.World.FoodStreet;

/// <summary>Tells that the Food Street is open, until the player has won a level there.</summary>
internal sealed class CheckFSOpenTip : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver)
    {
        var street = Manager<FSModel>.Instance;
        if (street.IsPopedUpStartNotice)
            return "has told so today";
        if (street.IsInFSHome || !street.IsFSOpenNow || street.IsUnderWay)
            return false;
        street.IsPopedUpStartNotice = true;
        return FS_PopUpController.Open(onCloseOver);
    }
}
