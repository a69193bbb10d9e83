using Quillo.Game.Sdk.Storage;
using Quillo.Game.UI;
using Quillo.Game.World;

namespace Quillo.Game.Activities;

/// <summary>Decides for whom events and offers open.</summary>
public static class ActivityModel
{
    /// <summary>Whether all conditions hold for the player.</summary>
    /// <param name="openTypes">1 and 5 compare the highest level, 3 and 4 the seconds since the installation, 2 asks who pays.</param>
    /// <param name="openParams">A number for each condition.</param>
    public static bool CheckOpenType(IReadOnlyList<int> openTypes, IReadOnlyList<int> openParams) =>
        openTypes.Zip(openParams, static (type, number) => Holds(type, number)).All(static holds => holds);

    private static bool Holds(int type, int number)
    {
        var common = Manager<StorageManager>.Instance.GetStorage<StorageCommon>();
        var highest = Manager<ClientMgr>.Instance.MainMaxLevel;
        var age = (CommonUtils.GetTimeStamp() - (long)common.InstalledAt) / 1000;
        return type switch
        {
            1 => highest >= number,
            2 => common.RevenueUSDCents > 0 == (number == 1),
            3 => age >= number,
            4 => age <= number,
            5 => highest < number,
            _ => true,
        };
    }
}
