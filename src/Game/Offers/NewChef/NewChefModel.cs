using System.Globalization;
using Quillo.Engine;
using Quillo.Engine.Objects;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Offers.Starter;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Store.Packs;
using Quillo.Game.UI.Badges;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Offers.NewChef;

/// <summary>
/// For some days, the first purchase of each pack of gems brings more gems. It follows the pack for beginners, for players
/// who have not paid yet.
/// </summary>
public sealed class NewChefModel : IGemBonus
{
    private const string Badge = "storeNewChef";
    private const string Promise = "chef ";

    public enum UiType
    {
        /// <summary>The pack comes twice.</summary>
        Double = 0,

        /// <summary>Nobody knows how many gems more it brings, within limits.</summary>
        Random = 1,
    }

    /// <summary>It is over for good, or never comes.</summary>
    public bool IsDead => First is null
        || (HasPaid && Save.NewChefEndTime == 0)
        || (Save.NewChefEndTime != 0 && Save.NewChefEndTime < Clock.DeviceNow)
        || First.IsOpen == 0
        || !HasMore();

    public long SecondsLeft => (Save.NewChefEndTime - Clock.DeviceNow) / 1000;

    private static StorageCook Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    private static bool HasPaid => Manager<StorageManager>.Instance.GetStorage<StorageCommon>().RevenueUSDCents != 0;

    private static IReadOnlyList<NewChefConfig> Configs => Manager<GameConfigManager>.Instance.NewChefConfigs;

    /// <summary>Decides how long the offer runs, and what kind it is.</summary>
    private static NewChefConfig? First => Configs.Count > 0 ? Configs[0] : null;

    /// <summary>Whether it runs now; it begins when somebody first asks after the pack for beginners is over.</summary>
    public bool CheckIfCanOpen()
    {
        var starter = Manager<StarterPackModel>.Instance;
        if (First is not { } first || !starter.IsDead || starter.CheckIfCanOpen(isAuto: false) || (HasPaid && Save.NewChefEndTime == 0))
            return false;
        if (Save.NewChefEndTime == 0 || Utils.IsFromFarAhead(Save.NewChefEndTime - (first.Duration * 1000L)))
            Save.NewChefEndTime = Clock.DeviceNow + (first.Duration * 1000L);
        return Save.NewChefEndTime >= Clock.DeviceNow && first.IsOpen != 0 && HasMore();
    }

    /// <param name="shopItemId">0 for the row that decides about the offer.</param>
    public NewChefConfig? GetConfig(int shopItemId) =>
        shopItemId == 0 ? First : Manager<GameConfigManager>.Instance.NewChefConfigsDic.GetValueOrDefault(shopItemId);

    public UiType GetUiType() => First is { } first && first.LowLimit != first.UpLimit ? UiType.Random : UiType.Double;

    public bool GetBuyState(int shopItemId) => Save.NewChefBuyState.GetValueOrDefault(shopItemId);

    public void SetBuyState(int shopItemId)
    {
        Save.NewChefBuyState[shopItemId] = true;
        UpdateRedPointData();
    }

    /// <inheritdoc/>
    public bool IsSurprise => GetUiType() == UiType.Random;

    /// <inheritdoc/>
    public bool IsRunning => CheckIfCanOpen();

    /// <inheritdoc/>
    public int GemsFor(int shopItemId) => HasBonus(shopItemId) ? GetRandomnGemNum(shopItemId) : 0;

    /// <inheritdoc/>
    public void Mark(SceneObject cell, ShopConfig product) => NewChefStoreMark.Show(cell, product);

    /// <summary>Whether a pack of gems brings more when it is bought now.</summary>
    public bool HasBonus(int shopItemId) => GetConfig(shopItemId) is not null && shopItemId != 0 && !GetBuyState(shopItemId) && CheckIfCanOpen();

    /// <summary>How many gems a pack brings in addition.</summary>
    public int GetRandomnGemNum(int shopItemId) => GetUiType() == UiType.Random && GetConfig(shopItemId) is { } pack && pack.LowLimit < pack.UpLimit
        ? Stage.Current.Random.Next(pack.LowLimit, pack.UpLimit)
        : Manager<GameConfigManager>.Instance.GetShopConfig(shopItemId).Amount;

    /// <summary>What the player is promised when they pay; it holds when the offer ends before the gems arrive.</summary>
    public string PromiseBonus(int shopItemId) =>
        GemsFor(shopItemId) is > 0 and var gems ? string.Create(CultureInfo.InvariantCulture, $"{Promise}{gems}") : "";

    /// <summary>The additional gems of a pack that is delivered now. They come once for each pack.</summary>
    public int TakeBonus(int shopItemId, string promise)
    {
        var gems = promise.StartsWith(Promise, StringComparison.Ordinal) && int.TryParse(promise.AsSpan(Promise.Length), CultureInfo.InvariantCulture, out var promised)
            ? promised
            : GemsFor(shopItemId);
        if (gems > 0)
            SetBuyState(shopItemId);
        return gems;
    }

    /// <summary>Tells of the offer once a day.</summary>
    public bool TryOpenDialog(Action onCloseOver)
    {
        if (Utils.IsSameDay(Save.NewChefPopWindowTime / 1000, Clock.DeviceNow / 1000))
        {
            DebugUtil.Log("NewChef: has opened today.");
            return false;
        }

        if (!CheckIfCanOpen() || !OfferWindow.Open($"NewChef/NewChef{GetUiType()}Notice", UIWindowType.PopupTip, onCloseOver))
            return false;
        SendPopEvent(isAuto: true);
        Save.NewChefPopWindowTime = Clock.DeviceNow;
        return true;
    }

    public void UpdateRedPointData() => Manager<RedPointCenter>.Instance.Set(Badge, CheckIfCanOpen() ? 1 : 0);

    /// <summary>For developers: the offer has never been there.</summary>
    public void Debug_clear()
    {
        (Save.NewChefEndTime, Save.NewChefPopWindowTime) = (0, 0);
        Save.NewChefBuyState.Clear();
    }

    /// <summary>Whether a pack is left that has not been bought. The home asks every second, so it makes nothing anew.</summary>
    private bool HasMore()
    {
        for (var i = 0; i < Configs.Count; i++)
        {
            if (!GetBuyState(Configs[i].ShopItemId))
                return true;
        }

        return false;
    }

    private static void SendPopEvent(bool isAuto) =>
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_NEW_CHEF_AUTOPOP, $"{Manager<ClientMgr>.Instance.CurrentMaxLevel}", automatic: isAuto);
}
