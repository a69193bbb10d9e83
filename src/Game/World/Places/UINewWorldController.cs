/*
 * Leads the player into a new town step by step: find keys, unlock, download, go. Open stores the
 * wanted world id, and OnOpenWindow checks that world, prepares the download of its first
 * restaurant and lets ShowKeys choose the first step. Each later step calls Show, which makes the
 * named parts visible and hides the rest of Steps. Unlocking pays the gifts and opens the world
 * before the step changes; download progress arrives through the listener methods. Travel starts
 * after the window has closed.
 */
using System.Globalization;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Worlds;
using Quillo.Game.Home.Downloads;
using Quillo.Game.Sdk.Assets.Downloads;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Rewards;
using Quillo.Game.UI.Windows;
using Quillo.Game.World.Downloads;
using Quillo.Game.World.Energy;
using Quillo.Game.World.Restaurants;
using Quillo.Game.World.Travel;

namespace Quillo.Game.World.Places;

/// <summary>The next town: what opens it, its download, and the way there.</summary>
public sealed class UINewWorldController : UIWindowController, RestaurantDownloadingListener
{
    private const string Path = "Common/UINewWorld";
    private const string Panel = "Root";
    private const string Slider = Panel + "/Downloading";
    private const string KeyState = Panel + "/KeyNumText";

    /// <summary>
    /// Show hides just what is listed here, so a new step has to be added or it would stay visible
    /// beside the others. The close button is left out because it follows its own rule.
    /// </summary>
    private static readonly string[] Steps = [KeyState, Panel + "/FindButton", Panel + "/UnlockButton", Panel + "/DownloadButton", Panel + "/GoButton", Slider];

    private int _wantWorldId = -1;
    private PlaceDownload? _download;

    private static ClientMgr Client => Manager<ClientMgr>.Instance;

    private WorldConfig? World => Manager<WorldConfigManager>.Instance.GetWorldConfig(_wantWorldId);

    /// <summary>
    /// Worlds are opened in the order of their ids: with a highest id of 3, worlds up to 3 count as
    /// unlocked.
    /// </summary>
    private bool IsUnlocked => Client.WorldIdMax >= _wantWorldId;

    public static void Open(int worldId) => 
        Manager<UIManager>.Instance.OpenCookingWindow<UINewWorldController>(Path, UIWindowType.PopupTip, window => window._wantWorldId = worldId);

    void RestaurantDownloadingListener.Prepare2Download()
    {
        Show(Slider);
        ShowProgress(0);
    }

    void DownloadingListener.OnDownloading(float progress) => ShowProgress(progress);

    void DownloadingListener.OnDownloadFinished() => Show(Panel + "/GoButton");

    void DownloadingListener.OnDownloadResFailed() => Fail();

    public override bool OnBack()
    {
        // While the close button is hidden the back key is swallowed, so a player with all keys
        // cannot slip past the unlocking.
        if (GetItem(Panel + "/close")!.ActiveSelf)
            OnBtnClose();
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent(Panel + "/FindButton", _ => OnBtnFindKey());
        BindEvent(Panel + "/UnlockButton", _ => OnBtnUnlock());
        BindEvent(Panel + "/DownloadButton", _ => _download?.Start());
        BindEvent(Panel + "/GoButton", _ => OnBtnGo());
        BindEvent(Panel + "/close", _ => OnBtnClose());
    }

