/*
 * Draws one restaurant card of the street and acts on its clicks. The list calls Init with a row
 * and then ShowDusk; RefreshCell repeats Init with the same row, so what the card shows is derived
 * anew from the row, the player's progress and the files on the device. A click starts a download,
 * travels to the restaurant, or tells what is still missing. PlaceDownload reports back through
 * the listener methods, and its end, whether finished, failed or stopped, leads to RefreshCell,
 * which picks the card's state again.
 */
using System.Globalization;
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Data.Languages;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Rows.Home;
using Quillo.Game.Home.Downloads;
using Quillo.Game.Sdk.Assets.Downloads;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.World.Downloads;
using Quillo.Game.World.Restaurants;
using Quillo.Game.World.Travel;
using Quillo.Game.World.Upgrades;

namespace Quillo.Game.World.Places;

/// <summary>A restaurant on the street, with the card that stands in front of it.</summary>
public sealed class QuilloRestaurantCellController : Behaviour, RestaurantDownloadingListener
{
    private TableCooking_Room? _row;
    private PlaceDownload? _download;
    /// <summary>
    /// Set for open rows alone. A row that is not open yet has false here without being reached,
    /// which is why IsReached also asks for IsOpen.
    /// </summary>
    private bool _isLock;

    /// <summary>The player has opened the restaurant.</summary>
    public bool IsReached => _row is { IsOpen: true } && !_isLock;

    /// <summary>0 stands for the one that comes next.</summary>
    public int RestaurantId => _row?.id ?? 0;

    private static ClientMgr Client => Manager<ClientMgr>.Instance;

    /// <summary>
    /// Needs a row, as WorldId does, so neither may be read for the park. It is null when the town
    /// has no model or its model does not list the restaurant; callers treat that as locked or as
    /// no keys.
    /// </summary>
    private RestaurantModel? Model => Client.GetWorldModel(WorldId)?.Restaurants.FirstOrDefault(place => place.StaticData.MapId == _row!.id);

    private int WorldId => CommonUtils.GetWorldIdByMapId(_row!.id);

    private bool IsToDownload => _row is { IsOpen: true } row && !LevelResVisiter.IsCookingResReady(row.id);

    /// <param name="row">Its restaurant; null for the park at the end of the street.</param>
    public void Init(TableCooking_Room? row)
    {
        _row = row;
        _isLock = row is { IsOpen: true } && !CookingDataUtils.IsQuilloMapUnlock(row.id);

        // The park gives way to no finger: there is nowhere to go.
        Object.Get<Button>()!.Enabled = row is not null;
        if (row is not null)
        {
            Find("Front/Icon").Get<Image>()!.Sprite = Stage.Assets.Sprite("NewPlaceAtlas/" + row.IconPic, nameof(QuilloRestaurantCellController));
            Write("CellInfo/Name", row.MapNameKey);
            // Made once and kept through every refresh, so that a running download is not lost and
            // ShowDownload can still ask it for IsRunning. A card therefore belongs to one
            // restaurant for its whole life.
            _download ??= new PlaceDownload(this, row.id.ToString(CultureInfo.InvariantCulture)) { Restaurants = [row.id] };
        }

        Find("Unlock").SetActive(row is not null && !IsReached);
        Find("CellInfo/ComingSoon").SetActive(row is not { IsOpen: true });
        if (row is { IsOpen: false })
            Write("CellInfo/ComingSoon", "&key.UI_Quillo_Restaurant_List_Special_Tips");
        // An open restaurant shows exactly one of these three, and missing files come first: a
        // locked one without its files shows Download, not Locked. A closed row and the park show
        // none of them, but ComingSoon.
        Find("CellInfo/Normal").SetActive(IsReached && !IsToDownload);
        Find("CellInfo/Locked").SetActive(_isLock && !IsToDownload);
        Find("CellInfo/Download").SetActive(IsToDownload);
        if (IsReached)
            ShowStars();
        Find("CellInfo/Board").SetActive(row is { IsOpen: true } && !IsToDownload);
        if (row is { IsOpen: true })
            ShowBoard();
        if (IsToDownload)
            ShowDownload();
    }

    public void RefreshCell() => Init(_row);

    /// <summary>Behind the last open restaurant, the street lies in the dark; behind the very last one the sun shines.</summary>
    public void ShowDusk(bool isFirst)
    {
        // Needs Init to have run, for IsReached. Here isFirst means that the card before this one
        // is reached, or that there is none. After two reached cards the third gets the soft dusk
        // and the fourth the full one. The park stays bright if the last restaurant is reached,
        // and is fully dark otherwise.
        Find("Dusk").SetActive(!IsReached && !(_row is null && isFirst));
        Find("Dusk/Soft").SetActive(isFirst);
        Find("Dusk/Full").SetActive(!isFirst);
    }

    public void AbortDownload() => _download?.Abort();

    void RestaurantDownloadingListener.Prepare2Download()
    {
        Find("CellInfo/Download/DownloadBtn").SetActive(false);
        Find("CellInfo/Download/Running").SetActive(true);
        Follow(0);
    }

    void DownloadingListener.OnDownloading(float progress) => Follow(progress);

