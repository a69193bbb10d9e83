using Quillo.Game.Sdk.Core.Logging;

namespace Quillo.Game.Sdk.Storage.Model;

/// <summary>What the dictionaries and lists of the save have in common.</summary>
public abstract class StorageContainer(bool syncForce, bool syncForceRemote) : StorageNode
{
    /// <summary>Every change is saved on the next frame.</summary>
    public bool SyncForce { get; } = syncForce;

    /// <summary>Every change is uploaded as soon as possible.</summary>
    public bool SyncForceRemote { get; } = syncForceRemote;

    private protected void OnDeleted()
    {
        DebugUtil.LogWarning("You are deleting some of the contents of the storage, please double check if you really want to do this");
        OnStorageChanged();
    }

    private protected void OnReordered()
    {
        DebugUtil.LogWarning("You are changing some structures of the storage, please double check if you really want to do this");
        OnStorageChanged();
    }

    private protected void OnStorageChanged()
    {
        var requests = SyncForce ? SaveRequests.Save : SaveRequests.None;
        if (SyncForceRemote)
            requests |= SaveRequests.Upload;
        CountChanges(1, requests);
    }

    /// <summary>A record that is put in here counts its changes here from now on.</summary>
    private protected void Hold<T>(T value)
    {
        if (!typeof(T).IsValueType)
            (value as StorageNode)?.HeldBy(this);
    }
}