    protected override void OnOpenWindow()
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_UNLOCK_WORLD_POP, $"{_wantWorldId}");
        // A world that is unknown or has no restaurant closes the window at once. Later code may
        // then rely on World and on MapConfigs[0], while _download stays null in this case.
        if (World is not { MapConfigs: [var first, ..] } row)
        {
            Leave(part: null);
            return;
        }

        // The first restaurant is enough to enter the town, and ShowNextStep checks the files of
        // that same one.
        _download = new PlaceDownload(this, first.MapId.ToString(CultureInfo.InvariantCulture)) { Restaurants = [first.MapId] };
        GetItem<Label>(Panel + "/Title/Text")!.Text = row.WorldName.Trim();
        FindObj(row.NewWorldEntranceBg, GetItem(Panel + "/Image/NewWorldImage"))?.SetActive(true);
        ShowKeys();
        CommonUtils.TweenOpen(GetItem(Panel)!.Transform);
    }

    protected override void OnCloseWindow(bool destroy) => _download?.Abort();

    /// <summary>Keys that are still missing can be looked for; whoever has all of them opens the town first, and may then leave.</summary>
    private void ShowKeys()
    {
        var keys = KeyModel.TotalKeyCount;
        var needed = CommonUtils.KeysProducedBeforeWorld(_wantWorldId);
        GetItem<Label>(KeyState + "/Number2")!.Text = $"{Math.Min(keys, needed)}/{needed}";
        // A world that needs no keys counts as full, which also avoids dividing zero by zero.
        GetItem<ProgressBar>(KeyState + "/Bar")!.Value = needed == 0 ? 1 : (float)keys / needed;
        if (IsUnlocked)
            ShowNextStep();
        else
            Show(KeyState, keys < needed ? Panel + "/FindButton" : Panel + "/UnlockButton");
        // With 25 of 30 keys the window can be closed; with 30 it cannot until the town is
        // unlocked.
        GetItem(Panel + "/close")!.SetActive(keys < needed || IsUnlocked);
    }

    private void Show(params ReadOnlySpan<string> shown)
    {
        foreach (var step in Steps)
            GetItem(step)!.SetActive(shown.Contains(step));
    }

    private void ShowNextStep() =>
        Show(LevelResVisiter.IsCookingResReady(World!.MapConfigs[0].MapId) ? Panel + "/GoButton" : Panel + "/DownloadButton");

    private void ShowProgress(float progress)
    {
        GetItem<ProgressBar>(Slider)!.Value = progress;
        // Progress is a fraction, so 0.5 reads 50.00%.
        GetItem<Label>(Slider + "/FillArea/Number")!.Text = string.Create(CultureInfo.InvariantCulture, $"{progress * 100:F}%");
    }

    private void Fail()
    {
        Show(Panel + "/DownloadButton");
        LevelResVisiter.TipDownLoadError();
    }

    private void OnBtnFindKey() => Leave(GetItem(Panel), closed: () => Journey.DoIn(_wantWorldId - 1, "popup", RestaurantUtils.FindKey));

    private void OnBtnUnlock()
    {
        // A second press would pay the gifts again.
        if (IsUnlocked)
            return;

        // Whoever looks at the map from the Food Street would pay with the keys of that, and open levels there.
        var street = Manager<FSModel>.Instance;
        var isFromStreet = street.IsInFSHome;
        street.IsInFSHome = false;
        // Paid before any window shows them, so closing a window early costs the player nothing.
        // The flag has to be off for this call and for the next one, and is put back after both.
        var gifts = RestaurantGifts.Pay(World?.MapConfigs[0]);
        Client.UnlockNewWorld(_wantWorldId);
        street.IsInFSHome = isFromStreet;
        // The gift window waits as a callback until the energy reward is done; without gifts there
        // is no callback.
        RewardNWInfinityEnergyController.Open(
            new ItemChangeReasonArgs(ItemChangeReason.UnlockWorld, $"{_wantWorldId}"), gifts.Count > 0 ? () => CommonGetRewardController.Open(gifts) : null);
        ShowNextStep();
        // ShowKeys does not run again after unlocking, so the close button is brought back here.
        GetItem(Panel + "/close")!.SetActive(true);
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_UNLOCK_WORLD, $"{_wantWorldId}");
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.newmap_unlock);
    }

    private void OnBtnGo() => Leave(part: null, closed: () => Journey.Go(_wantWorldId, "popup"));

    private void OnBtnClose() => Leave(GetItem(Panel));
}
