using System.Diagnostics;
using Quillo.Engine;
using Quillo.Engine.Driving;
using Quillo.Engine.Objects;
using Quillo.Game.DevTools;

namespace Quillo.Desktop;

/// <summary>The page that F12 opens. What is published for players has none.</summary>
internal static class DeveloperTools
{
    [Conditional("DEVELOPMENT")]
    public static void AddTo(Stage stage, Action<string> takePicture)
    {
        stage.Services.Set(new DeveloperConsole(
            stage, static line => ScriptFile.WithCommands(new DriveScript("F12", line) { EndsGameOnFailure = false }), takePicture));
        new SceneObject(nameof(DebugKey)) { IsLasting = true }.Add<DebugKey>();
    }
}
