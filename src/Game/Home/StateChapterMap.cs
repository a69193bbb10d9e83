using Quillo.Game.Sdk.Assets;
using Quillo.Game.States;
using Quillo.Game.States.Scenes;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Home;

/// <summary>The map of restaurants.</summary>
public sealed class StateChapterMap : FSMState<States.Game>
{
    public IReadOnlyList<string> Atlases => SceneAtlases.Map;

    public GamePlace Place => GamePlace.Map;

    /// <summary>What has led to the map: 1 for its button at home. Whoever comes in another way leaves it as it was.</summary>
    public int From { get; private set; } = -1;

    public static StateChapterMap Instance() => Manager<StateChapterMap>.Instance;

    public StateChapterMap SetFrom(int from)
    {
        From = from;
        return this;
    }

    public void Enter(States.Game entity)
    {
        Manager<ResourcesManager>.Instance.UnLoadAllCache();
        Manager<UIManager>.Instance.OpenHomeWindow(UINameConst.GameLevelSelectionMain);
    }

    public void Exit(States.Game entity)
    {
        // The home that comes back would lie over what is still open.
        Manager<UIManager>.Instance.CloseAllWindows(destroy: true);
        Manager<UIManager>.Instance.CloseWindow(UINameConst.GameLevelSelectionMain, destroy: true);
    }
}
