/*
 * Shows one big picture in the album with its progress, new pieces, prize and download. Create
 * makes the cell, and Init gives it its reward and calls Refresh, which sets the whole look and
 * has ShowPieces set the gaps. While the cell lives it listens to the model shared by the puzzle
 * cells, so one download moves them together: OnDownloading shows the percentage, and the end or a
 * failure calls Refresh. OnClick opens the puzzle window, or offers the download first.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Analytics;
using Quillo.Game.Events;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Views;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Gallery.Puzzles;

/// <summary>A big picture in the album: how many of its pieces the player has.</summary>
public sealed class GalleryPuzzleTypeCellController : Behaviour, GalleryActivityDownloadListener
{
    private RewardConfig _config = new();

    private static GalleryModelManager Album => Manager<GalleryModelManager>.Instance;

    private static GalleryPuzzleModel Model => Manager<GalleryPuzzleModelManager>.Instance.GetGalleryPuzzleModel();

    public static GalleryPuzzleTypeCellController Create(SceneObject parent, RewardConfig reward)
    {
        var cell = parent.Stage.Templates.Make(GalleryPuzzleTypeCellView.AssetPath4Behaviour, parent)!.Add<GalleryPuzzleTypeCellController>();
        cell.Init(reward);
        return cell;
    }

    public void OnDownloadFailed() => Refresh();

    public void OnDownloaded() => Refresh();

    public void OnDownloading(float rate)
    {
        // Only the progress text stays until Refresh puts the button back.
        Find("__LoadingStateGroup/__DownloadState/__DownloadNormalState").SetActive(false);
        Find("__LoadingStateGroup/__DownloadState/__TextProgress").Get<Label>()!.Text =
            CommonUtils.PercentText(rate);
    }

    protected override void OnCreated()
    {
        Object.Listen("__Image", OnClick);
        Object.Listen("__LoadingStateGroup/__DownloadState", OnBtnDownload);
        // Paired with RemoveListener in OnDestroyed; without that the shared model would keep the
        // cell and go on calling it.
        Model.AddListener(this);
        Object.Hear(Refresh, GalleryModelManager.NewCardEvent, GalleryModelManager.CardVisitedEvent, GalleryModelManager.RewardsEvent);
    }

    protected override void OnDestroyed()
    {
        Model.RemoveListener(this);
    }

    private static void OnBtnDownload() => Manager<GalleryPuzzleModelManager>.Instance.StartDownload();

    private SceneObject Find(string path) => Object.Find(path)!;

    private void Init(RewardConfig reward)
    {
        _config = reward;
        Find("__TextName").Get<Label>()!.Text = reward.RestaurantName;
        Find("__Image/Cover").Get<Image>()!.Sprite = Stage.Assets.Sprite("GalleryPuzzleMainAtlas/" + reward.RestaurantImage, Name);
        Refresh();
    }

    private void Refresh()
    {
        var current = Album.CurrentCards(_config);
        // A target of 0 never counts as full.
        var isFull = _config.Target1 > 0 && current >= _config.Target1;
        var pieces = Manager<GalleryConfigManager>.Instance.GetPuzzleConfigList(_config.GalleryPuzzleType);
        var news = pieces.Count(static card => Album.ShouldShowNewFlag(card.CardId));
        var hasPrize = Album.HasAvailableReward(_config, current);
        var isHere = GalleryPuzzleModel.IsActivityResAvailable(_config.GalleryPuzzleType);
        // Moves the shared state from Downloaded to NeedDownload, without which StartDownload
        // would do nothing.
        if (!isHere)
            Model.SetMissing();

        Find("Full").SetActive(isFull);
        Find("__RewardState").SetActive(!isFull);
        Find("__CompletedState").SetActive(isFull);
        Find("__RewardState/__Slider").Get<ProgressBar>()!.Value = _config.Target1 > 0 ? (float)current / _config.Target1 : 0;
        Find("__RewardState/__RewardProgressTxt").Get<Label>()!.Text = $"{current}/{_config.Target1}";
        Find("__NewCardState").SetActive(news > 0);
        Find("__NewCardState/__PlusNumberText").Get<Label>()!.Text = $"+{news}";
        Find("__RedPoint").SetActive(hasPrize);
        Find("Prize").SetActive(hasPrize);
        // The cup appears once the picture is full and there is no prize to take.
        Find("Cup").SetActive(isFull && !hasPrize);
        Find("__Image/Cover").Get<Image>()!.Grey = !isHere;
        // The cover stands in for the picture only while its files are missing, so it is grey
        // whenever it is seen.
        Find("__Image/Cover").SetActive(!isHere);
        // An empty list hides the picture, so its sprite is not asked for while the files are
        // missing.
        ShowPieces(isHere ? pieces : []);
        Find("__LoadingStateGroup").SetActive(!isHere);
        Find("__LoadingStateGroup/__DownloadState/__DownloadNormalState").SetActive(true);
        Find("__LoadingStateGroup/__DownloadState/__TextProgress").Get<Label>()!.Text = "";
    }

    private void ShowPieces(IReadOnlyList<CardConfig> pieces)
    {
        Find("__Image/Picture").SetActive(pieces.Count > 0);
        if (pieces.Count == 0)
            return;
        Find("__Image/Picture/Whole").Get<Image>()!.Sprite = _config.GetPuzzleCompletedSprite();
        // Gaps are numbered from 1 and pieces from 0, so piece 0 belongs to Gap1. A gap stays when
        // its piece is not owned or when there is no piece for it, and the loop ends at the first
        // missing gap.
        for (var piece = 0; Object.Find($"__Image/Picture/Gap{piece + 1}") is { } gap; piece++)
            gap.SetActive(piece >= pieces.Count || !Album.IsMyCard(pieces[piece].CardId));
    }

    private void OnClick()
    {
        // The state is shared, so a download started from another cell also holds clicks back
        // here.
        if (Model.State == DownloadContentState.Downloading)
            return;
        if (!GalleryPuzzleModel.IsActivityResAvailable(_config.GalleryPuzzleType))
        {
            CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "&key.UI_gallery_puzzle_card_resource", OKCallback = OnBtnDownload });
            return;
        }

        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_ALBUM_TAP_ENTRY, $"{_config.GalleryPuzzleType}", $"{_config.GalleryMapRoom}");
        GalleryPuzzleUIController.Open(_config);
    }
}
