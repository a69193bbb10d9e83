/*
 * Runs the album window and its tabs. OnOpenWindow shows the restaurants first, then the news dots
 * and the guides, and starts Glint, which runs alongside. A toggle that turns on goes through
 * OnToggleChange to Show, which records the type in _shown, switches the scroll views and has
 * MakePage fill a page the first time. _shown then tells the shop and Glint which page is meant,
 * and _made keeps a page from being filled twice. Events about cards and rewards renew only the
 * dots here.
 */
using System.Globalization;
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.UI;
using Quillo.Game.Analytics;
using Quillo.Game.Events;
using Quillo.Game.Gallery.Bar;
using Quillo.Game.Gallery.Guides;
using Quillo.Game.Gallery.Holidays;
using Quillo.Game.Gallery.Puzzles;
using Quillo.Game.Gallery.Shop;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Gallery.Pages;

/// <summary>The album. Its pages are made when their tab is first turned to.</summary>
public sealed class GalleryUIController : UIWindowController
{
    private const string Path = "Gallery/GalleryUI";
    private const string Pages = "ROOT/Book/Pages/";
    private const string Tabs = "ROOT/ToggleGroup/";

    /// <summary>
    /// The name is part of three object names: ACTIVITY gives __ToggleHoliday, __ScrollViewHoliday
    /// and __RedPointHoliday. A type added here needs these objects in the window, as the lookups
    /// do not allow for null.
    /// </summary>
    private static readonly IReadOnlyDictionary<GalleryType, string> Names = new Dictionary<GalleryType, string>
    {
        [GalleryType.RESTAURANT] = "Restaurants",
        [GalleryType.NPC] = "NPC",
        [GalleryType.PUZZLE] = "Puzzle",
        [GalleryType.ACHIEVEMENT] = "Achievement",
        [GalleryType.ACTIVITY] = "Holiday",
    };

    private const float SecondsBetweenCells = 0.04f;
    private const float SecondsBetweenGlints = 3;

    private readonly HashSet<GalleryType> _made = [];
    private GalleryType _shown = GalleryType.RESTAURANT;

    private static GalleryGuider Guider => Manager<GalleryGuider>.Instance;

    private static GalleryModelManager Album => Manager<GalleryModelManager>.Instance;

    public static void Open() => Manager<UIManager>.Instance.OpenCookingWindow(Path, UIWindowType.Normal);

    public override bool OnBack()
    {
        Leave(GetItem("ROOT"));
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent("ROOT/Book/__closeBtn", _ => Leave(GetItem("ROOT")));
        BindEvent("ROOT/__cardPackageBtn", _ => OpenShop());
        BindEvent("ROOT/Book/HelpButton", static _ => GalleryHelpController.Open());
        foreach (var (type, name) in Names)
        {
            BindValueChange($"{Tabs}__Toggle{name}", isOn =>
            {
                if (isOn)
                    OnToggleChange(type);
            });
        }

        Object.Hear(ShowNews, GalleryModelManager.NewCardEvent, GalleryModelManager.CardVisitedEvent, GalleryModelManager.RewardsEvent);
    }

    protected override void OnOpenWindow()
    {
        Album.CardIds4Reward.Clear();
        // Show is called directly because the toggle below would not do it: _shown is RESTAURANT
        // by then, so OnToggleChange stops at its first test. For the same reason opening plays no
        // page turn and sends no tab event.
        Show(GalleryType.RESTAURANT);
        GetItem<Toggle>($"{Tabs}__Toggle{Names[GalleryType.RESTAURANT]}")!.IsOn = true;
        ShowNews();
        Guider.StartGuiderSayHow2Play(GetItem("ROOT/__cardPackageBtn")!, OpenShop);
        // Needs the cells that Show has just made.
        PointAtRestaurant();
        var awards = GetItem<Toggle>(Tabs + "__ToggleAchievement")!;
        Guider.StartGuiderAchievementClickTab(awards.Object, () => awards.IsOn = true);
        StartRoutine(Glint());
    }

    /// <summary>A pack was opened, or a page closed.</summary>
    protected override void OnReloadWindow()
    {
        ShowNews();
        PointAtRestaurant();
    }

    protected override void OnCloseWindow(bool destroy)
    {
        Album.BiGalleryType = GalleryType.None;
        Guider.OnGalleryUIClosed();
    }

    private void OpenShop() => GalleryFunctionsListPanelController.Open(_shown);

    private void PointAtRestaurant()
    {
        // Only the first child counts; when there is none, or it is not a restaurant cell, no
        // guide is started.
        if (GetItem(Pages + "__ScrollViewRestaurants/Viewport/Content")!.Children.FirstOrDefault()?.Get<GalleryRestaurantCellController>() is { } first)
            Guider.StartGuiderOn1stRestaurant(first.Object, first.OnClick);
    }

