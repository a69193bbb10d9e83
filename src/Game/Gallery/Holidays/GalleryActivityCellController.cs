using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Events;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Gallery.Holidays;

/// <summary>A seasonal album among the others. Its cover has a biscuit for each card, baked when the player has that.</summary>
public sealed class GalleryActivityCellController : Behaviour, IUpdate
{
    private const string Template = "UI/Cooking/GalleryActivity/Main/GalleryActivityCell";
    private const string Reward = "__RewardState/";
    private const string Download = "__LoadingStateGroup/__DownloadState";

    private static readonly string[] Icings = ["icing-orange", "icing-sun", "icing-grape", "icing-leaf"];

    private GalleryActivityModel _model = null!;
    private bool _downloadStateFlag;

    private static GalleryActivityModelManager Albums => Manager<GalleryActivityModelManager>.Instance;

    public static void Create(SceneObject parent, GalleryActivityModel model) =>
        parent.Stage.Templates.Make(Template, parent)!.Add<GalleryActivityCellController>().Init(model);

    /// <summary>Follows the download to its end.</summary>
    public void Update()
    {
        var isDownloading = _model.State == DownloadContentState.Downloading;
        if (isDownloading || _downloadStateFlag)
            RefreshDownloadState();
        _downloadStateFlag = isDownloading;
    }

    protected override void OnCreated()
    {
        Object.Listen("__Image", OnClick);
        Object.Listen(Download, OnClickDownload);
        Object.Hear(Refresh, GalleryActivityModelManager.NewCardEvent, GalleryModelManager.CardVisitedEvent);
    }

    private void Init(GalleryActivityModel model)
    {
        _model = model;
        model.LookForPictures();
        Find("__TextName").Get<Label>()!.Text = model.Config.Title;
        Find("Line").Get<Label>()!.Text = model.Config.Desc;
        Find("__Image").Get<Image>()!.Sprite = model.Config.CellSprite;
        var piece = Find("Pieces").Children[0];
        for (var i = 1; i < model.Cards.Count; i++)
            piece.Clone().Find("Baked/Icing")!.Get<Image>()!.Sprite = Stage.Assets.Sprite("GalleryActivityMainAtlas/" + Icings[i % Icings.Length], Name);
        Refresh();
        RefreshDownloadState();
    }

    private SceneObject Find(string path) => Object.Find(path)!;

    private void Refresh()
    {
        var type = _model.Config.ActivityType;
        var (owned, total) = (Albums.MyCardsCount(type), _model.Cards.Count);
        var isFull = total > 0 && owned == total;
        Find(Reward + "__Slider").Get<ProgressBar>()!.Value = total > 0 ? (float)owned / total : 0;
        Find(Reward + "__RewardProgressTxt").Get<Label>()!.Text = $"{owned}/{total}";
        Find("__RewardState").SetActive(!isFull);
        Find("__CompletedState").SetActive(isFull);
        var pieces = Find("Pieces").Children;
        for (var i = 0; i < total; i++)
        {
            var isOwned = Albums.IsMyCard(_model.Cards[i].CardId);
            pieces[i].Find("Raw")!.SetActive(!isOwned);
            pieces[i].Find("Baked")!.SetActive(isOwned);
        }

        var hasNews = Albums.HasAnyNewCard(type);
        Find("__NewCardState").SetActive(hasNews);
        Find("__RedPoint").SetActive(hasNews);
    }

    private void RefreshDownloadState()
    {
        var state = _model.State;
        Find("Look").SetActive(state == DownloadContentState.Downloaded);
        Find("__LoadingStateGroup").SetActive(state is DownloadContentState.NeedDownload or DownloadContentState.Downloading);
        Find(Download + "/__Button").SetActive(state == DownloadContentState.NeedDownload);
        Find(Download + "/__ImageProgress").Get<Image>()!.Fill = _model.FillAmount;
        Find(Download + "/__TextProgress").Get<Label>()!.Text = CommonUtils.PercentText(_model.FillAmount);
    }

    private void OnClick()
    {
        if (_model.State == DownloadContentState.Downloaded)
            IHolidayAlbumWindow.Open(_model);
        else
            CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "&key.UI_gallery_card_resource", OKCallback = OnClickDownload });
    }

    private void OnClickDownload()
    {
        _downloadStateFlag = false;
        _model.DownloadRes();
    }
}
