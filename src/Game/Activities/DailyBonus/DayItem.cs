/*
 * Draws one day of the daily bonus window onto a scene object that is already there. Fill writes
 * the texts and picture, which depend on the table row alone. Show then sets the parts that follow
 * the state of the day, and ShowPast corrects them for days gone by, so it has to be called after
 * Show. The static helpers give the window the same picture and amount format for its sign and
 * prize panel.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Utilities;

namespace Quillo.Game.Activities.DailyBonus;

/// <summary>A window of the house, behind which the gift of a day waits.</summary>
internal sealed class DayItem(SceneObject day) : UISceneObjectWrapper(day)
{
    public SceneObject Icon => GetItem("SpImage")!;

    public Animator Animator => GetItem<Animator>()!;

    public static Sprite? PictureOf(DailyBonusConfig row) =>
        Manager<ResourcesManager>.Instance.GetSprite("UIDailyBonus/UIDailyBonus", row.Image);

    /// <summary>
    /// The count is separate from the row so that a doubled gift can be written too.
    /// </summary>
    public static string AmountOf(DailyBonusConfig row, int count) =>
        (DailyBonusModel.BonusType)row.Type == DailyBonusModel.BonusType.Boost ? Utils.FormatTimes(count) : Utils.FormatNumber(count);

    public void Fill(int day, DailyBonusConfig row)
    {
        var text = Texts.Get("&key.UI_daily_bonus_day", day);
        // Three labels carry the same day text, because Show switches between them by state.
        foreach (var label in new[] { "DayText", "dayTomorrow/DayText", "dayCurrent/DayText" })
            GetItem<Label>(label)!.Text = text;
        GetItem<Image>("SpImage")!.Sprite = PictureOf(row);
        GetItem<Label>("NumberText")!.Text = AmountOf(row, row.Reward);
        // Not every item needs a "Gift" label. An Arg1 of 5 gives the key "&key.Boost_5_name".
        if ((DailyBonusModel.BonusType)row.Type == DailyBonusModel.BonusType.Boost && TryGetItem<Label>("Gift") is { } gift)
            gift.Text = $"&key.Boost_{row.Arg1}_name";
    }

    public void Show(DailyBonusModel.BonusState state)
    {
        // At most one of the three day parts is on, as each is tied to a different state.
        var isToday = state == DailyBonusModel.BonusState.CanClaim;
        GetItem("dayCurrent")!.SetActive(isToday);
        GetItem("dayTomorrow")!.SetActive(state == DailyBonusModel.BonusState.NextDayCanClaim);
        GetItem("DayText")!.SetActive(state == DailyBonusModel.BonusState.NotCanClaim);
        TryGetItem("Open")?.SetActive(!isToday);
    }

    /// <summary>The shutters close on what lies behind the player, with a tick where they took the gift.</summary>
    public void ShowPast(bool isPast, bool isTaken)
    {
        GetItem("dayYesterday")!.SetActive(isPast);
        GetItem("daycomplete")!.SetActive(isPast && isTaken);
        GetItem("SpImage")!.SetActive(!isPast);
        GetItem("NumberText")!.SetActive(!isPast);
        TryGetItem("Gift")?.SetActive(!isPast);
        // For other days "Open" is left as Show set it.
        if (isPast)
            TryGetItem("Open")?.SetActive(false);
    }
}
