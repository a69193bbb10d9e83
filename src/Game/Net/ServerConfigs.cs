using Quillo.Game.Sdk.Assets.Versions;
using Quillo.Protocol;

namespace Quillo.Game.Net;

/// <summary>The documents by which the game server configures games. Nobody needs a login for them.</summary>
public sealed class ServerConfigs : IClientConfigSource
{
    public Task<string> GetAsync(string route)
    {
        var answer = new TaskCompletionSource<string>();
        Manager<APIManager>.Instance.Send<CGetConfig, SGetConfig>(
            new CGetConfig { Route = route },
            config => answer.SetResult(config.Config?.Json ?? ""),
            (code, text, _) => answer.SetException(new ClientConfigException(code.ToString(), text)));
        return answer.Task;
    }
}
