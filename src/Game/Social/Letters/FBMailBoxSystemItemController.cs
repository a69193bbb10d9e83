/*
 * Fills one row of the letter list and opens the whole letter on a click. Init keeps the mail,
 * writes a short form of it and ties both buttons to OnClick, which stores the read state, redraws
 * the row and hands the mail to MailController. The read state lives in MailModel, not here, so
 * ShowState asks for it each time.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Sounds;
using Quillo.Protocol;

namespace Quillo.Game.Social.Letters;

/// <summary>A letter in the mail box.</summary>
public sealed class FBMailBoxSystemItemController : Behaviour
{
    private const int ShownRewards = 2;

    private Mail _mail = new();

    public string MailId => _mail.MailId;

    private static MailModel Letters => Manager<MailModel>.Instance;

    public void Init(Mail mail)
    {
        _mail = mail;
        var info = MailModel.GetInfo(mail);
        Find("Title").Get<Label>()!.Text = info.Title;
        Find("Line").Get<Label>()!.Text = FirstSentence(info.Message);
        Find("Card").Get<Image>()!.Sprite = Postcard.Find(mail.ImgUrl);
        // Slots count from 0 but cells from 1. With one reward, Bonus/1 is filled and Bonus/2 gets
        // null and is hidden; a third reward is not shown in the row.
        for (var slot = 0; slot < ShownRewards; slot++)
            Show(Find($"Bonus/{slot + 1}"), mail.Rewards.ElementAtOrDefault(slot));
        // Both buttons do the same, and ShowState leaves just one of them visible.
        foreach (var name in new[] { "Button", "AgainButton" })
        {
            var button = Find(name);
            button.Get<Button>()!.Clicked += OnClick;
            if (mail.Rewards.Count == 0)
                button.Find("Text")!.Get<Label>()!.Text = "&key.UI_mail_read";
        }

        ShowState();
    }

    private SceneObject Find(string path) => Object.Find("Row/" + path)!;

    private void ShowState()
    {
        var isRead = Letters.GetIsReadStateById(MailId);
        Find("New").SetActive(!isRead);
        Find("Button").SetActive(!isRead);
        Find("AgainButton").SetActive(isRead);
    }

    private static void Show(SceneObject cell, Mail.Types.Reward? reward)
    {
        cell.SetActive(reward is not null);
        if (reward is not null)
            MailReward.Show(reward, cell.Find("Diamond")!, cell.Find("Number")!);
    }

    /// <summary>The rest is read in the letter itself.</summary>
    private static string FirstSentence(string text) =>
        text.IndexOfAny(['.', '!', '?', '。', '！', '？']) is >= 0 and var end ? text[..(end + 1)] : text;

    private void OnClick()
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
        Letters.SetIsReadStateById(MailId, true);
        // The state must be stored before this, or the row would still look new.
        ShowState();
        MailController.Open(_mail);
    }
}
