using Quillo.Engine;
using Quillo.Engine.Objects;
using Quillo.Game.Activities;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Start.Scenes;
using Quillo.Game.States.Scenes;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Start;

/// <summary>Puts the first objects of the game on a stage: they make all others.</summary>
public static class GameStart
{
    /// <param name="stage">An empty stage, with the services that the program chooses, or one that shows the loading screen.</param>
    public static void Begin(Stage stage)
    {
        if (stage.Services.Find<UIRoot>() is null)
            ShowLoading(stage);
        new SceneObject(nameof(GameMain)).Add<GameMain>();
        new SceneObject(nameof(SaveKeeper)).Add<SaveKeeper>();
        new SceneObject(nameof(SDKEventsHandler)).Add<SDKEventsHandler>();
        new SceneObject(nameof(MyMain)).Add<MyMain>();
    }

    /// <summary>The least that the loading screen needs. Whoever draws it before the rest is made has something to look at.</summary>
    public static void ShowLoading(Stage stage)
    {
        Manager<ResourcesManager>.Instance.UseBundles();
        Manager<LocaleConfigManager>.Instance.LoadBakLocale();
        Manager<LocaleConfigManager>.Instance.InitConfigs();
        stage.Texts = Manager<LocalizationManager>.Instance;

        // The scene machine must be there before the game starts, for it is sent into its first state then.
        new SceneObject(nameof(SceneFsm)).Add<SceneFsm>().Scenes = new Dictionary<SceneType, FsmState<SceneFsm>>
        {
            [SceneType.Loading] = new SceneFsmLoading(),
            [SceneType.Login] = new SceneFsmLogin(),
            [SceneType.Activity] = new SceneFsmActivity(),
            [SceneType.Home] = new SceneFsmHome(),
        };
        Manager<ResourcesManager>.Instance.MendFirst(UIRoot.Template);
        var root = UIRoot.Create(stage);
        stage.Services.Set(root);
        root.UILoading.SetActive(true);
    }
}
