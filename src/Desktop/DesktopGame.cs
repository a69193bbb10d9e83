using Quillo.Engine;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Game.App;
using Quillo.Game.Data;

namespace Quillo.Desktop;

/// <summary>Begins what the command line asks for: the game, or one template by itself.</summary>
internal static class DesktopGame
{
    public static void Begin(Stage stage, LaunchOptions options)
    {
        DesktopServices.AddTo(stage, options);
        if (options.Template is { } template)
            Show(stage, template);
        else
            GameStart.Begin(stage);
    }

    private static void Show(Stage stage, string template)
    {
        Game.Manager<LocaleConfigManager>.Instance.InitConfigs();
        stage.Texts = Game.Manager<LocalizationManager>.Instance;
        var root = new SceneObject("Root");
        root.Add<CanvasRoot>();
        root.Add<Canvas>();
        stage.Templates.Make("UI/" + template, root);
    }
}
