using Quillo.Engine.Driving;
using Quillo.Engine.Routines;
using Quillo.Game.Data.ConfigHub;

namespace Quillo.Game.DevTools;

/// <summary>What scripts can ask of the configurations that the server chooses for groups of players.</summary>
internal static class ConfigCommands
{
    private static ConfigHubManager Hub => Manager<ConfigHubManager>.Instance;

    /// <summary>"configs groups": tells of all modules, or with a number behind the word of one.</summary>
    public static IEnumerator<Wait?> Configs(DriveContext context, IReadOnlyList<string> arguments)
    {
        var index = DriveContext.Int(arguments, 1, otherwise: -1);
        var told = DriveContext.Text(arguments, 0) switch
        {
            "groups" => Hub.DebugGroupList(),
            "fetch" => Hub.DebugCacheGetRemote(),
            "kept" => Hub.DebugCacheL1Get(index),
            "forget" => Hub.DebugCacheL1Clear(index),
            "held" => Hub.DebugCacheL2Get(index),
            "release" => Hub.DebugCacheL2Clear(index),
            var word => throw new DriveException($"'{word}' is none of groups, fetch, kept, forget, held and release"),
        };
        context.Output.WriteLine(told.TrimEnd());
        yield break;
    }
}
