/*
 * Fills a window with one item per achievement record and scrolls to the first that can be
 * claimed. On opening it shows the star total, then makes the items; while being filled, each
 * claimable one calls OfferClaim, which keeps only the first. The scrolling routine starts after
 * that and waits a frame, as it needs both the chosen item and its place.
 */
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Activities.Achievements;

/// <summary>All achievements. The list begins with the first one that has something to take.</summary>
public sealed class AchievementsUIController : UIWindowController
{
    private const string Panel = "AchievementsUI";
    private const string Item = "UI/Cooking/Common/AchievementsItem";

    private AchievementsItemController? _firstClamItem;

    private static AchievementModel Model => Manager<AchievementModel>.Instance;

    private ScrollView ScrollView => GetItem<ScrollView>(Panel + "/Scroll View")!;

    public override bool OnBack()
    {
        OnClickCloseButton();
        return true;
    }

    /// <summary>Tells that an achievement has something to take.</summary>
    public void OfferClaim(AchievementsItemController item) => _firstClamItem ??= item;

    /// <summary>All stars of all achievements.</summary>
    public void ShowTotal()
    {
        // Rows without a record get one here first, so their stars count in the total: two
        // achievements of three stars with one earned show "1 / 6".
        var all = Model.CheakNormalData();
        GetItem<Label>(Panel + "/Total/Text")!.Text =
            $"{all.Values.Sum(static record => record.CurrentStar)} / {all.Keys.Sum(Model.GetMaxStarLevel)}";
    }

    public void ReloadFromData()
    {
        // Items are added and none removed, so each call appends a whole set.
        foreach (var id in Model.CheakNormalData().Keys)
            Stage.Templates.Make(Item, ScrollView.Content)!.Add<AchievementsItemController>().SetData(this, id, isInList: true);
    }

    public void SetScrollviewOffset()
    {
        // Stays null when no item could be claimed; the list then keeps its position.
        if (_firstClamItem is not { } item)
            return;
        ScrollView.ScrollTo(item.Object);
        ScrollView.Stop();
    }

    public void OnClickCloseButton() => Leave(GetItem(Panel));

    protected override void PrivateAwake() => BindEvent(Panel + "/close", _ => OnClickCloseButton());

    protected override void OnOpenWindow()
    {
        CommonUtils.TweenOpen(GetItem(Panel)!.Transform);
        ShowTotal();
        ReloadFromData();
        StartRoutine(ScrollToClaim());
    }

    /// <summary>The list has its places a frame later.</summary>
    private IEnumerator<Wait?> ScrollToClaim()
    {
        yield return Wait.EndOfFrame;
        SetScrollviewOffset();
    }
}
