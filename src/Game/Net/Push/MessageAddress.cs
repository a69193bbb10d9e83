/*
 * Sends a Firebase token to the game server; Tell does not consult CanTell, and on failure it only
 * logs and runs the caller's callback, so any new attempt is up to the caller.
 */
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Plugins.Analytics;
using Quillo.Protocol;

namespace Quillo.Game.Net.Push;

/// <inheritdoc/>
public sealed class MessageAddress : IMessageAddress
{
    public bool CanTell => Manager<APIManager>.Instance is { HasLogin: true, HasNetwork: true };

    public void Tell(string token, Action failed) => Manager<APIManager>.Instance.Send<CBindFirebase, SBindFirebase>(
        new CBindFirebase { FirebaseInstanceId = token },
        static _ => DebugUtil.Log("new firebase token sent to server"),
        (_, _, _) =>
        {
            DebugUtil.LogWarning("new firebase token sent to server failed, retrying");
            failed();
        });
}
