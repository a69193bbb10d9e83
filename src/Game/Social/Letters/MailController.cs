/*
 * Shows one letter in a window and lets the player claim its rewards. Open gets the window and
 * fills it through Show; the main button then asks MailModel to claim, and OnClaimed chooses
 * between playing the rewards, closing and telling of a failure. Take sets _isTaken, which turns
 * the main button into a close button and makes OnBack leave by way of FlyOff. Both ways out hand
 * _onCloseOver to Leave.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Data.Languages;
using Quillo.Game.Net;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Windows;
using Quillo.Protocol;

namespace Quillo.Game.Social.Letters;

/// <summary>A letter, from which the player takes what lies in it.</summary>
public sealed class MailController : UIWindowController
{
    private const string Path = "Common/Mail";
    private const string Letter = "Letter";
    private const string Bonus = Letter + "/Sheet/Bonus/";
    /// <summary>
    /// Rewards past the third are neither shown nor flown here, though MailModel pays out every
    /// one.
    /// </summary>
    private const int MaxItemNum = 3;
    private const float SecondsBetweenTicks = 0.08f;

    private Mail _mail = new();
    private Action? _onCloseOver;
    private bool _isTaken;

    private static MailModel Letters => Manager<MailModel>.Instance;

    /// <param name="mail">One of the player's letters.</param>
    /// <param name="onCloseOver">Runs when the player is done with it.</param>
    /// <returns>Whether it has opened.</returns>
    public static bool Open(Mail mail, Action? onCloseOver = null)
    {
        // The pattern fails for null as well as for another kind of window; onCloseOver is then
        // dropped without running.
        if (Manager<UIManager>.Instance.OpenCookingWindow(Path, UIWindowType.Normal) is not MailController window)
            return false;
        window.Show(mail);
        window._onCloseOver = onCloseOver;
        return true;
    }

    public override bool OnBack()
    {
        if (_isTaken)
            StartRoutine(FlyOff());
        else
            Leave(GetItem(Letter), closed: _onCloseOver);
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent(Letter + "/Sheet/Corner/close", _ => OnBack());
        BindEvent(Letter + "/Show", _ => OnClickButton());
        GetItem(Letter + "/Sheet/Text")!.GetOrAdd<UI.Widgets.LinkText>();
    }

    protected override void OnOpenWindow() => IHomeWindow.Opened?.ShowRoomInfo(false);

    protected override void OnCloseWindow(bool destroy)
    {
        // Ends what Take began, also when the window closes halfway through the flights. It runs
        // too when nothing was taken.
        RewardFlight.End();
        IHomeWindow.Opened?.ShowRoomInfo(true);
    }

    private void Show(Mail mail)
    {
        // Set first, because ShowRemainingTime reads it on each tick.
        _mail = mail;
        var info = MailModel.GetInfo(mail);
        GetItem<Label>(Letter + "/Sheet/Heading")!.Text = info.Title;
        GetItem<Label>(Letter + "/Sheet/Text")!.Text = info.Message;
        GetItem<Label>(Letter + "/Show/Text")!.Text = mail.Rewards.Count > 0 ? "&key.UI_mail_take" : "&key.UI_pass_lovely";
        for (var slot = 0; slot < MaxItemNum; slot++)
            Show(GetItem(Bonus + (slot + 1))!, mail.Rewards.ElementAtOrDefault(slot));
        Manager<SecondClock>.Instance.Follow(Object, ShowRemainingTime);
        Postcard.Show(GetItem(Letter)!, mail.ImgUrl);
    }

    private static void Show(SceneObject cell, Mail.Types.Reward? reward)
    {
        cell.SetActive(reward is not null);
        if (reward is not null)
            MailReward.Show(reward, cell.Find("Icon")!, cell.Find("Number")!);
    }

    private void ShowRemainingTime()
    {
        var left = (long)_mail.Expire - Clock.ServerNow;
        // With Expire at 1000 and the server's clock at 940, 60 are left and the line shows; at
        // 1000 or later it hides.
        GetItem(Letter + "/Sheet/RemainingTime")!.SetActive(left > 0 && !_isTaken);
        GetItem<Label>(Letter + "/Sheet/RemainingTime/Text")!.Text =
            Texts.Get("&key.UI_mail_keeps", CommonUtils.FormatLongToTimeStr(left));
    }

    private void OnClickButton()
    {
        // An announcement goes to the server even without rewards. MailModel.FindToPop picks
        // announcements whether read or not, so only a claim, which removes the letter, keeps it
        // from opening again.
        if (_isTaken || (_mail.Rewards.Count == 0 && _mail.MailType != Mail.Types.MailType.Announcement))
        {
            OnBack();
            return;
        }

        if (!Manager<APIManager>.Instance.HasNetwork)
        {
            TellOffline();
            return;
        }

        // Disabled while the server thinks: ClaimMail would add a second click's callback to the
        // first, and OnClaimed would then start Take twice.
        GetItem<Button>(Letter + "/Show")!.Interactable = false;
        Letters.ClaimMail(_mail.MailId, OnClaimed);
    }

    private void OnClaimed(bool isMine)
    {
        // The answer may come after the player has left, when there is nothing to update.
        if (Object.IsDying || IsLeaving)
            return;
        GetItem<Button>(Letter + "/Show")!.Interactable = true;
        // Three outcomes remain after this one. A letter gone from Mails was an empty one now
        // claimed, or one the server no longer has, so the window closes. One still there means
        // the claim failed: OfferToPlayHere gets the first try, and the offline notice follows if
        // it returns false.
        if (isMine && _mail.Rewards.Count > 0)
            StartRoutine(Take());
        else if (!Letters.Mails.ContainsKey(_mail.MailId))
            OnBack();
        else if (!Manager<AccountManager>.Instance.OfferToPlayHere())
            TellOffline();
    }

    /// <summary>The sheet sinks back into its envelope, which nobody needs any more.</summary>
    private IEnumerator<Wait?> FlyOff()
    {
        var letter = GetItem<Animator>(Letter)!;
        // A second OnBack during the animation ends here, so Leave runs once, from the first.
        if (letter.State == "leave")
            yield break;
        letter.Play("leave");
        yield return Wait.Seconds(letter.LengthOf("leave"));
        Leave(part: null, closed: _onCloseOver);
    }

    private static void TellOffline() => CommonUtils.OpenCommonConfirmWindow(new NoticeUIData
    {
        Picture = NoticePicture.Network,
        Heading = "&key.UI_mail_offline_title",
        DescString = "&key.UI_mail_offline_text",
    });

    /// <summary>The player has it all already; now they see it.</summary>
    private IEnumerator<Wait?> Take()
    {
        // Comes before the first wait, so that a click during the flights closes the window and
        // does not claim again.
        _isTaken = true;
        GetItem<Label>(Letter + "/Show/Text")!.Text = "&key.UI_button_close";
        // Hides the remaining time at once, not at the next tick.
        ShowRemainingTime();
        RewardFlight.Begin();
        for (var slot = 0; slot < Math.Min(MaxItemNum, _mail.Rewards.Count); slot++)
        {
            var cell = GetItem(Bonus + (slot + 1))!;
            cell.Find("Done")!.SetActive(true);
            Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
            RewardFlight.Fly(MailReward.Find(_mail.Rewards[slot]), (int)_mail.Rewards[slot].RewardValue, cell);
            // Three rewards take 3 × 0.08 = 0.24 seconds before the closing mark and sound.
            yield return Wait.Seconds(SecondsBetweenTicks);
        }

        GetItem(Letter + "/Sheet/Taken")!.SetActive(true);
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.general_reward);
    }
}
