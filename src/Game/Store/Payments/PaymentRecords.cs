using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;

namespace Quillo.Game.Store.Payments;

/// <summary>
/// The payments on their way, one for each product and player. They lie in the file of the save, and are written with it. Whoever
/// plays now sees their own, and what others have paid for until the game server says that these may come back for it.
/// </summary>
internal sealed partial class PaymentRecords
{
    private const string Key = "unfulfilled_payments";

    private readonly Dictionary<string, UnfulfilledPayment> _payments = [];
    private readonly HashSet<(string TransactionId, ulong Player)> _others = [];

    public static ulong Player => Manager<StorageManager>.Instance.GetStorage<StorageCommon>().PlayerId;

    /// <summary>The player's own come first.</summary>
    public IReadOnlyCollection<UnfulfilledPayment> All => [.. _payments.Values.Where(IsOfPlayer), .. _payments.Values.Where(MayBeInherited)];

    /// <summary>Whoever plays now has paid for it.</summary>
    public static bool IsOfPlayer(UnfulfilledPayment payment) => payment.PlayerId is 0 || payment.PlayerId == Player;

    public UnfulfilledPayment? Find(string productId) => Find(productId, Player);

    public UnfulfilledPayment? Find(string productId, ulong playerId) =>
        _payments.GetValueOrDefault(KeyOf(productId, playerId)) ?? _payments.GetValueOrDefault(KeyOf(productId, 0));

    /// <summary>Takes the place of the player's last payment for the product.</summary>
    public void Add(UnfulfilledPayment payment)
    {
        _payments[KeyOf(payment.ProductId, payment.PlayerId)] = payment;
        Store();
    }

    /// <summary>A later payment for the same product stays.</summary>
    public void Remove(UnfulfilledPayment payment)
    {
        if (Find(payment.ProductId, payment.PlayerId) == payment)
            _payments.Remove(KeyOf(payment.ProductId, payment.PlayerId));
        Store();
    }

    /// <summary>Whoever plays now does not get what somebody else has paid for.</summary>
    public void LeaveToPayer(UnfulfilledPayment payment) => _others.Add((payment.TransactionId, Player));

    public void Load()
    {
        if (Utils.ReadFromLocal(Key) is not { Length: > 0 } text)
            return;
        try
        {
            foreach (var payment in (JsonSerializer.Deserialize(text, RecordsJson.Default.DictionaryStringUnfulfilledPayment) ?? []).Values)
            {
                // Old records don't say whose they are: the last player's, or whoever logs in first.
                if (payment.PlayerId == 0)
                    payment.PlayerId = Player;
                _payments[KeyOf(payment.ProductId, payment.PlayerId)] = payment;
            }
        }
        catch (JsonException failure)
        {
            DebugUtil.LogError("The payments on their way can't be read: {0}", failure.Message);
        }
    }

    public void Store() => Utils.SaveToLocal(Key, JsonSerializer.Serialize(_payments, RecordsJson.Default.DictionaryStringUnfulfilledPayment));

    private bool MayBeInherited(UnfulfilledPayment payment) =>
        !IsOfPlayer(payment) && payment.Receipt.Length > 0 && !_others.Contains((payment.TransactionId, Player));

    private static string KeyOf(string productId, ulong playerId) => string.Create(CultureInfo.InvariantCulture, $"{productId} {playerId}");

    [JsonSerializable(typeof(Dictionary<string, UnfulfilledPayment>))]
    private sealed partial class RecordsJson : JsonSerializerContext;
}
