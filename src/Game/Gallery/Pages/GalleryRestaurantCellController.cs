/*
 * Shows one page of the album, a restaurant or an award, as a cell with progress, new cards,
 * prize, lock and download. Create makes the cell, and Init gives it its restaurant and reward,
 * builds the download and calls Refresh, which works out the look from the album and the
 * restaurant's state. Events about cards and rewards call Refresh again. The cell also listens to
 * its own download: progress goes through Follow, and both the end and a failure lead back to
 * Refresh.
 */
using System.Globalization;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Analytics;
using Quillo.Game.Events;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Home.Downloads;
using Quillo.Game.Sdk.Assets.Downloads;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.World.Downloads;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Gallery.Pages;

/// <summary>A restaurant in the album, or a goal for awards: how many of its cards the player has, and what is new.</summary>
public sealed class GalleryRestaurantCellController : Behaviour, RestaurantDownloadingListener
{
    private const float ClosedAlpha = 0.5f;

    private RewardConfig _config = new();
    /// <summary>
    /// Null when no restaurant was found for the reward; the cell then shows neither lock nor
    /// download.
    /// </summary>
    private RestaurantModel? _model;
    private PlaceDownload? _download;

    /// <summary>
    /// Read from the dot on screen, so it is as recent as the last Refresh.
    /// </summary>
    public bool HasRedPoint => Find("__RedPoint").ActiveSelf;

    private static GalleryModelManager Album => Manager<GalleryModelManager>.Instance;

    /// <summary>
    /// False without a restaurant, since a property pattern does not match null. A locked
    /// restaurant never counts, so the lock and the download button cannot show together.
    /// </summary>
    private bool IsToDownload =>
        _model is { RestauState: not RestaurantState.Locked, RestauResState: DownloadContentState.NeedDownload };

    /// <param name="template">What it is made from.</param>
    /// <param name="parent">Where it stands.</param>
    /// <param name="reward">The page and its prize.</param>
    public static GalleryRestaurantCellController Create(string template, SceneObject parent, RewardConfig reward)
    {
        var cell = parent.Stage.Templates.Make(template, parent)!.Add<GalleryRestaurantCellController>();
        cell.Init(GalleryUtils.FindRestaurant(reward.GalleryMapRoom), reward);
        return cell;
    }

    public void Init(RestaurantModel? restaurant, RewardConfig reward)
    {
        (_model, _config) = (restaurant, reward);
        if (restaurant is { StaticData.MapId: var map })
            _download = new PlaceDownload(this, map.ToString(CultureInfo.InvariantCulture)) { Restaurants = [map] };
        Find("__TextName").Get<Label>()!.Text = reward.RestaurantName;
        Find("__Image/View/House").Get<Image>()!.Sprite = Stage.Assets.Sprite("GalleryAtlas/" + reward.RestaurantImage, Name);
        Refresh();
    }

    /// <summary>Opens the page, or tells what it waits for.</summary>
    public void OnClick()
    {
        if (!GalleryUtils.IsRestaurantUnlocked(_model, popTip: true))
            return;
        if (IsToDownload)
        {
            // OK only starts the download; the page opens on a later click, once nothing is left
            // to download.
            CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "&key.UI_gallery_card_resource", OKCallback = StartDownload });
            return;
        }

        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_ALBUM_TAP_ENTRY, $"{_config.GalleryPuzzleType}", $"{_config.GalleryMapRoom}");
        GalleryRestaurantsUIController.Open(_config);
    }

    /// <summary>
    /// Shows zero progress at once and hides the button before the first report comes.
    /// </summary>
    void RestaurantDownloadingListener.Prepare2Download() => Follow(0);

    void DownloadingListener.OnDownloading(float progress) => Follow(progress);

    void DownloadingListener.OnDownloadFinished() => Refresh();

    void DownloadingListener.OnDownloadResFailed() => Fail();

    protected override void OnCreated()
    {
        Object.Listen("__Image", OnClick);
        Object.Listen("__LoadingStateGroup/__DownloadState", StartDownload);
        Object.Hear(Refresh, GalleryModelManager.NewCardEvent, GalleryModelManager.CardVisitedEvent, GalleryModelManager.RewardsEvent);
    }

    protected override void OnDestroyed()
    {
        // The download reports to this cell, so it is stopped together with it.
        _download?.Abort();
    }

    private SceneObject Find(string path) => Object.Find(path)!;

    private void Refresh()
    {
        var current = Album.CurrentCards(_config);
        var target = _config.Target1;
        // Without the test for a target, a page with target 0 would be full with no cards at all.
        var isFull = target > 0 && current >= target;
        var isLocked = _model is { RestauState: RestaurantState.Locked };
        var news = Manager<GalleryConfigManager>.Instance.GetCardConfigs(_config).Count(static card => Album.ShouldShowNewFlag(card.CardId));
        var hasPrize = Album.HasAvailableReward(_config, current);

        Find("Full").SetActive(isFull);
        Find("Closed").SetActive(isLocked);
        Find("__Image").Alpha = isLocked ? ClosedAlpha : 1;
        Find("__RewardState").SetActive(!isFull && !isLocked);
        Find("__CompletedState").SetActive(isFull);
        // The cast keeps the fraction: 3 of 12 gives 0.25, where whole numbers would give 0. A
        // target of 0 leaves the bar empty instead of dividing by it.
        Find("__RewardState/__Slider").Get<ProgressBar>()!.Value = target > 0 ? (float)current / target : 0;
        Find("__RewardState/__RewardProgressTxt").Get<Label>()!.Text = $"{current}/{target}";
        Find("__NewCardState").SetActive(news > 0);
        Find("__NewCardState/__PlusNumberText").Get<Label>()!.Text = $"+{news}";
        Find("__RedPoint").SetActive(hasPrize);
        Find("Prize").SetActive(hasPrize);
        Find("__Image/View/House").Get<Image>()!.Grey = isLocked;
        Find("__Image/View/Sky").Get<Image>()!.Grey = isLocked;
        Find("__LoadingStateGroup").SetActive(isLocked || IsToDownload);
        Find("__LoadingStateGroup/__LockState").SetActive(isLocked);
        Find("__LoadingStateGroup/__DownloadState").SetActive(!isLocked && IsToDownload);
        // Puts the button back and clears the text that Follow left, so a finished or failed
        // download leaves no percentage behind.
        ShowDownload(isRunning: false, "");
    }

    private void StartDownload()
    {
        // Tested again here because the download button calls this directly, and the state may
        // have changed while the confirm window was open.
        if (IsToDownload)
            _download?.Start();
    }

    private void Follow(float progress) =>
        ShowDownload(isRunning: true, CommonUtils.PercentText(progress));

    private void ShowDownload(bool isRunning, string text)
    {
        Find("__LoadingStateGroup/__DownloadState/DownLoadButton").SetActive(!isRunning);
        Find("__LoadingStateGroup/__DownloadState/TextProgress").Get<Label>()!.Text = text;
    }

    private void Fail()
    {
        Refresh();
        LevelResVisiter.TipDownLoadError();
    }
}
