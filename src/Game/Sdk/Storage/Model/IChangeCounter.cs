namespace Quillo.Game.Sdk.Storage;

internal interface IChangeCounter
{
    void CountChanges(uint changes, SaveRequests requests);
}
