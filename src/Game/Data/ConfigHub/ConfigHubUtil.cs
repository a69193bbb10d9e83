using Quillo.Game.Sdk.Core.Logging;

namespace Quillo.Game.Data.ConfigHub;

/// <summary>What the hub and its modules say in the log.</summary>
internal static class ConfigHubUtil
{
    public static void L(string text) => DebugUtil.Log("ConfigHub -> {0}", text);

    public static void E(string text) => DebugUtil.LogError("ConfigHub -> {0}", text);
}
