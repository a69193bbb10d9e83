using System.Text.Json;
using Quillo.Game.Sdk.Storage.Json;

namespace Quillo.Game.Sdk.Storage.Model;

/// <summary>A record of the save; <see cref="SaveRecordAttribute"/> tells how to declare one.</summary>
public abstract class StorageBase : StorageNode
{
    /// <summary>
    /// Sets all numbers to 0, all texts to "" and empties the containers, here and in the records below. Amounts
    /// of coins, gems and card fragments and sets of flags keep their value.
    /// </summary>
    public abstract void Clear();

    internal abstract StorageBase CreateEmpty();

    internal abstract void Write(SaveWriter writer);

    /// <summary>Takes the value that the reader stands on, if this record has such a member.</summary>
    internal abstract void Read(string member, ref Utf8JsonReader reader);

    private protected void Set<T>(ref T stored, T value, bool forcesSave)
    {
        if (EqualityComparer<T>.Default.Equals(stored, value))
            return;
        stored = value;
        CountChanges(1, forcesSave ? SaveRequests.Save : SaveRequests.None);
    }

    private protected T Hold<T>(T part)
        where T : StorageNode
    {
        part.HeldBy(this);
        return part;
    }
}
