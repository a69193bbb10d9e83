using Quillo.Game.UI.Sequence;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.World.FoodStreet;

/// <summary>Tells once in a run that the Food Street is open.</summary>
internal sealed class CheckFSOpenTip : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver)
    {
        var street = Manager<FSModel>.Instance;
        if (street.IsPopedUpStartNotice)
            return "has told so already";
        if (street.IsInFSHome || !street.IsFSOpenNow)
            return false;
        street.IsPopedUpStartNotice = true;
        return Manager<UIManager>.Instance.OpenHomeWindow(UINameConst.FS_PopUp, onCloseOver) is not null;
    }
}