    private void OnToggleChange(GalleryType type)
    {
        if (type == _shown)
            return;
        Show(type);
        GetItem<Animator>(Pages.TrimEnd('/'))!.Play("turn");
        if (type != GalleryType.ACTIVITY)
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_ALBUM_TAP_TAB, ((int)type).ToString(CultureInfo.InvariantCulture));
    }

    private void Show(GalleryType type)
    {
        _shown = type;
        // For ACTIVITY the album keeps the type of the tab before it.
        if (type != GalleryType.ACTIVITY)
            Album.BiGalleryType = type;
        GalleryTopUIController.SetFirstShowType(type switch
        {
            GalleryType.RESTAURANT => GalleryTopUIController.BlueFragments,
            GalleryType.PUZZLE => GalleryTopUIController.RedFragments,
            _ => GalleryTopUIController.None,
        });
        foreach (var (other, name) in Names)
            GetItem($"{Pages}__ScrollView{name}")!.SetActive(other == type);
        // Add returns false for a type that is already in the set, so its page is kept as it was
        // made.
        if (_made.Add(type))
            MakePage(type, GetItem($"{Pages}__ScrollView{Names[type]}")!);
    }

    private IEnumerator<Wait?> Glint()
    {
        // Runs without end, with one cell every three seconds. The cells are gathered anew each
        // time, since the tab or a lock may have changed; with 5 open cells, turn 7 picks the one
        // at place 2.
        for (var turn = 0; ; turn++)
        {
            yield return Wait.Seconds(SecondsBetweenGlints);
            var cells = GetItem($"{Pages}__ScrollView{Names[_shown]}/Viewport/Content")!.Children
                .Where(static cell => cell.Find("Closed") is not { ActiveSelf: true })
                .ToList();
            // An empty page is passed over, as the remainder by 0 would throw.
            if (cells.Count > 0)
                cells[turn % cells.Count].Find("Glint")?.Get<Animator>()?.Play("glint");
        }
    }

    private static void LandInTurn(SceneObject content)
    {
        for (var place = 0; place < content.Children.Count; place++)
        {
            var cell = content.Children[place].Get<Animator>()!;
            // Cells are hidden first and then land 0.04 seconds apart: the one at place 10 starts
            // after 0.4 seconds.
            cell.Play("hidden");
            cell.Object.After(place * SecondsBetweenCells, () => cell.Play("land"));
        }
    }

    private static void MakePage(GalleryType type, SceneObject page)
    {
        if (type == GalleryType.ACTIVITY)
        {
            foreach (var album in Manager<GalleryActivityModelManager>.Instance.Models)
                GalleryActivityCellController.Create(page.Find("Viewport/Content")!, album);
            return;
        }

        var tables = Manager<GalleryConfigManager>.Instance;
        if (type == GalleryType.NPC)
        {
            page.Add<GalleryCardsShelfController>().Init(tables.GetCardConfigs(GalleryType.NPC, mapRoom: -1) ?? []);
            return;
        }

        // Puzzle cells and the cell for all menus bring their own template and do not use this
        // one.
        var template = type == GalleryType.RESTAURANT ? "UI/Gallery/GalleryRestaurantCell" : "UI/Gallery/GalleryAchievementCell";
        foreach (var reward in tables.RewardConfigs.Where(reward => reward.GalleryType == type))
        {
            var content = page.Find("Viewport/Content")!;
            // A restaurant reward whose restaurant is not found gets no cell, while an award gets
            // one even without a restaurant.
            if (type == GalleryType.PUZZLE)
                GalleryPuzzleTypeCellController.Create(content, reward);
            else if (reward.IsForAllMenus)
                GalleryMenusCellController.Create(content, reward);
            else if (type != GalleryType.RESTAURANT || GalleryUtils.FindRestaurant(reward.GalleryMapRoom) is not null)
                GalleryRestaurantCellController.Create(template, content, reward);
        }

        // Comes after the loop, since it goes over the finished children. It plays an animation on
        // each, so the cells made above need an Animator.
        LandInTurn(page.Find("Viewport/Content")!);
        if (type == GalleryType.ACHIEVEMENT && page.Find("Viewport/Content")!.Children.FirstOrDefault()?.Get<GalleryRestaurantCellController>() is { } first)
            Guider.StartGuiderOn1stSubAchievement(first.Object, first.OnClick);
    }

    /// <summary>A dot stands at what holds a prize or a card that the player has not seen.</summary>
    private void ShowNews()
    {
        foreach (var (type, name) in Names)
            GetItem($"{Tabs}__Toggle{name}/__RedPoint{name}")!.SetActive(Album.HasAvailableReward(type) || Album.HasAnyNewCard(type));
    }
}
