using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Quillo.Game.Analytics;
using Quillo.Game.Calendar;
using Quillo.Game.Sdk.Storage;

namespace Quillo.Game.Activities;

/// <summary>An event with a table, and with a record in the save for each of its rounds.</summary>
/// <param name="folder">Of its windows in UI/Cooking.</param>
/// <param name="reportType">As reports call the kind of event.</param>
/// <param name="tableType">How its table is read.</param>
public abstract class EventModel<TTable, TSave>(string folder, OpsEventType reportType, JsonTypeInfo<TTable> tableType)
    : ActivityEntityBaseModel(folder, reportType)
    where TTable : class, new()
    where TSave : StorageBase, new()
{
    private string _noticed = "";

    /// <inheritdoc/>
    public override bool IsActivityOpened => base.IsActivityOpened && IsForPlayer;

    /// <summary>What the player has reached in this round.</summary>
    public TSave Save
    {
        get
        {
            if (!Rounds.TryGetValue(RoundKey, out var save))
                Rounds[RoundKey] = save = BeginRound();
            return save;
        }
    }

    /// <summary>The records of all rounds.</summary>
    protected abstract StorageDictionary<string, TSave> Rounds { get; }

    /// <summary>By what the present round is found among them.</summary>
    protected virtual string RoundKey => StorageKey;

    /// <summary>What the server has sent last.</summary>
    protected TTable Table { get; private set; } = new();

    /// <summary>For whom the event opens; null while nobody has said so.</summary>
    protected virtual IEventRule? Rule => null;

    /// <summary>The event is meant for the player.</summary>
    protected virtual bool IsForPlayer => Rule is { } rule && ActivityModel.CheckOpenType(rule.OpenType, rule.OpenTypeParam);

    /// <summary>Tells once that the event has come, in the window of its folder that is called like it with "Notice" behind.</summary>
    /// <inheritdoc/>
    public override bool CheckActivityNoticePop(Action? closed)
    {
        if (!IsActivityOpened || _noticed == ActivityId || !OpenWindow(Folder + "Notice", closed))
            return false;
        _noticed = ActivityId;
        Report(OpsEventAction.PopEventPromotion, "lobby", isAuto: true);
        return true;
    }

    /// <summary>What the player has at the beginning of a round.</summary>
    protected virtual TSave BeginRound() => new();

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
