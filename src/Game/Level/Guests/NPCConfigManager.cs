using Quillo.Engine;
using Quillo.Game.Data;
using Quillo.Game.Data.Guests;
using Quillo.Game.Data.Remote;

namespace Quillo.Game.Level.Guests;

/// <summary>What each figure can do, as the tables tell.</summary>
public sealed class NPCConfigManager
{
    public static IReadOnlyList<string> AllNames { get; } = [.. AvatarConfig.Names, "pumpkinman", "ghost", "wolf"];

    /// <summary>The actions by figure; a figure that the file lacks can do nothing.</summary>
    public IReadOnlyDictionary<string, IReadOnlyList<ActionConfig>> NPCActionConfigsMap { get; private set; } =
        new Dictionary<string, IReadOnlyList<ActionConfig>>();

    public void InitConfigs()
    {
        var figures = Manager<ChangeableConfig>.Instance.AddChangeableConfig(
            "npc", "Configs/Cooking/NPCConfig/npc", TableSetJson.Default.DictionaryStringIReadOnlyListActionConfig);
        if (figures is null)
        {
            Stage.Current.Log.Error("Load npc config error!");
            return;
        }

        NPCActionConfigsMap = AllNames.ToDictionary(name => name, name => figures.GetValueOrDefault(name) ?? []);
    }
}
