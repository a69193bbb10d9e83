/*
 * Closes an endless evening: it reports the result, saves the score and shows how it compares with
 * other players. Open creates the window and passes the level to Init, which does the saving and
 * fills every panel, then starts the counting of the score. The button and the back key both end
 * in GoOn, which leads to the street and shows the ranks there if the score was a record. That
 * flag is set in Init and kept until then.
 */
using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Game.Activities.Ranks;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data.Languages;
using Quillo.Game.Level;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Windows;
using Quillo.Game.Sharing;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Activities.Endless;

/// <summary>The evening is over: how many cooks do worse, and whether it was a record.</summary>
public sealed class EndlessLevelCompletedUIController : EventWindow
{
    private const float SecondsOfCounting = 0.9f;
    private const float SecondsUntilStamp = 1.05f;
    private const float SecondsOfShake = 0.25f;

    /// <summary>How far the board stands beside the middle, to leave room for the share.</summary>
    private static readonly Vector2 BoardAside = new(132, 0);

    private bool _isRecord;

    protected override ActivityEntityBaseModel Event => Evening;

    private static EndlessActivityModel Evening => Manager<EndlessActivityModel>.Instance;

    /// <summary>
    /// Init runs only if the window opened and is of this type; otherwise nothing is concluded or
    /// saved here.
    /// </summary>
    public static void Open(LevelCollection level) =>
        (Manager<UIManager>.Instance.OpenCookingWindow("EndlessMode/EndlessLevelCompletedUI", UIWindowType.Normal) as EndlessLevelCompletedUIController)?.Init(level);

    public override bool OnBack()
    {
        GoOn();
        return true;
    }

    protected override void PrivateAwake() => BindEvent(Root + "Buttons/Button", _ => GoOn());

    private void Init(LevelCollection level)
    {
        var result = level.LevelResult;
        result.SendEvent(isFromQuit: false);
        // The model sends a failed level here the same way as a finished one, so every evening
        // that reaches this window concludes as won.
        LevelExit.Conclude(level, isWon: true);
        TapShield.Raise(this);
        // Read before the score is saved, because saving sends a record to the same ranking model;
        // the share thus reflects the ranks before this evening.
        var share = Manager<RankingModel>.Instance.GetBeatenShare(Evening.ActivityId, result.CurrentScore);
        // A record has to beat the best score of all days. Equalling it is none, and neither is a
        // first evening with 0.
        _isRecord = Evening.SavaBestScore(result.CurrentScore);
        GetItem(Root + "Board/Record")!.SetActive(_isRecord);
        if (_isRecord)
            Object.After(SecondsUntilStamp, () => GetItem("Root")!.Transform.ShakePlace(6, SecondsOfShake));
        ShowShare(share);
        GetItem<Label>(Root + "Facts/Guests/Text")!.Text = Texts.Get("&key.UI_evening_guests", result.ServeCustomerCount);
        // Counts 0 when the level ran with another display than the endless one.
        GetItem<Label>(Root + "Facts/Waves/Text")!.Text = Texts.Get("&key.UI_evening_waves", (level.GameUICtr as EndlessGameUIController)?.Waves ?? 0);
        GetItem(Root + "Facts/Combo")!.SetActive(result.ComboCoin > 0);
        GetItem<Label>(Root + "Facts/Combo/Text")!.Text = $"+{result.ComboCoin}";
        StartRoutine(CountScore(result));
        GetItem(Root + "Buttons/ShareButton")!.SetActive(result.CurrentScore > 0 && Manager<ShareModel>.Instance.CanShare);
        if (result.CurrentScore == 0)
            Comfort();
        BindEvent(Root + "Buttons/ShareButton", _ =>
        {
            GetItem(Root + "Flash")!.SetActive(true);
            GetItem<Animator>(Root + "Flash")!.Play("flash");
            // The picture gets the values computed above, so it repeats what the window shows even
            // though the saved best score has changed since.
            Evening.Share("result", card => card.SetScoreData(share, result.CurrentScore, _isRecord));
        });
    }

    /// <summary>Nobody was served: there is nothing to celebrate.</summary>
    private void Comfort()
    {
        GetItem("Particle_System")!.SetActive(false);
        GetItem(Root + "Title")!.FindDeep("Text")!.Get<Label>()!.Text = "&key.UI_evening_empty";
    }

    /// <summary>Nobody reads that they were the last; the score has the board for itself then.</summary>
    private void ShowShare(int share)
    {
        GetItem(Root + "Share")!.SetActive(share > 0);
        GetItem(Root + "Board/Beaten")!.SetActive(share > 0);
        if (share == 0)
        {
            // The shift is relative to the current position, so this may run only once per window.
            GetItem(Root + "Board")!.Transform.LocalPosition -= BoardAside;
            return;
        }

        GetItem<Label>(Root + "Board/Beaten")!.Text = Texts.Get("&key.UI_evening_beaten", share);
        GetItem<Label>(Root + "Share/Text")!.Text = $"{share}%";
        // The share is a whole percentage and the ring takes a fraction: 40 fills it to 0.4.
        // Dividing by a float keeps the result from being cut to 0.
        GetItem<Image>(Root + "Share/Ring")!.FillTo(share / 100f, SecondsOfCounting);
    }

    /// <summary>With the boost for it, the player sees the score double.</summary>
    private IEnumerator<Wait?> CountScore(LevelResult result)
    {
        var label = GetItem<Label>(Root + "Board/Score")!;
        // The score already includes the doubling, so half of it is what was earned. A score of
        // 300 counts from 0 to 150, shows the sign for the boost, then counts from 150 to 300. An
        // odd score such as 301 also starts from 150, and still ends on the exact 301.
        var earned = result.UseDoubleCoinBoost ? result.CurrentScore / 2 : result.CurrentScore;
        yield return Wait.For(StartRoutine(CommonUtils.DoNumberJump(label, 0, earned, SecondsOfCounting)));
        if (!result.UseDoubleCoinBoost)
            yield break;
        GetItem(Root + "Board/Double")!.SetActive(true);
        yield return Wait.For(StartRoutine(CommonUtils.DoNumberJump(label, earned, result.CurrentScore, SecondsOfCounting)));
    }

    /// <summary>A record leads to the ranks.</summary>
    private void GoOn()
    {
        LevelExit.Remember(isWon: true);
        // The street opens only after this window has closed.
        Close(() => Evening.GoToStreet(showRanks: _isRecord));
    }
}
