/*
 * Decides whether the game may go online. Init takes the first answer from the device's
 * reachability; if that is no, a routine looks again at intervals until the remote version file
 * has loaded. SDKManagerPack reads UseNetwork in its Start, so Init has to come first.
 */
using Quillo.Engine.Routines;
using Quillo.Game.Sdk.Assets.Versions;
using Quillo.Game.Sdk.Core.Device;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Systems;

namespace Quillo.Game.Start.Subsystems;

/// <summary>
/// Whether the game may use the network. A game that starts without one looks for it until the resource server has
/// answered.
/// </summary>
public sealed class NetworkSubSystem : GlobalSystem<NetworkSubSystem>, IInitable
{
    private const float UpdateInterval = 3;

    private readonly Reachability _reachability = Manager<Reachability>.Instance;

    public bool UseNetwork { get; private set; }

    public void Init()
    {
        // Once true this stays true, even if the connection is lost later, since only a game that
        // starts offline keeps watching.
        UseNetwork = _reachability.HasNetwork;
        DebugUtil.Log("use network : {0}", UseNetwork);
        if (!UseNetwork)
            GlobalSystem<CoroutineManager>.Instance.StartCoroutine(CoWatchNetwork());
    }

    private IEnumerator<Wait?> CoWatchNetwork()
    {
        while (!UseNetwork)
        {
            yield return Wait.Seconds(UpdateInterval);
            // Waiting for the load to end keeps two from overlapping. If it fails, Take leaves
            // UseNetwork false and the loop tries again after another interval.
            if (_reachability.HasNetwork)
                yield return Wait.For(GlobalSystem<CoroutineManager>.Instance.StartCoroutine(Manager<VersionManager>.Instance.LoadRemoteVersionFile(Take))!);
        }
    }

    private void Take(bool isLoaded)
    {
        DebugUtil.Log(" {0}, Online LoadVersionFile result : {1}", nameof(NetworkSubSystem), isLoaded);
        UseNetwork = isLoaded;
    }
}
