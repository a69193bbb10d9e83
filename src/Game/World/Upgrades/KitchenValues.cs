/*
 * Writes an item's price, cooking time and counts into the rows of a group, each as a present
 * value with an optional arrow to the next. Show turns the numbers into text and hands them to
 * Fill, which hides a row without a value. The upgrade panel passes rises as false at the top
 * level, so that only present values remain.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Data.Languages;
using Quillo.Game.Data.Worlds;

namespace Quillo.Game.World.Upgrades;

/// <summary>The price, the time and the number of a thing of the kitchen, as far as it has them.</summary>
internal static class KitchenValues
{
    /// <param name="group">Has a child for each value.</param>
    /// <param name="detail">The values.</param>
    /// <param name="rises">Whether those after the next step show too.</param>
    public static void Show(SceneObject group, UpgradeDetailModel detail, bool rises)
    {
        var coins = Manager<WorldConfigManager>.Instance.GetWorldConfig(Manager<ClientMgr>.Instance.CurrWorldId)!.UpgradeCoinIconImage;
        group.Find("Coin/Icon")!.Get<Image>()!.Sprite = group.Stage.Assets.Sprite("UIIconAll/" + coins, nameof(KitchenValues));
        Fill(group.Find("Coin")!, detail.Coin is { } coin ? ($"{coin.From}", $"{coin.To}") : null, rises);
        // The unit is written once, behind the last number shown. From 8 to 6 the first text is a
        // bare 8 and the second carries the unit; if both are 8, the first stands alone and needs
        // the unit itself.
        Fill(group.Find("Time")!, detail.Time is { } time ? (rises && time.From != time.To ? Number(time.From) : Seconds(time.From), Seconds(time.To)) : null, rises);
        ShowCounts(group, detail, rises);
    }

    /// <summary>A step may bring another pan, another plate, or both: each has its own number.</summary>
    private static void ShowCounts(SceneObject group, UpgradeDetailModel detail, bool rises)
    {
        var item = detail.TheItemModel;
        var (devices, places) = (Texts(detail.Devices), Texts(detail.Trench));
        var (single, both) = (group.Find("Trench")!, group.Find("Counts")!);
        // This has to be set before the lines below, which read ActiveSelf to choose between the
        // single row and the double one.
        both.SetActive(devices is not null && places is not null);
        // With just one kind of count, the single row takes whichever exists; with neither, Fill
        // gets null and hides it.
        Fill(single, both.ActiveSelf ? null : devices ?? places, rises);
        KitchenPictures.Show(single.Find("Icon")!.Get<Image>()!, item.Mapid, item.StaticData);
        if (!both.ActiveSelf)
            return;
        var cookers = both.Find("Cookers")!;
        KitchenPictures.Show(cookers.Find("Icon")!.Get<Image>()!, item.Mapid, item.StaticData);
        cookers.Find("Title")!.Get<Label>()!.Text = item.StaticData.Name;
        Fill(cookers, devices, rises);
        Fill(both.Find("Places")!, places, rises);
    }

    private static (string From, string To)? Texts((int From, int To)? count) => count is var (from, to) ? ($"{from}", $"{to}") : null;

    private static string Seconds(float time) => Manager<LocalizationManager>.Instance.GetLocalizedStringWithFormat("&key.UI_kitchen_seconds", Number(time));

    /// <summary>
    /// At most one decimal, and none for whole numbers: 2 gives "2". The separator follows the
    /// player's language.
    /// </summary>
    private static string Number(float time) => time.ToString("0.#", Manager<LocalizationManager>.Instance.Numbers);

    private static void Fill(SceneObject row, (string From, string To)? value, bool rises)
    {
        row.SetActive(value is not null);
        if (value is not var (from, to))
            return;
        // The finished texts are compared, so a price that goes from 20 to 20 shows neither the
        // arrow nor the second number.
        rises &= from != to;
        row.Find("UpgradeScheduleGroup/CurrentText")!.Get<Label>()!.Text = from;
        row.Find("UpgradeScheduleGroup/NextText")!.Get<Label>()!.Text = to;
        row.Find("UpgradeScheduleGroup/ArrowImage")!.SetActive(rises);
        row.Find("UpgradeScheduleGroup/NextText")!.SetActive(rises);
    }
}
