/*
 * Builds the festival's reports and the reasons that go with changes of leaves and cards, reading
 * the festival's present state at each call.
 */
using System.Globalization;
using Quillo.Game.Analytics;

namespace Quillo.Game.Activities.ThanksGiving;

/// <summary>What reports say of the festival.</summary>
public static class ThanksGivingActivityBI
{
    private static ThanksGivingActivityModel Festival => Manager<ThanksGivingActivityModel>.Instance;

    public static void ShowButton() => Festival.Report(OpsEventAction.ShowIcon, "lobby", isAuto: true);

    /// <param name="place">From where the player goes to play: "main", "promotion" or "buy".</param>
    public static void ClickPlay(string place) =>
        Festival.Report(OpsEventAction.Play, Festival.MyCardsCount().ToString(CultureInfo.InvariantCulture), place);

    /// <summary>
    /// Sell passes this with the price as a negative change of leaves; the album's type is left
    /// blank when the tables have no such album.
    /// </summary>
    public static ItemChangeReasonArgs RedeemCardItemChangeReason(int cardId) =>
        new(ItemChangeReason.RedeemCard, $"{Festival.GalleryActivityConfig?.CardType}", $"{cardId}");

    public static ItemChangeReasonArgs PassLevelItemChangeReason(int levelId) =>
        new(ItemChangeReason.PassLevel, $"{levelId}", Festival.ActivityId);

    /// <summary>
    /// TakeCard sends this only when the album's SaveCard returns true, for bought cards and those
    /// from baskets alike.
    /// </summary>
    public static void SaveCard() => QuilloBI.SendItemChangeEvent(
        Item.Card, 1, 0, new ItemChangeReasonArgs(ItemChangeReason.RedeemCard, $"{Festival.GalleryActivityConfig?.CardChipType}", Festival.ActivityId));
}
