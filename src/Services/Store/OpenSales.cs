using System.Text.Json;
using System.Text.Json.Serialization;
using Quillo.Engine;
using Quillo.Engine.Preferences;

namespace Quillo.Services.Store;

/// <summary>The sales that are not finished, and those that the player keeps, in a file of their own.</summary>
internal sealed partial class OpenSales
{
    private const string Key = "sales";

    private readonly PreferenceFile _file;
    private readonly List<Sale> _sales;

    public OpenSales(string folder)
    {
        _file = new PreferenceFile(Path.Combine(folder, "till"));
        _sales = _file.GetString(Key) is { Length: > 0 } text ? Read(text) : [];
    }

    /// <summary>What was paid and not delivered.</summary>
    public IReadOnlyList<Sale> Open => [.. _sales.Where(static sale => !sale.IsKept)];

    public Sale? Find(string productId) => _sales.Find(sale => sale.ProductId == productId);

    /// <summary>What a player has paid and not got yet. Sales of old don't say whose they are.</summary>
    public Sale? FindOpen(string productId, string ownerId) =>
        _sales.Find(sale => !sale.IsKept && sale.ProductId == productId && (sale.OwnerId == ownerId || sale.OwnerId.Length == 0));

    /// <summary>False, and nothing is sold, when the disk does not take it.</summary>
    public bool Add(Sale sale)
    {
        _sales.Add(sale);
        if (Save())
            return true;
        _sales.Remove(sale);
        Save();
        return false;
    }

    public void Remove(string transactionId)
    {
        if (_sales.RemoveAll(sale => sale.TransactionId == transactionId) > 0)
            Save();
    }

    /// <summary>The player goes on owning what was delivered.</summary>
    public void Keep(string transactionId)
    {
        var place = _sales.FindIndex(sale => sale.TransactionId == transactionId);
        if (place < 0)
            return;
        _sales[place] = _sales[place] with { IsKept = true };
        Save();
    }

    /// <summary>A damaged list must not close the store for ever: the file is kept, and a new one begins.</summary>
    private List<Sale> Read(string text)
    {
        try
        {
            return JsonSerializer.Deserialize(text, SalesJson.Default.ListSale) ?? [];
        }
        catch (JsonException failure)
        {
            Stage.Current.Log.Warn($"The till's open sales can't be read, and are set aside: {failure.Message}");
            _file.KeepAside();
            return [];
        }
    }

    private bool Save()
    {
        _file.SetString(Key, JsonSerializer.Serialize(_sales, SalesJson.Default.ListSale));
        return _file.Flush();
    }

    [JsonSerializable(typeof(List<Sale>))]
    private sealed partial class SalesJson : JsonSerializerContext;
}
