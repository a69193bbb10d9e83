using Quillo.Game.Data.Remote;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Plugins;
using Quillo.Protocol;

namespace Quillo.Game.Net.Accounts;

/// <summary>
/// Has the game server confirm the test group that the remote configuration has put the player into, and tells it to whoever
/// counts where players come from.
/// </summary>
internal static class TestGroups
{
    public static void Keep(ChangeableConfig config)
    {
        config.DataReceived += () => Ask(config);
        config.GroupChanged += static group => Manager<SDK>.Instance.AdjustPlugin?.SetPartnerParameter("abtests", group);
    }

    private static void Ask(ChangeableConfig config)
    {
        if (config.GetGroups() is not { Length: > 0 } groups)
            return;
        Manager<APIManager>.Instance.Send<CGetTestGroups, SGetTestGroups>(
            new CGetTestGroups { GroupId = groups },
            answer =>
            {
                if (answer.GroupIds is [var group, ..])
                    config.SetGroupId(group);
            },
            static (_, text, _) => DebugUtil.LogWarning("{0}", text));
    }
}
