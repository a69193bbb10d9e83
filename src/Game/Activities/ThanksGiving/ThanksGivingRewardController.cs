/*
 * Shows what one basket holds and claims it. Open passes the stage on and copies its rewards into
 * the list of the base window; OnOpenWindow then picks basket picture and title by the stage's
 * place among the festival's stages. A card in the basket is not one of those rewards, so ShowCard
 * puts it into the next free cell. Pay claims the stage by its id.
 */
using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data.Languages;
using Quillo.Game.Gallery.Holidays;

namespace Quillo.Game.Activities.ThanksGiving;

/// <summary>A basket opens.</summary>
public sealed class ThanksGivingRewardController : EventRewardWindow
{
    private const float RoomForPrizes = 3.4f;

    private static readonly string[] Titles =
        ["&key.UI_harvest_basket1", "&key.UI_harvest_basket2", "&key.UI_harvest_basket3", "&key.UI_harvest_basket4"];

    private ThanksGivingActivityStage _stage = new();

    protected override ActivityEntityBaseModel Event => Festival;

    private static ThanksGivingActivityModel Festival => Manager<ThanksGivingActivityModel>.Instance;

    public static void Open(ThanksGivingActivityStage stage) =>
        Festival.OpenWindow<ThanksGivingRewardController>(window => (window.Rewards, window._stage) = ([.. stage.Rewards], stage));

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        // IndexOf compares references here, so a stage that is not in the current list gives -1
        // and is shown as the first basket. Places past the fourth use the fourth title and
        // picture.
        var place = Math.Clamp(Festival.Stages.ToList().IndexOf(_stage), 0, Titles.Length - 1);
        var basket = $"ThanksGivingAtlas/harvest-{place + 1}";
        ShowBox("Basket", Stage.Assets.Sprite(basket, Name), Stage.Assets.Sprite(basket + "-open", Name));
        GetItem(Root + "Title")!.GetInTree<Label>()!.Text = Titles[place];
        GetItem<Label>(Root + "Cards")!.Text =
            Texts.Get("&key.UI_harvest_collected", _stage.NeedCard);
        if (Festival.FindCardIn(_stage) is { } card)
            ShowCard(card, _stage.Rewards.Count());
    }

    protected override void Pay() => Festival.ClaimStage(_stage.Id);

    /// <summary>It lies behind the rewards.</summary>
    private void ShowCard(GalleryActivityCardConfig card, int place)
    {
        var row = GetItem(Root + "Prizes")!;
        // The row has no cell left for the card, so it is not drawn.
        if (place >= row.Children.Count)
            return;
        var cell = row.Children[place];
        cell.SetActive(true);
        cell.Find("Icon")!.Get<Image>()!.Sprite = Festival.GalleryActivityConfig!.CardSprite(card.ImageName);
        cell.Find("Text")!.Get<Label>()!.Text = card.CardName;
        // The row shrinks on both axes once it holds more than 3.4 cells. Three rewards and a card
        // make four: 3.4 / 4 = 0.85. Two rewards and a card stay at 1.
        row.Transform.Scale = new Vector2(Math.Min(1, RoomForPrizes / (place + 1)));
    }
}
