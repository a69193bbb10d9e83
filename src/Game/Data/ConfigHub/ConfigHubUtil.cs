using Quillo.Game.Sdk.Core.Logging;

namespace Quillo.Game.Data.ConfigHub;

/// <summary>What the hub and its modules say, and where they keep things.</summary>
internal static class ConfigHubUtil
{
    /// <summary>The group of players whom the server has put into none.</summary>
    public const int DefaultGroupId = 0;

    private const int LongestText = 200;

    public static void L(string text) => DebugUtil.Log("ConfigHub -> {0}", text);

    public static void E(string text) => DebugUtil.LogError("ConfigHub -> {0}", text);

    public static string GetCacheModuleKey(string guid) => "ConfigHub_" + guid;

    /// <summary>The beginning of a long text.</summary>
    public static string DebugString(string text) => text.Length > LongestText ? text[..LongestText] + "..." : text;
}
