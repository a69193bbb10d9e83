/*
 * Turns the callback-style request of APIManager into a task: an answer without a config gives an
 * empty string, and a failure faults the task with an IOException that carries the code and the
 * text.
 */
using Quillo.Game.Sdk.Assets;
using Quillo.Protocol;

namespace Quillo.Game.Net;

/// <summary>The documents that the game server keeps for all programs.</summary>
public sealed class ClientConfigSource : IClientConfigSource
{
    public Task<string> GetAsync(string route)
    {
        var answer = new TaskCompletionSource<string>();
        Manager<APIManager>.Instance.Send<CGetConfig, SGetConfig>(
            new CGetConfig { Route = route },
            config => answer.SetResult(config.Config?.Json ?? ""),
            (code, text, _) => answer.SetException(new IOException($"{code} {text}")));
        return answer.Task;
    }
}
