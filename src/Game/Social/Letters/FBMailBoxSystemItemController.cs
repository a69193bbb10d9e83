using System.Numerics;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.App.Audio;
using Quillo.Protocol;

namespace Quillo.Game.Social;

/// <summary>A letter in the mail box.</summary>
public sealed class FBMailBoxSystemItemController : Behaviour
{
    private const int ShownRewards = 2;
    private const float SecondsApart = 0.05f;
    private const float SlideSeconds = 0.2f;
    private const float FoldSeconds = 0.2f;

    /// <summary>The slot of the letter box, as seen from the row.</summary>
    private static readonly Vector2 Slot = new(-360, 0);

    private SystemMail _letter = null!;

    public string MailId => _letter.Mail.MailId;

    private static MailModel Letters => Manager<MailModel>.Instance;

    public void Init(SystemMail letter)
    {
        _letter = letter;
        var mail = letter.Mail;
        var info = MailModel.GetInfo(mail);
        Find("Title").Get<Label>()!.Text = info.Title;
        Find("Line").Get<Label>()!.Text = FirstSentence(info.Message);
        Find("Card").Get<Image>()!.Sprite = Postcard.Find(mail.ImgUrl);
        for (var slot = 0; slot < ShownRewards; slot++)
            Show(Find($"Bonus/{slot + 1}"), mail.Rewards.ElementAtOrDefault(slot));
        foreach (var name in new[] { "Button", "AgainButton" })
        {
            var button = Find(name);
            button.Get<Button>()!.Clicked += OnClick;
            if (mail.Rewards.Count == 0)
                button.Find("Text")!.Get<Label>()!.Text = "&key.UI_mail_read";
        }

        ShowState();
        SlideIn();
    }

    /// <summary>The letter is gone.</summary>
    public void FoldUp()
    {
        Object.Find("Row")!.Transform.ScaleTo(new Vector2(1, 0), FoldSeconds);
        Object.Transform.SizeTo(new Vector2(Object.Transform.Size.X, 0), FoldSeconds).Then(Object.Destroy);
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

    private void SlideIn()
    {
        var row = Object.Find("Row")!;
        var place = row.Transform.AnchoredPosition;
        row.Transform.AnchoredPosition = place + Slot;
        row.Alpha = 0;
        row.After(_letter.Order * SecondsApart, () =>
        {
            row.Transform.MoveAnchoredTo(place, SlideSeconds);
            row.FadeTo(1, SlideSeconds);
        });
    }

    private void OnClick()
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
        Letters.SetIsReadStateById(MailId, true);
        ShowState();
        MailController.Open(_letter.Mail);
    }
}
