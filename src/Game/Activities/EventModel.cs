using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Quillo.Game.Analytics;
using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Activities;

/// <summary>An event with a table, and with a record in the save for each of its rounds.</summary>
/// <param name="folder">Of its windows in UI/Cooking.</param>
/// <param name="reportType">As reports call the kind of event.</param>
/// <param name="tableType">How its table is read.</param>
public abstract class EventModel<TTable, TSave>(string folder, OpsEventType reportType, JsonTypeInfo<TTable> tableType)
    : SavedEventModel<TSave>(folder, reportType)
    where TTable : class, new()
    where TSave : StorageBase, new()
{
    /// <summary>What the server has sent last.</summary>
    protected TTable Table { get; private set; } = new();

    /// <summary>Looks whether the event can live with its table.</summary>
    /// <exception cref="JsonException">It can't: then the last one stays.</exception>
    protected virtual void Check(TTable table)
    {
    }

    protected virtual TTable Read(string json) => JsonSerializer.Deserialize(json, tableType)!;

    protected override void ReadConfig(string json)
    {
        var table = Read(json);
        Check(table);
        Table = table;
    }
}
