using Quillo.Engine;

namespace Quillo.Game.Data.MapEditor;

/// <summary>The layouts of the restaurants that were made with the map editor.</summary>
public sealed class GameEditorConfigManager
{
    private const int EditedMaps = 4;

    /// <summary>In the order of the restaurants; empty where there is no file.</summary>
    public IReadOnlyList<GameEditorConfigSet> GameEditorConfigSets { get; private set; } = [];

    public void InitConfigs() => GameEditorConfigSets = [.. Enumerable.Range(1, EditedMaps).Select(Read)];

    private static GameEditorConfigSet Read(int mapId)
    {
        if (GameEditorConfigSet.Read(mapId) is { } layout)
            return layout;
        Stage.Current.Log.Error("Load map config error!");
        return new GameEditorConfigSet();
    }
}
