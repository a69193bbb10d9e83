/*
 * A subclass hands a PlaceDownload to Begin, and the listener callbacks then move the window from
 * the progress panel to the completed one. The buttons, the back key, a failed download and a
 * refused start lead to ClickClose, which passes the abort and OnClosed to Leave. OnCloseWindow
 * aborts as well, for closings that do not come through ClickClose.
 */
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Data.Languages;
using Quillo.Game.Home.Downloads;
using Quillo.Game.Sdk.Assets.Downloads;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.World.Downloads;

/// <summary>Shows how a place is on its way to the player. Closing the window stops that.</summary>
public abstract class DownloadWindow : UIWindowController, RestaurantDownloadingListener
{
    private const string Board = "BaseBoard";
    private const string Downloading = Board + "/Downloading";
    private const string Complete = Board + "/DownloadComplete";

    private PlaceDownload? _download;
    /// <summary>
    /// In bytes; Follow multiplies it by the progress to get the amount loaded.
    /// </summary>
    private long _size;

    /// <summary>Everything has arrived.</summary>
    protected bool HasArrived { get; private set; }

    void RestaurantDownloadingListener.Prepare2Download()
    {
        Show(isComplete: false);
        Follow(0);
    }

    void DownloadingListener.OnDownloading(float progress) => Follow(progress);

    void DownloadingListener.OnDownloadFinished()
    {
        // Set before OnArrived, so that a subclass can already rely on it there and in OnClosed
        // can tell a finished download from a stopped one.
        HasArrived = true;
        Show(isComplete: true);
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.win);
        OnArrived();
    }

    void DownloadingListener.OnDownloadResFailed() => Fail();

    public override bool OnBack()
    {
        ClickClose();
        return true;
    }

    /// <summary>Asks the player first: a download may cost them something.</summary>
    protected static void Ask(Action start) => CommonUtils.OpenCommonConfirmWindow(new NoticeUIData
    {
        DescString = Texts.Get("&key.UI_download_resources_tip"),
        HasCancelButton = true,
        OKCallback = start,
    });

    protected override void PrivateAwake()
    {
        IsPlayDefaultOpenAudio = false;
        IsPlayDefaultCloseAudio = false;
        BindEvent(Board + "/CloseButton", _ => ClickClose());
        BindEvent(Downloading + "/StopButton", _ => ClickClose());
        BindEvent(Complete + "/ButtonGroup/ConfirmButton", _ => ClickClose());
    }

    protected override void OnOpenWindow() => CommonUtils.TweenOpen(GetItem(Board)!.Transform);

    /// <summary>Whatever closes the window, nothing goes on behind it.</summary>
    protected override void OnCloseWindow(bool destroy) => _download?.AbortAll();

    /// <summary>For developers: a download that stands still.</summary>
    internal void ShowSample()
    {
        _size = 34 * 1024 * 1024;
        Show(isComplete: false);
        Follow(0.62f);
    }

    protected void Begin(PlaceDownload download)
    {
        // Both fields are set before Start, since progress reports need the size and a refused
        // start closes the window through ClickClose, which needs the download to abort.
        _download = download;
        _size = download.Size;
        if (!download.Start())
            ClickClose();
    }

    protected virtual void OnArrived()
    {
    }

    /// <summary>The window has gone.</summary>
    protected abstract void OnClosed();

    private void Fail()
    {
        ClickClose();
        LevelResVisiter.TipDownLoadError();
    }

    /// <summary>
    /// Without a download, as in the sample, there is nothing to abort and null is passed instead.
    /// </summary>
    private void ClickClose() => Leave(GetItem(Board), _download is null ? null : _download.AbortAll, OnClosed);

    private void Show(bool isComplete)
    {
        GetItem(Downloading)!.SetActive(!isComplete);
        GetItem(Complete)!.SetActive(isComplete);
        // While loading, the StopButton inside the progress panel takes the place of this button.
        GetItem(Board + "/CloseButton")!.SetActive(isComplete);
    }

    /// <summary>Whoever brings it drives along the road as far as the download is.</summary>
    private void Follow(float progress)
    {
        GetItem<ProgressBar>(Downloading + "/Slider")!.Value = progress;
        GetItem<Label>(Downloading + "/Percent")!.Text = CommonUtils.PercentText(progress);
        GetItem<Label>(Downloading + "/Size")!.Text = Texts.Get(
            "&key.UI_download_size", CommonUtils.MegabytesText(progress * _size), CommonUtils.MegabytesText(_size));
        var road = GetItem(Downloading + "/View/Stage/Road")!.Transform;
        var driver = road.Object.Find("Driver")!.Transform;
        // Progress is a fraction from 0 to 1. On a road 500 wide, 0.62 puts the driver at X 310;
        // its Y is kept.
        driver.AnchoredPosition = driver.AnchoredPosition with { X = progress * road.Size.X };
    }
}
