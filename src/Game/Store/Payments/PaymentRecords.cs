using System.Text.Json;
using System.Text.Json.Serialization;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Core.Utilities;

namespace Quillo.Game.Store.Payments;

/// <summary>The payments on their way, one for each product. They lie in the file of the save, and are written with it.</summary>
internal sealed partial class PaymentRecords
{
    private const string Key = "unfulfilled_payments";

    private readonly Dictionary<string, UnfulfilledPayment> _payments = [];

    public IReadOnlyCollection<UnfulfilledPayment> All => _payments.Values;

    public UnfulfilledPayment? Find(string productId) => _payments.GetValueOrDefault(productId);

    /// <summary>Takes the place of the product's last payment.</summary>
    public void Add(UnfulfilledPayment payment)
    {
        _payments[payment.ProductId] = payment;
        Store();
    }

    /// <summary>A later payment for the same product stays.</summary>
    public void Remove(UnfulfilledPayment payment)
    {
        if (Find(payment.ProductId) == payment)
            _payments.Remove(payment.ProductId);
        Store();
    }

    public void Load()
    {
        if (Utils.ReadFromLocal(Key) is not { Length: > 0 } text)
            return;
        try
        {
            foreach (var (productId, payment) in JsonSerializer.Deserialize(text, RecordsJson.Default.DictionaryStringUnfulfilledPayment) ?? [])
                _payments[productId] = payment;
        }
        catch (JsonException failure)
        {
            DebugUtil.LogError("The payments on their way can't be read: {0}", failure.Message);
        }
    }

    public void Store() => Utils.SaveToLocal(Key, JsonSerializer.Serialize(_payments, RecordsJson.Default.DictionaryStringUnfulfilledPayment));

    [JsonSerializable(typeof(Dictionary<string, UnfulfilledPayment>))]
    private sealed partial class RecordsJson : JsonSerializerContext;
}
