namespace Quillo.Game.Sdk.Storage.Model;

/// <summary>
/// A record or container of the save. It tells its holder of every change, up to the storage manager. What changes
/// before anything holds it is counted when it is put in its place.
/// </summary>
public abstract class StorageNode : IChangeCounter
{
    private IChangeCounter? _holder;
    private uint _uncounted;
    private SaveRequests _requests;

    void IChangeCounter.CountChanges(uint changes, SaveRequests requests) => CountChanges(changes, requests);

    internal void HeldBy(IChangeCounter holder)
    {
        _holder = holder;
        if (_uncounted == 0)
            return;
        holder.CountChanges(_uncounted, _requests);
        _uncounted = 0;
        _requests = SaveRequests.None;
    }

    private protected void CountChanges(uint changes, SaveRequests requests)
    {
        if (_holder is not null)
        {
            _holder.CountChanges(changes, requests);
            return;
        }

        _uncounted += changes;
        _requests |= requests;
    }
}
