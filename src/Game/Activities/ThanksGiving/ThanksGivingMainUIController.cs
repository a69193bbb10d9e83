/*
 * Builds the festival's main window and keeps it up to date. OnOpenWindow places the baskets and
 * creates the card cells once; Refresh then redraws leaves, bar, table and basket marks after each
 * card or basket event. Opening and each such event also start CheckStages, which opens at most
 * one reward window, so several due baskets come one after another.
 */
using System.Numerics;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Events;
using Quillo.Game.UI.Tips;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Activities.ThanksGiving;

/// <summary>The harvest festival: cards on a string, the long table that they fill, and the baskets that they open.</summary>
public sealed class ThanksGivingMainUIController : EventWindow
{
    private const int Baskets = 4;
    private const string Bar = Root + "Bar";

    protected override ActivityEntityBaseModel Event => Festival;

    private static ThanksGivingActivityModel Festival => Manager<ThanksGivingActivityModel>.Instance;

    /// <summary>
    /// Pairs the first four stages with their cells, counted from 1: the stage at index 0 belongs
    /// to GiftCell1. It is evaluated on each use, so it follows the festival's current stages.
    /// </summary>
    private static IEnumerable<(ThanksGivingActivityStage Stage, string Path)> Cells =>
        Festival.Stages.Take(Baskets).Select(static (stage, place) => (stage, $"{Bar}/GiftCell{place + 1}"));

    protected override void PrivateAwake()
    {
        BindEvent(Root + "Close", _ => Close());
        BindEvent(Root + "HelpButton", static _ => Festival.OpenWindow("ThanksGivingHelp"));
        BindEvent(Root + "GlassButton", static _ => Festival.OpenWindow("ThanksGivingCompleteShow"));
        BindEvent(Root + "PlayButton", _ => Close(static () => Festival.Play("promotion")));
        Object.Hear(OnChanged, GalleryRefreshMainUIEvent.EventType, ActivityStageCompletedEvent.EventType);
    }

    protected override void OnOpenWindow()
    {
        ShowTime(Root + "Timer");
        if (!Festival.IsActivityOpened)
            GetItem<Label>(Root + "PlayButton/Text")!.Text = "&key.UI_harvest_play";
        foreach (var (stage, path) in Cells)
            PlaceBasket(stage, path);
        // A negative ShowOrder keeps a card off the string. The lookup keeps the sorted order
        // within each group, so cards still to be had come first: with orders 1, 2, 3 and card 1
        // owned, the string reads 2, 3, 1.
        var cards = Festival.Cards.Where(static card => card.ShowOrder >= 0).OrderBy(static card => card.ShowOrder).ToLookup(static card => Festival.HasCard(card.CardID));
        foreach (var card in cards[false].Concat(cards[true]))
            ThanksGivingMainUICellController.Create(GetItem(Root + "Cards/Viewport/Content")!, card);
        Refresh();
        StartRoutine(CheckStages());
    }

    /// <summary>A basket stands where the bar is when it opens.</summary>
    private void PlaceBasket(ThanksGivingActivityStage stage, string path)
    {
        var cell = GetItem(path)!;
        // The cast keeps the fraction, and Max avoids a division by zero when there is no album or
        // it is empty. A basket for 5 of 20 cards stands at 0.25, which is 100 on a bar 400 wide.
        var share = (float)stage.NeedCard / Math.Max(Festival.GetGalleryActivityModel()?.Cards.Count ?? 0, 1);
        cell.Transform.AnchoredPosition = new Vector2(share * GetItem(Bar)!.Transform.Size.X, cell.Transform.AnchoredPosition.Y);
        BindEvent(path, gift => ShowContent(stage, gift));
    }

    private static void ShowContent(ThanksGivingActivityStage stage, SceneObject gift)
    {
        // The claimed check comes first, so no tip window is opened for a basket that is already
        // empty.
        if (Festival.IsStageClaimed(stage.Id) || Manager<UIManager>.Instance.OpenCookingWindow("Common/TipReward", UIWindowType.PopupTip) is not TipRewardController tip)
            return;
        tip.ShowTipMsg(stage.Rewards, gift);
        // The card is not part of Rewards and has to be added by itself, always as a single piece.
        if (Festival.FindCardIn(stage) is { } card)
            tip.AddReward(Festival.GalleryActivityConfig!.Atlas, card.ImageName, "1");
    }

    private void OnChanged(BaseEvent raised)
    {
        Refresh();
        StartRoutine(CheckStages());
    }

    private void Refresh()
    {
        // Comes before the album check, so the leaves are right even without an album.
        GetItem<Label>(Root + "Mapleleaves/__QuantityText")!.Text = $"{Festival.Leaves}";
        if (Festival.GetGalleryActivityModel() is not { } album)
            return;
        var owned = Festival.MyCards;
        // The same division as in PlaceBasket, so the fill reaches a basket just when its number
        // of cards is owned.
        GetItem<ProgressBar>(Bar)!.Value = (float)owned.Count / Math.Max(album.Cards.Count, 1);
        GetItem<Label>(Bar + "/Text")!.Text = $"{owned.Count}/{album.Cards.Count}";
        GetItem<FeastTable>(Root + "Table")!.Show(album.Config, owned);
        foreach (var (stage, path) in Cells)
            GetItem(path + "/Done")!.SetActive(Festival.IsStageClaimed(stage.Id));
    }

    /// <summary>Hands over the basket whose turn it is, as long as there is one. The window shows before.</summary>
    private IEnumerator<Wait?> CheckStages()
    {
        // Two frames pass before the reward window may cover this one. The stage is looked up
        // after the wait, so it reflects the state at that time.
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        if (Festival.FindStageToClaim() is { } stage)
            ThanksGivingRewardController.Open(stage);
    }
}
