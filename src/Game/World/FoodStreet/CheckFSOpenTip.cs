using Quillo.Game.UI.Sequence;

namespace Quillo.Game.World.FoodStreet;

/// <summary>Tells that the Food Street is open, until the player has won a level there.</summary>
internal sealed class CheckFSOpenTip : PopMethod
{
    /// <summary>Whoever has been there knows of it, too.</summary>
    public const string Street = "FoodStreet";

    public override string Subject => Street;

    public override long NewSince => Manager<FSModel>.Instance.OpenSince;

    public override PopAnswer TryOpen(Action onCloseOver)
    {
        var street = Manager<FSModel>.Instance;
        return !street.IsInFSHome && street.IsFSOpenNow && !street.IsUnderWay && FS_PopUpController.Open(onCloseOver);
    }
}
