/*
 * Draws a round as a road of ten places and lets a hare hop over the stars won since the last
 * look. OnOpenWindow keeps the active round in _round, which ShowPrize reads later, and starts
 * Drive only if there is one. Drive begins at the model's SeenStars and moves star by star;
 * PlaceOf turns stars into places, and ShowFlags redraws flags and count after each hop.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Tips;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Activities.LevelRush;

/// <summary>The road with its flags, the clock, and the hare who has come as far as the player.</summary>
public sealed class LevelRushMainController : EventWindow
{
    private const int Places = 10;

    /// <summary>From here on the road leads back.</summary>
    private const int Turn = 8;

    private const float SecondsUntilDrive = 0.5f;
    private const float HopSeconds = 0.3f;

    private LevelRushConfig? _round;

    protected override ActivityEntityBaseModel Event => Rush;

    protected override long TimeLeft => Rush.GetLevelRushLeftTime();

    private static LevelRushActivityModel Rush => Manager<LevelRushActivityModel>.Instance;

    protected override void PrivateAwake()
    {
        BindEvent(Root + "Close", _ => Close());
        BindEvent(Root + "HelpButton", static _ => Rush.OpenHelp());
        BindEvent(Root + "Gift", ShowPrize);
        BindEvent(Root + "Button", _ => Close(Rush.GotoPlay));
    }

    protected override void OnOpenWindow()
    {
        _round = Rush.GetActiveLevelRushConfig();
        ShowTime(Root + "Clock");
        if (_round is { } round)
            StartRoutine(Drive(round));
        // Tested once, on opening: a clock that passes the limit while the window is open does not
        // start ringing here.
        if (TimeLeft < LastMinutes)
            GetItem<Animator>(Root + "Clock")!.Play("ring");
    }

    /// <summary>The pizza has got cold.</summary>
    protected override void OnEventEnded()
    {
        if (!Manager<UIManager>.Instance.IsVeiled(this))
            Close(() => GoOn(Rush.TryPopEnd));
    }

    /// <summary>The hare goes on from where the player has last seen him.</summary>
    private IEnumerator<Wait?> Drive(LevelRushConfig round)
    {
        // The smaller number wins, so a seen count above the present one cannot send the hare
        // backwards: seen 5 and now 2 starts at 2, without a hop.
        var (stars, now) = (Math.Min(Rush.SeenStars, Rush.Stars), Rush.Stars);
        // Stored before the first wait, so a drive that is cut short does not show the same hops
        // again next time.
        Rush.SeenStars = now;
        ShowFlags(round, stars);
        var hare = GetItem(Root + "Road/Hare")!;
        Look(hare, PlaceOf(stars, round));
        var start = PlaceAt(PlaceOf(stars, round));
        (hare.Transform.AnchoredPosition, hare.Transform.Scale) = (start.AnchoredPosition, start.Scale);
        if (stars < now)
            yield return Wait.Seconds(SecondsUntilDrive);
        while (stars < now)
        {
            stars++;
            var place = PlaceOf(stars, round);
            hare.Find("Hop")!.Get<Animator>()!.Play("hop");
            var goal = PlaceAt(place);
            hare.Transform.ScaleTo(goal.Scale, HopSeconds, Ease.InOutQuad);
            // The scaling above takes the same HopSeconds, so waiting for the move covers both.
            yield return hare.Transform.MoveAnchoredTo(goal.AnchoredPosition, HopSeconds, Ease.InOutQuad).Done;
            Look(hare, place);
            ShowFlags(round, stars);
            Manager<AudioManager>.Instance.PlaySound(SfxNameConst.get_like);
        }
    }

    private static void Look(SceneObject hare, int place) => hare.Transform.Flipped = place >= Turn;

    /// <summary>Rounds with fewer flags spread them over the whole road.</summary>
    private static int PlaceOf(int star, LevelRushConfig round) => Math.Min(Places, (int)MathF.Round((float)star * Places / round.StarTarget));

    /// <summary>
    /// Star 0 gives place 0, so the road needs a Place0 as a start, although flags are cleared only
    /// from place 1.
    /// </summary>
    private Transform PlaceAt(int number) => GetItem($"{Root}Road/Place{number}")!.Transform;

    private void ShowFlags(LevelRushConfig round, int stars)
    {
        // A round may use only some of the places, so all flags go off before the needed ones come
        // on.
        for (var place = 1; place <= Places; place++)
            GetItem($"{Root}Road/Place{place}/Flag")!.SetActive(false);
        for (var star = 1; star <= Math.Min(round.StarTarget, Places); star++)
        {
            // With a target of 4 the flags stand at places 2, 5, 8 and 10, because 2.5 and 7.5
            // round to the even neighbour.
            var flag = GetItem($"{Root}Road/Place{PlaceOf(star, round)}/Flag")!;
            flag.SetActive(true);
            flag.Find("On")!.SetActive(star <= stars);
            flag.Find("Off")!.SetActive(star > stars);
        }

        GetItem<Label>(Root + "Progress/Text")!.Text = $"{stars} / {round.StarTarget}";
    }

    private void ShowPrize(SceneObject gift)
    {
        if (_round is { } round
            && Manager<UIManager>.Instance.OpenCookingWindow("Common/TipReward", UIWindowType.PopupTip) is TipRewardController tip)
            tip.ShowTipMsg(round.Rewards, gift);
    }
}
