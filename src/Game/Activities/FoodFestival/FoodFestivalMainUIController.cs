/*
 * Draws packs 1 and 2 as two courses and sells them. PrivateAwake binds two buttons for each
 * course, and Show turns on one of them: Buy if the course can be had now, DisableButton if it is
 * locked or sold out. IsDomeLifting in the model carries the first purchase of the main course
 * over to the next drawing, which lifts the dome and clears the flag.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Activities.Packs;
using Quillo.Game.Analytics;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Store;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;

namespace Quillo.Game.Activities.FoodFestival;

/// <summary>Serves the two courses of the food festival. The dessert waits below its dome for the main course.</summary>
public sealed class FoodFestivalMainUIController() : PackEventWindow(OpsEventAction.FoodFestivalClick)
{
    /// <summary>
    /// These are pack ids and also the numbers in the paths Pack1 and Pack2. A pack with another id
    /// is neither bound nor drawn.
    /// </summary>
    private static readonly int[] Courses = [1, 2];

    protected override PackEventModel Offer => Festival;

    private static FoodFestivalActivityModel Festival => Manager<FoodFestivalActivityModel>.Instance;

    protected override void PrivateAwake()
    {
        base.PrivateAwake();
        foreach (var pack in Offer.Packs.Where(static pack => Courses.Contains(pack.Id)))
        {
            BindEvent($"{Root}Pack{pack.Id}/Buy", _ => Buy(pack));
            BindEvent($"{Root}Pack{pack.Id}/DisableButton", _ => Explain(pack));
        }
    }

    protected override void ShowPacks()
    {
        foreach (var pack in Offer.Packs.Where(static pack => Courses.Contains(pack.Id)))
            Show(GetItem($"{Root}Pack{pack.Id}")!, pack);
    }

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        foreach (var pack in Offer.Packs)
            StoreUIModel.SendMonetizationDisplayBI(MonetizationIAPEventPlacement.PLACEMENT_FOOD_FESTIVAL, $"{pack.ShopId}", $"{pack.Id}");
    }

    private static void Explain(PackEventConfig pack)
    {
        // The disabled button stands on a sold-out course too, where a tap does nothing.
        if (Festival.IsLocked(pack))
            CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "&key.UI_Food_Festival_Tips", HasCloseButton = false });
    }

    /// <summary>It lifts off before the player's eyes, once.</summary>
    private static void ShowDome(SceneObject dome, bool isLocked, PackEventConfig pack)
    {
        // By now the purchase has unlocked the dessert, so isLocked alone would hide the dome
        // before its clip could be seen.
        var isLifting = Festival.IsDomeLifting && pack.Id != FoodFestivalActivityModel.MainCourse;
        dome.SetActive(isLocked || isLifting);
        if (!isLifting)
            return;
        // The next drawing finds the flag cleared, and hides the dome instead of lifting it again.
        Festival.IsDomeLifting = false;
        dome.Get<Animator>()!.Play("lift");
    }

    private void Show(SceneObject course, PackEventConfig pack)
    {
        var isLocked = Festival.IsLocked(pack);
        var canBuy = Festival.CanBuy(pack);
        ShowPrice(course, pack);
        course.Find("Picture")!.Get<Image>()!.Sprite = Stage.Assets.Sprite("UIStore/" + pack.PackUI, Name);
        // A pack needs at least one reward: the first is shown as the diamond amount, and only the
        // others go to the list below.
        course.Find("DiamondAmount")!.Get<Label>()!.Text = Utils.FormatNumber(pack.Rewards[0].Count);
        ShowThings(course.Find("Rewards")!, [.. pack.Rewards.Skip(1)]);
        ShowDome(course.Find("Dome")!, isLocked, pack);
        course.Find("Buy")!.SetActive(canBuy && !isLocked);
        course.Find("DisableButton")!.SetActive(!canBuy || isLocked);
        course.Find("DisableButton/Lock")!.SetActive(isLocked);
        // A locked course repeats the text of its hidden Buy button, so that text has to be set
        // before this line.
        course.Find("DisableButton/Text")!.Get<Label>()!.Text = isLocked ? course.Find("Buy/Text")!.Get<Label>()!.Text : "&key.UI_Food_Festival_Sold_Out";
        course.Find("Done")!.SetActive(!canBuy);
    }
}
