/*
 * Starts a stage in two steps. ShowLoading adds the desktop's services and, unless a single
 * template was asked for, the loading screen; GoOn then starts the game or shows that template.
 * GoOn adds no services itself, so it has to come second, as in Begin.
 */
using Quillo.Engine;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Preferences;
using Quillo.Game.Data.Languages;
using Quillo.Game.Home.Guides;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.Start;
using Quillo.Game.Start.Privacy;

namespace Quillo.Desktop;

/// <summary>Begins what the command line asks for: the game, or one template by itself.</summary>
internal static class DesktopGame
{
    public static void Begin(Stage stage, LaunchOptions options, GameFiles files)
    {
        ShowLoading(stage, options, files);
        GoOn(stage, options);
    }

    /// <summary>Makes what the first picture needs and nothing else.</summary>
    public static void ShowLoading(Stage stage, LaunchOptions options, GameFiles files)
    {
        DesktopServices.AddTo(stage, options, files);
        if (options.Template is null)
            GameStart.ShowLoading(stage);
    }

    /// <summary>Makes the rest behind it.</summary>
    public static void GoOn(Stage stage, LaunchOptions options)
    {
        // Set before the game begins, so that a script without --newcomer meets neither the terms
        // nor the newcomer's start.
        if (options is { IsDriven: true, IsNewcomer: false })
        {
            Game.Manager<PreferenceStore>.Instance.SetInt(PrivacyModel.AgreedKey, 1);
            Game.Manager<NewcomerSwitch>.Instance.IsOn = false;
        }

        if (options.Template is { } template)
            Show(stage, template);
        else
            GameStart.Begin(stage);
    }

    private static void Show(Stage stage, string template)
    {
        // A lone template bypasses GameStart, so bundles, locale configs and texts are set up here
        // before Make builds it.
        Game.Manager<ResourcesManager>.Instance.UseBundles();
        Game.Manager<LocaleConfigManager>.Instance.InitConfigs();
        stage.Texts = Game.Manager<LocalizationManager>.Instance;
        var root = new SceneObject("Root");
        root.Add<CanvasRoot>();
        root.Add<Canvas>();
        stage.Templates.Make("UI/" + template, root);
    }
}
