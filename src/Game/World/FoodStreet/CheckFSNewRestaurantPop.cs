using Quillo.Game.Calendar;
using Quillo.Game.Home;
using Quillo.Game.Systems;
using Quillo.Game.UI.Sequence;

namespace Quillo.Game.World.FoodStreet;

/// <summary>Opens the restaurant of a yard with a celebration, when the player is there for the first time.</summary>
internal sealed class CheckFSNewRestaurantPop : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver)
    {
        var street = Manager<FSModel>.Instance;
        var room = GlobalSystem<LevelManager>.Instance.CurrentInRoomId;
        if (!street.IsCurrentFSOpenNow)
            return false;
        HomeNews.Remember(CheckFSOpenTip.Street);
        if (street.GetPopedFSNewRestaurant(room))
            return false;

        // Whoever was in the kitchen before the ribbon could be cut has opened it that way.
        if (Manager<ClientMgr>.Instance.CurrentLastFightLevelId <= 0)
            return FS_NewRestaurantController.Open(onCloseOver);
        street.SetPopedFSNewRestaurant(room);
        return "cooks there already";
    }
}
