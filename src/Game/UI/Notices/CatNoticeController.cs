using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;

namespace Quillo.Game.UI.Notices;

/// <summary>A notice for small misfortunes, with the cat who has nothing to do with them.</summary>
public sealed class CatNoticeController : NoticeController
{
    private const string Sheet = "notice/";
    private const string Buttons = Sheet + "ButtonObject/";

    private bool IsQuestionToQuit => Data.Picture == NoticePicture.Quit;

    /// <summary>Nobody leaves the game by pressing the key once too often.</summary>
    public override bool OnBack()
    {
        if (!IsQuestionToQuit)
            return base.OnBack();
        Close(Data.OKCallback);
        return true;
    }

    protected override void PrivateAwake()
    {
        base.PrivateAwake();
        BindEvent(Buttons + "QuitButton", _ => Close(Data.CancelCallback));
        BindEvent(Buttons + "RetryButton", _ => GetItem<Animator>($"{Sheet}{Data.Picture}/Cat")?.Play("away"), playSound: false);
    }

    protected override void ReloadUi()
    {
        base.ReloadUi();
        GetItem<Label>(Sheet + "Text/Heading")!.Text = Data.Heading;
        foreach (var picture in Enum.GetValues<NoticePicture>())
        {
            if (picture != NoticePicture.None)
                GetItem($"{Sheet}{picture}")!.SetActive(picture == Data.Picture);
        }

        if (Data.Money is { } money)
            GetItem<Image>(Sheet + "Money/Piece")!.Sprite = money;

        // The button that ends the game is red.
        GetItem(Buttons + "QuitButton")!.SetActive(IsQuestionToQuit);
        if (!IsQuestionToQuit)
            return;
        GetItem(Buttons + "MapButton")!.SetActive(false);
        GetItem<Label>(Buttons + "QuitButton/Text")!.Text = Data.CancelButtonText ?? "&key.UI_POPUP_EXIT_BUTTON_Exit";
    }
}
