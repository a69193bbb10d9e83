using Quillo.Engine.Objects;
using Quillo.Game.Level.Rules;

namespace Quillo.Game.Level.Devices;

internal static class DeviceLooks
{
    /// <summary>
    /// Shows the usual look of a device, or the golden one that it may have while nothing burns, and in it that of its
    /// upgrade level.
    /// </summary>
    /// <returns>The shown look of the upgrade level.</returns>
    public static SceneObject? ShowLook(this SceneObject device, LevelCollection context, int level)
    {
        var usual = device.Find("Normal");
        var golden = device.Find("Ultra");
        var isGolden = golden is not null && context.LevelResult.UseSuperCookBoost;
        golden?.SetActive(isGolden);
        usual?.SetActive(!isGolden);
        var look = GameHelper.GetCurrentLevelNodeByUpgradeLevel((isGolden ? golden : usual) ?? device, level, true);
        look?.SetActive(true);
        return look;
    }
}
