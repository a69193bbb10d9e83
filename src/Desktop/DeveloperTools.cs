using System.Diagnostics;
using Quillo.Engine;
using Quillo.Engine.Driving;
using Quillo.Engine.Objects;
using Quillo.Game.DevTools;

namespace Quillo.Desktop;

/// <summary>The developers' page and the ways to it. What is published for players has none.</summary>
internal static class DeveloperTools
{
    [Conditional("DEVELOPMENT")]
    public static void AddTo(Stage stage, Action<string> takePicture)
    {
        stage.Services.Set(new DeveloperConsole(
            stage, static line => ScriptFile.WithCommands(new DriveScript("F12", line) { EndsGameOnFailure = false }), takePicture));
        new SceneObject(nameof(DebugKey)) { IsLasting = true }.Add<DebugKey>();
    }

    /// <summary>Only in a window: scripts tap other things, and their pictures are to show what players see.</summary>
    [Conditional("DEVELOPMENT")]
    public static void AddButtons() => DebugButtons.Add();
}
