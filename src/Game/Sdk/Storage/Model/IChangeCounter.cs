/*
 * Lets a StorageNode pass counts of changes, with their save requests, up to its holder.
 */
namespace Quillo.Game.Sdk.Storage.Model;

internal interface IChangeCounter
{
    void CountChanges(uint changes, SaveRequests requests);
}
