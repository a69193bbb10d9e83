/*
 * Runs the album cell whose prize depends on the restaurant pages taken together. Create makes the
 * cell, hands it the prize and calls Refresh, which sets the plates, the red dot and the box; news
 * of cards or rewards calls Refresh again. A click on the box asks the album once more and either
 * accepts the prize or toggles the tip.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Events;
using Quillo.Game.Gallery.Rewards;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Sounds;

namespace Quillo.Game.Gallery.Pages;

/// <summary>The prize for all menus: each full one has its plate lit, and all together open the box.</summary>
public sealed class GalleryMenusCellController : Behaviour
{
    private const string Template = "UI/Gallery/GalleryMenusCell";

    private RewardConfig _prize = new();
    private PrizeTip _tip = null!;

    private static GalleryModelManager Album => Manager<GalleryModelManager>.Instance;

    public static void Create(SceneObject parent, RewardConfig prize)
    {
        var cell = parent.Stage.Templates.Make(Template, parent)!.Add<GalleryMenusCellController>();
        cell._prize = prize;
        cell.Find("__TextName").Get<Label>()!.Text = prize.RestaurantName;
        cell.Refresh();
    }

    protected override void OnCreated()
    {
        Find("Box").Get<Button>()!.Clicked += OnClick;
        _tip = PrizeTip.Make(Find("Tip"), Find("Box"));
        Object.Hear(Refresh, GalleryModelManager.NewCardEvent, GalleryModelManager.RewardsEvent);
    }

    private SceneObject Find(string path) => Object.Find(path)!;

    private void Refresh()
    {
        // Rewards for all menus are left out, so such a prize gets no plate of its own.
        var menus = Manager<GalleryConfigManager>.Instance.RewardConfigs
            .Where(static reward => reward is { GalleryType: GalleryType.RESTAURANT, IsForAllMenus: false })
            .ToList();
        // Plates are numbered from 0 and the loop ends at the first number that is missing, so a
        // gap would cut off the plates after it. With 6 plates and 4 menus, plates 4 and 5 are
        // hidden.
        for (var place = 0; Object.Find($"Plates/Plate{place}") is { } plate; place++)
        {
            var isFull = place < menus.Count && Album.IsFullMenu(menus[place]);
            plate.SetActive(place < menus.Count);
            plate.Find("Done")!.SetActive(isFull);
            if (place < menus.Count)
                ShowDish(plate.Find("Dish")!.Get<Image>()!, menus[place], isFull);
            plate.Alpha = isFull ? 1 : 0.5f;
        }

        var hasPrize = Album.HasAvailableReward(_prize, Album.CurrentCards(_prize));
        Find("__RedPoint").SetActive(hasPrize);
        var box = Find("Box").Get<Animator>()!;
        // With no prize to take and a reward state of 0 nothing is played, and the animator stays
        // as it was.
        if (hasPrize)
            box.Play("ready");
        else if (Album.GetRewardState(_prize.RewardId) > 0)
            box.Play("open");
    }

    /// <summary>Each restaurant has a dish by the name of its house.</summary>
    private void ShowDish(Image dish, RewardConfig menu, bool isFull)
    {
        // An image "front-rome" gives "dish-rome"; a name without "front-" is used as it is.
        dish.Sprite = Stage.Assets.Sprite("AlbumAtlas/" + menu.RestaurantImage.Replace("front-", "dish-"), nameof(GalleryMenusCellController));
        dish.Grey = !isFull;
    }

    /// <summary>Opens the box, or tells what is in it.</summary>
    private void OnClick()
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
        if (Album.HasAvailableReward(_prize, Album.CurrentCards(_prize)))
            Album.AcceptReward(_prize);
        else
            _tip.Toggle(_prize);
    }
}
