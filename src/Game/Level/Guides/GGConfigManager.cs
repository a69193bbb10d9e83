/*
 * Reads the guide groups and their steps from one config through ChangeableConfig; both lists stay
 * empty until ReadData has succeeded.
 */
using Quillo.Engine;
using Quillo.Game.Data.Remote;

namespace Quillo.Game.Level.Guides;

/// <summary>Keeps the guides of levels.</summary>
public sealed class GGConfigManager
{
    public const string Path = "Configs/Cooking/GuideConfig/gameguide";

    public IReadOnlyList<GGGroup> GuideGroups { get; private set; } = [];

    public IReadOnlyList<GGStep> GuideSteps { get; private set; } = [];

    public void ReadData()
    {
        var tables = Manager<ChangeableConfig>.Instance.AddChangeableConfig(
            "gameguide", Path, GuideJson.Default.GGTables);
        // A failed load is only logged, and both lists keep what they held: nothing, if no earlier
        // call succeeded.
        if (tables is null)
        {
            Stage.Current.Log.Error("Load gameguide config error!");
            return;
        }

        (GuideGroups, GuideSteps) = (tables.Group, tables.Step);
    }
}
