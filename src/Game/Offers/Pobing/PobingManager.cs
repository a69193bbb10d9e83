using Quillo.Engine.Drawing;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Activities;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.States;
using Quillo.Game.Store.Packs;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;
using Quillo.Game.Utilities;

namespace Quillo.Game.Offers.Pobing;

/// <summary>Two packs that are there for a few hours, for players who have never paid.</summary>
public sealed class PobingManager : IPackSeller
{
    /// <summary>The exclusive pack comes with this return from a level on a day.</summary>
    private const int ReturnsBeforeExclusive = 2;

    public LimitBuyPack LimitBuyPack { get; } = new();

    public ExclusivePack ExclusivePack { get; } = new();

    /// <summary>The player has just come home from the second level of the day, and the exclusive pack is there.</summary>
    public bool IsExclusivePackDue =>
        !Save.IsOpenedExclusive && Save.ExclusiveBackRoomCount == ReturnsBeforeExclusive && ExclusivePack.CanOpen && Main.Game.PreviousStateIsTinyGame();

    private static StoragePobing Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>().ActivityDataNew.StoragePobing;

    public static LobbyButton MakeButton() => new(
        "PobingpackButton", LobbyPlace.Offer, "LobbyAtlas/disc-limited", static () => Manager<PobingManager>.Instance.TryOpenLimitBuyPackUI(onCloseOver: null, isAuto: false))
    {
        Window = PobingPackController.Path,
        IsShown = static () => Manager<PobingManager>.Instance.LimitBuyPack.CanOpen,
        SecondsLeft = static () => Manager<PobingManager>.Instance.LimitBuyPack.SecondsLeft,
    };

    /// <summary>The small picture of a reward, or the one for large cells; null for an unknown reward.</summary>
    public static Sprite? GetRewWardImageById(int rewardId, bool isBig) =>
        Manager<GameConfigManager>.Instance.GetRewardConfigById(rewardId) is { } reward
            ? CommonUtils.GetRewardImage(isBig ? reward.BigImage : reward.SmallImage)
            : null;

    /// <summary>The player has come home: the packs may start, and a new day may begin.</summary>
    public void InitPobingStartTimeAndActiveState()
    {
        foreach (var pack in new PobingBase[] { LimitBuyPack, ExclusivePack })
        {
            pack.SetActiveTime();
            pack.SetActiveState();
        }

        if (TimeUtils.IsTimeInThisDay(Save.EnterGameForTheFirstTimeEveryDay))
            return;
        Save.EnterGameForTheFirstTimeEveryDay = Clock.DeviceNow;
        Save.ExclusiveBackRoomCount = 0;
        Save.IsOpenedExclusive = false;
    }

    /// <summary>Offers the limited pack; by itself once a day, and not to whoever has looked at it today.</summary>
    /// <param name="onCloseOver">Runs when the player is done with it, and at once when there is none.</param>
    /// <param name="isAuto">Nobody has tapped on it.</param>
    public void TryOpenLimitBuyPackUI(Action? onCloseOver, bool isAuto)
    {
        if (!LimitBuyPack.CanOpen || (isAuto && TimeUtils.IsTimeInThisDay(Save.LimitBuyLastPopedTime)))
        {
            onCloseOver?.Invoke();
            return;
        }

        Save.LimitBuyLastPopedTime = Clock.DeviceNow;
        Open(LimitBuyPack, PobingPackController.Path, onCloseOver, isAuto);
    }

    /// <summary>Offers the exclusive pack to players who come home from the second level of the day.</summary>
    public bool TryOpenExclusivePackUI(Action onCloseOver)
    {
        if (!IsExclusivePackDue)
            return false;
        Save.IsOpenedExclusive = true;
        Open(ExclusivePack, BigPrizePackController.Path, onCloseOver, isAuto: false);
        return true;
    }

    public PaidPack? Find(ShopConfig product, string promise) =>
        PackOf(product) is { } pack && pack.GetRewardGoods() is { Count: > 0 } goods ? new PaidPack(goods, CommonShowRewardController.Path) : null;

    public void OnDelivered(ShopConfig product, PaidPack pack)
    {
        if (PackOf(product) is not { } bought)
            return;
        bought.IsPurchased = true;
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_POBING_PACK_SUCCESS, bought.ReportName);
        foreach (var path in new[] { PobingPackController.Path, BigPrizePackController.Path })
        {
            if (Manager<UIManager>.Instance.GetOpenedWindowByPath<PobingWindow>(path) is { } window && window.Pack == bought)
                window.Close();
        }
    }

    private static void Open(PobingBase pack, string path, Action? onCloseOver, bool isAuto)
    {
        OfferWindow.Open(path, UIWindowType.PopupTip, onCloseOver);
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_POBING_PACK_POP, pack.ReportName, automatic: isAuto);
    }

    private PobingBase? PackOf(ShopConfig product) =>
        LimitBuyPack.Config?.ShopItemId == product.Id ? LimitBuyPack : ExclusivePack.Config?.ShopItemId == product.Id ? ExclusivePack : null;
}
