/*
 * Adds a heading, a choice of picture and a money sprite to the common notice. The inherited
 * SetData stores the data and calls ReloadUi, which lets the base fill the shared parts before the
 * extras here.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;

namespace Quillo.Game.UI.Notices;

/// <summary>A notice for small misfortunes, with the cat who has nothing to do with them.</summary>
public sealed class CatNoticeController : NoticeController
{
    private const string Sheet = "notice/";

    protected override void PrivateAwake()
    {
        base.PrivateAwake();
        // The path is built at the tap, so it follows the picture set by then.
        BindEvent(Sheet + "ButtonObject/RetryButton", _ => GetItem<Animator>($"{Sheet}{Data.Picture}/Cat")?.Play("away"), playSound: false);
    }

    protected override void ReloadUi()
    {
        base.ReloadUi();
        GetItem<Label>(Sheet + "Text/Heading")!.Text = Data.Heading;
        foreach (var picture in Enum.GetValues<NoticePicture>())
        {
            // Member names double as object names, so each picture needs its object or this fails.
            // None has no object; with it, all pictures are hidden.
            if (picture != NoticePicture.None)
                GetItem($"{Sheet}{picture}")!.SetActive(picture == Data.Picture);
        }

        if (Data.Money is { } money)
            GetItem<Image>(Sheet + "Money/Piece")!.Sprite = money;
    }
}
