/*
 * Requests segmentation configurations in two ways: by module, where the server picks the groups,
 * or by groups that are already known. Both end in Send, which tells the caller first and then
 * records each group in StorageCommon and reports it to analytics. As the source for the config
 * hub, it chooses between the two ways and turns the answer into ConfigHubData.
 */
using System.Globalization;
using Quillo.Game.Analytics;
using Quillo.Game.Data.ConfigHub;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Protocol;

namespace Quillo.Game.Net.Players;

/// <summary>Asks the game server which configurations it has chosen for the player, and in which groups that puts them.</summary>
public sealed class UserGroupConfigManager : IConfigHubSource
{
    private static StorageCommon Common => Manager<StorageManager>.Instance.GetStorage<StorageCommon>();

    /// <summary>
    /// Known groups take precedence, and the guids are then ignored. When the request fails,
    /// onAnswer is not called at all.
    /// </summary>
    void IConfigHubSource.Request(IReadOnlyCollection<string> guids, IReadOnlyDictionary<string, int> groups, Action<ConfigHubData> onAnswer)
    {
        if (groups.Count > 0)
            Request(groups.ToDictionary(group => group.Key, group => (uint)group.Value), Take);
        else
            Request(guids, Take);

        void Take(bool success, SGetSegmentationConfig? answer)
        {
            if (answer is not null)
                onAnswer(Unpack(answer));
        }
    }

    /// <summary>Asks for the groups that the server has chosen.</summary>
    /// <param name="modules">Whose configurations are wanted.</param>
    /// <param name="callback">Hears of it before the save does.</param>
    /// <param name="onlyGroupConfig">For the server.</param>
    public void Request(IReadOnlyCollection<string> modules, Action<bool, SGetSegmentationConfig?> callback, bool onlyGroupConfig = false) => Send(
        new CGetSegmentationConfig { ConfigKey = { modules }, OnlyGroupConfig = onlyGroupConfig },
        callback,
        static answer => Common.CampaignTypeCode = answer.CampaignTypeCode);

    /// <summary>Asks for the configurations of known groups; nothing is asked, or answered, without any.</summary>
    public void Request(IReadOnlyDictionary<string, uint> groups, Action<bool, SGetSegmentationConfig?> callback, bool onlyGroupConfig = false)
    {
        if (groups.Count > 0)
            Send(new CGetSegmentationConfig { ConfigKey = { groups.Keys }, ConfigGroupId = { groups.ToDictionary() }, OnlyGroupConfig = onlyGroupConfig }, callback, null);
    }

    /// <summary>
    /// The order matters: the callback still sees the groups saved earlier, and if it throws,
    /// nothing from this answer is saved. A null keep leaves CampaignTypeCode untouched, as happens
    /// for known groups.
    /// </summary>
    private static void Send(CGetSegmentationConfig request, Action<bool, SGetSegmentationConfig?> callback, Action<SGetSegmentationConfig>? keep) =>
        Manager<APIManager>.Instance.Send<CGetSegmentationConfig, SGetSegmentationConfig>(
            request,
            answer =>
            {
                callback(true, answer);
                keep?.Invoke(answer);
                foreach (var (module, group) in answer.GroupIdData)
                {
                    // Replaces the group of this module only; modules that the answer doesn't name
                    // keep theirs.
                    Common.RemoteGroupIdDatas[module] = group;
                    Manager<BIManager>.Instance.SendCommonGameEvent(
                        CommonGameEventType.COMMON_GAME_EVENT_TYPE_USER_GROUP_CONFIG_SUCCESS, module, group.ToString(CultureInfo.InvariantCulture));
                }
            },
            (_, text, _) =>
            {
                Manager<BIManager>.Instance.SendCommonGameEvent(CommonGameEventType.COMMON_GAME_EVENT_TYPE_USER_GROUP_CONFIG_FAILURE, text);
                DebugUtil.LogWarning("### SGetSegmentationConfig response Error ### {0}", text);
                callback(false, null);
            });

    /// <summary>
    /// Only modules with both a group and a version get metadata. With groups for a and b but a
    /// version for a alone, metaData holds just a, while ConfigData is passed on whole.
    /// </summary>
    private static ConfigHubData Unpack(SGetSegmentationConfig answer)
    {
        var metaData = new Dictionary<string, MetaData>();
        foreach (var (module, group) in answer.GroupIdData)
        {
            if (answer.VersionCode.TryGetValue(module, out var version))
                metaData[module] = new MetaData((int)version.IosVersion, (int)version.AndroidVersion, (int)group);
        }

        return new ConfigHubData(metaData, answer.ConfigData);
    }
}
