using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Sdk.Storage.Records.Color;

namespace Quillo.Game.Store.Payments;

/// <summary>
/// What the save knows of purchases. It changes together with the gems and boosts that were bought, in the same file, so
/// that nothing arrives twice and nothing is lost, whenever the game ends.
/// </summary>
public sealed class PaidGoods
{
    private const string Known = "paid.";
    private const string Waiting = "goods.";

    /// <summary>What the player still has to get.</summary>
    public IReadOnlyList<PaidItem> Items =>
        [.. Notes.Where(static note => note.Key.StartsWith(Waiting, StringComparison.Ordinal)).Select(static note => Read(note.Key, note.Value))];

    private static StorageDictionary<string, string> Notes => Manager<StorageManager>.Instance.GetStorage<StorageColor>().Extension;

    /// <summary>Whether a transaction has brought its goods: it must not do so again.</summary>
    public bool Knows(string transactionId) => Notes.ContainsKey(Known + transactionId);

    public void Add(PaidItem item)
    {
        Notes[Known + item.TransactionId] = "1";
        Notes[Waiting + item.TransactionId] = $"{item.ProductId} {item.UserData}";
    }

    /// <summary>Whoever takes something gives it to the player now. False when it was taken before.</summary>
    public bool Take(PaidItem item) => Notes.ContainsKey(Waiting + item.TransactionId) && Notes.Remove(Waiting + item.TransactionId);

    /// <summary>Neither the store nor the server will ever tell of the transaction again.</summary>
    public void Forget(string transactionId)
    {
        if (Knows(transactionId))
            Notes.Remove(Known + transactionId);
    }

    private static PaidItem Read(string key, string value)
    {
        var gap = value.IndexOf(' ', StringComparison.Ordinal);
        return new PaidItem(key[Waiting.Length..], value[..gap], value[(gap + 1)..]);
    }
}
