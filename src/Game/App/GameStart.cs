using Quillo.Engine;
using Quillo.Game.Data;

namespace Quillo.Game.App;

/// <summary>Puts the first objects of the game on a stage.</summary>
public static class GameStart
{
    public static void Begin(Stage stage)
    {
        Manager<LocaleConfigManager>.Instance.InitConfigs();
        stage.Texts = Manager<LocalizationManager>.Instance;
        stage.Templates.Make("UI/Start/Front");
    }
}
