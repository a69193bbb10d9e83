using Quillo.Engine;

namespace Quillo.Game.App;

/// <summary>Puts the first objects of the game on a stage.</summary>
public static class GameStart
{
    public static void Begin(Stage stage) => stage.Templates.Make("UI/Start/Front");
}
