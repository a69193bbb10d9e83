using Quillo.Engine;
using Quillo.Game.Analytics;

namespace Quillo.Game.Net;

/// <summary>What has come from the game server, and waits for a frame in which the game hears of it.</summary>
internal sealed class DeliveryQueue
{
    private readonly Queue<(string Name, Action Call)> _waiting = [];

    /// <param name="name">The class of the request or the push.</param>
    /// <param name="call">Tells the game.</param>
    public void Add(string name, Action call) => _waiting.Enqueue((name, call));

    /// <summary>A failure of who hears it is reported, and stops nobody else.</summary>
    public void DeliverNext()
    {
        if (!_waiting.TryDequeue(out var next))
            return;
        try
        {
            next.Call();
        }
        catch (Exception failure)
        {
            Stage.Current.Log.Error(failure, next.Name);
            Manager<BIManager>.Instance.SendException(failure, next.Name);
        }
    }
}