    void DownloadingListener.OnDownloadFinished()
    {
        RefreshCell();
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.upgrade_unlock);
    }

    void DownloadingListener.OnDownloadResFailed() => Fail();

    protected override void OnCreated()
    {
        Object.Get<Button>()!.Listen(OnClick);
        Object.Listen("CellInfo/Normal/PlayBtn", OnClick);
        Object.Listen("CellInfo/Download/DownloadBtn", StartDownload);
        Object.Listen("CellInfo/Download/Running/StopBtn", () =>
        {
            // The abort goes first, because the refresh reads IsRunning to choose between the
            // button and the progress bar.
            _download?.AbortAll();
            RefreshCell();
        });
    }

    protected override void OnDestroyed() => AbortDownload();

    private SceneObject Find(string path) => Object.Find(path)!;

    private void Write(string path, string text) => Find(path).Get<Label>()!.Text = text;

    private void OnClick()
    {
        if (_row is null)
            return;
        // The download goes before the lock here too, as on the card, so a locked restaurant can
        // be fetched ahead of time.
        if (IsToDownload)
        {
            StartDownload();
            return;
        }

        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_LEVEL_LIST_CARD, _row.id.ToString(CultureInfo.InvariantCulture));
        if (IsReached)
            GoThere();
        else if (_isLock)
            TellWhatItWaitsFor();
        else
            CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "&key.UI_Quillo_Restaurant_List_Special_Tips" });
    }

    /// <summary>A restaurant of the other town is reached by train. One that was still closed opens with its ribbon.</summary>
    private void GoThere()
    {
        // Both values are read before the list closes, since the journey begins in its callback,
        // when this card may be gone. The way back opens the list again at this same restaurant.
        var (map, world) = (_row!.id, WorldId);
        QuilloRestaurantListController.Opened?.ClickClose(() => Journey.DoIn(world, "list", () =>
            CookingDataUtils.OpenCookingStart(map, wayBack: () => QuilloRestaurantListController.Open(lookedAt: map))));
    }

    private void TellWhatItWaitsFor()
    {
        Find("Unlock/Lock").Get<Animator>()?.Play("shake");
        var world = WorldId;
        // Three cases. With too few keys, say 20 of 30, the window for missing keys is tried. With
        // enough keys and the town's first restaurant no longer locked, the player may simply go
        // there. Otherwise the town itself has to be opened first; a missing town model or an
        // empty list of restaurants fails the pattern and ends up here as well.
        if (KeyModel.PlayerKeysRecord < KeysBefore())
            CookingDataUtils.TryShowUnlockQuilloMap(_row!.id);
        else if (Client.GetWorldModel(world)?.Restaurants is [{ RestauState: not RestaurantState.Locked }, ..])
            GoThere();
        else
            QuilloRestaurantListController.Opened?.ClickClose(() => UINewWorldController.Open(world));
    }

    private void StartDownload()
    {
        _download!.Start();
    }

    private void Fail()
    {
        RefreshCell();
        LevelResVisiter.TipDownLoadError();
    }

    private void ShowStars()
    {
        // Counts passed levels, not stars: 12 passed out of 40 reads 12/40.
        var levels = Manager<MapConfigManager>.Instance.MapConfigDict[_row!.id].CopyConfigs;
        Write("CellInfo/Normal/Stars", $"{levels.Count(static level => CommonUtils.IsPassedLevel(level.LevelId))}/{levels.Count}");
    }

    private void ShowBoard()
    {
        var needed = KeysBefore();
        // Capped so that the board does not count past its goal: 45 keys where 30 are needed
        // become 30. Equality then means that there are enough, and the text below turns from keys
        // to open.
        var keys = Math.Min(KeyModel.PlayerKeysRecord, needed);
        Find("CellInfo/Board").Get<UpgradeBoardController>()!.Init(FindState(), needed, keys);
        Find("CellInfo/Board/Upgrade/Ready").SetActive(UpgradeShopModel.HasReadyItem(_row!.id));
        Write("CellInfo/Locked", keys < needed ? "&key.UI_restaurants_keys" : "&key.UI_restaurants_open");
    }

    private RestaurantState FindState()
    {
        if (_isLock || Model is not { } model)
            return RestaurantState.Locked;
        // Has to come before RestauState is read, so that the board is given the refreshed state.
        model.Refresh();

        // All is new in a restaurant whose ribbon is still to be cut.
        return model.RestauState == RestaurantState.Locked ? RestaurantState.HasNewUnlockItem : model.RestauState;
    }

    /// <summary>All keys of all restaurants before this one.</summary>
    private int KeysBefore() => CommonUtils.KeysProducedBeforeWorld(WorldId) + (Model?.AllKeysRecord ?? 0);

    private void ShowDownload()
    {
        var isRunning = _download!.IsRunning;
        Find("CellInfo/Download/DownloadBtn").SetActive(!isRunning);
        Find("CellInfo/Download/Running").SetActive(isRunning);
        Write("CellInfo/Download/DownloadBtn/Text", Texts.Get("&key.UI_download_mb", CommonUtils.MegabytesText(_download.Size)));
    }

    private void Follow(float progress)
    {
        Find("CellInfo/Download/Running/DownloadProgress").Get<ProgressBar>()!.Value = progress;
        Write("CellInfo/Download/Running/Percent", CommonUtils.PercentText(progress));
    }
}
