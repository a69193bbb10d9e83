using Quillo.Game.Analytics;
using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Activities;

/// <summary>An event with a record in the save for each of its rounds.</summary>
/// <param name="folder">Of its windows in UI/Cooking.</param>
/// <param name="reportType">As reports call the kind of event.</param>
public abstract class SavedEventModel<TSave>(string folder, OpsEventType reportType) : ActivityEntityBaseModel(folder, reportType)
    where TSave : StorageBase, new()
{
    /// <summary>What the player has reached in this round.</summary>
    public TSave Save
    {
        get
        {
            if (!Rounds.TryGetValue(RoundKey, out var save) || !HasBegun(save))
                Rounds[RoundKey] = save = BeginRound();
            return save;
        }
    }

    /// <summary>The records of all rounds.</summary>
    protected abstract StorageDictionary<string, TSave> Rounds { get; }

    /// <summary>By what the present round is found among them.</summary>
    protected virtual string RoundKey => StorageKey;

    /// <summary>Whoever has begun a round stays in, also when a newer version opens the event with a later level.</summary>
    protected bool IsInRound => Rounds.ContainsKey(RoundKey) && IsUnderWay;

    /// <inheritdoc/>
    protected override bool IsForPlayer => base.IsForPlayer || (Rule is not null && IsInRound);

    /// <summary>Tells that the event has come, in the window of its folder that is called like it with "Notice" behind.</summary>
    /// <inheritdoc/>
    public override bool CheckActivityNoticePop(Action? closed) => Announce(Folder + "Notice", closed);

    /// <summary>For developers: the player has never taken part, in no round.</summary>
    public void DEBUG_ClearStorageActivityData() => Rounds.Clear();

    /// <summary>What the player has at the beginning of a round.</summary>
    protected virtual TSave BeginRound() => new();

    /// <summary>False for a record that was kept before it was filled: then the round begins anew.</summary>
    protected virtual bool HasBegun(TSave save) => true;
}
