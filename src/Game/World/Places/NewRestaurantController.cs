/*
 * Celebrates a newly opened restaurant and then leads on to its gifts. Open creates the window and
 * hands the map id to SetData, which looks up the config that the other methods read and fills the
 * labels, picture and gift slots. Both the OK button and the back key end in OnBtnClose, which
 * plays the ribbon animation, waits, leaves, and lets ShowGifts open the reward window. The gifts
 * are displayed here and not paid.
 */
using System.Globalization;
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Worlds;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Sharing;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Rewards;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.World.Places;

/// <summary>A restaurant was opened with keys: the player cuts its ribbon, and sees its gifts.</summary>
public sealed class NewRestaurantController : UIWindowController
{
    private const string Path = "Common/NewRestaurant";
    private const string Panel = "NewRestaurant";
    private const string Bonus = Panel + "/BonusLayout/Bonus";
    private const string OkButton = Panel + "/BonusLayout/Button/Button";
    private const float CutSeconds = 0.55f;
    private const int BonusSlots = 3;

    private WorldMapConfig? _wmc;
    private bool _isCut;

    /// <param name="mapId">The restaurant.</param>
    public static void Open(int mapId) =>
        (Manager<UIManager>.Instance.OpenCookingWindow(Path, UIWindowType.PopupTip) as NewRestaurantController)?.SetData(mapId);

    public void SetData(int mapId)
    {
        // The config comes first because ReloadUi and Send both read it. For an unknown map it is
        // null: ReloadUi then changes nothing, and the event goes out with an empty id.
        _wmc = RestaurantGifts.FindMap(mapId);
        ReloadUi();
        Send(GameEventType.GAME_EVENT_UNLOCK_MAP_POP);
    }

    public override bool OnBack()
    {
        // Going back takes the same way as the OK button, so it cannot skip the ribbon or the
        // gifts.
        OnBtnClose();
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent(OkButton, _ => OnBtnClose());
        BindEvent(Panel + "/BonusLayout/Button/Button2", _ => OnBtnShare());
        GetItem(Panel + "/BonusLayout/Button/Button2")!.SetActive(Manager<ShareModel>.Instance.CanShare);
    }

    protected override void OnOpenWindow() => CommonUtils.TweenOpen(GetItem(Panel)!.Transform);

    private void ReloadUi()
    {
        if (_wmc is null)
            return;
        GetItem<Label>(Panel + "/Title/Text")!.Text = _wmc.MapName;
        if (_wmc.MapUnlockImage.Length > 0)
            GetItem<Image>(Panel + "/MapImage/Front/House")!.Sprite = Stage.Assets.Sprite("NewPlaceAtlas/" + _wmc.MapUnlockImage, nameof(NewRestaurantController));
        var gifts = RestaurantGifts.Of(_wmc).ToArray();
        GetItem(Panel + "/UnlockText")!.SetActive(gifts.Length == 0);
        // With no gifts the text takes their place. BonusLayout itself stays active, because the
        // buttons lie under it too.
        GetItem(Bonus)!.SetActive(gifts.Length > 0);
        // Slots are named from 1, gifts counted from 0. With two gifts, slot 3 gets the default
        // tuple, whose Reward is null, and ShowGift hides it. A fourth gift would have no slot
        // here, but ShowGifts still passes it to the reward window.
        for (var i = 0; i < BonusSlots; i++)
            ShowGift(GetItem($"{Bonus}/Gifts/{i + 1}")!, gifts.ElementAtOrDefault(i));
    }

    private static void ShowGift(SceneObject slot, (RewardsConfig Reward, int Amount) gift)
    {
        slot.SetActive(gift.Reward is not null);
        if (gift.Reward is null)
            return;
        slot.Find("Icon")!.Get<Image>()!.Sprite = CommonUtils.GetRewardImage(gift.Reward.SmallImage);
        slot.Find("Number")!.Get<Label>()!.Text = RewardsConfig.ParseRewardNumText(gift.Reward, gift.Amount);
    }

    private void OnBtnShare()
    {
        if (_wmc is null)
            return;
        Manager<ShareModel>.Instance.ShareRestaurant(_wmc.MapId);
        Send(GameEventType.GAME_EVENT_UNLOCK_MAP_SHARE);
    }

    private void OnBtnClose()
    {
        // The window stays open for CutSeconds after the first press. Without this guard a second
        // press in that time would schedule ShowGifts again, with its events and its reward
        // window.
        if (_isCut)
            return;
        _isCut = true;
        GetItem<Animator>(Panel + "/Bow")!.Play("split");
        Object.After(CutSeconds, () => Leave(GetItem(Panel), ShowGifts));
    }

    /// <summary>They have been the player's since the restaurant opened.</summary>
    private void ShowGifts()
    {
        Send(GameEventType.GAME_EVENT_UNLOCK_MAP_OK);
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_ALBUM_UNLOCK_MAP, $"{_wmc?.MapRoom}");
        var world = Manager<ClientMgr>.Instance.CurrWorldId.ToString(CultureInfo.InvariantCulture);
        Manager<StorageManager>.Instance.GetStorage<StorageCook>().NewWorldBounds[world] = true;
        var gifts = RestaurantGifts.AmountsOf(_wmc);
        if (gifts.Count > 0)
            CommonGetRewardController.Open(gifts);
    }

    private void Send(GameEventType type) => QuilloBI.SendGameEvent(type, $"{_wmc?.MapId}");
}
