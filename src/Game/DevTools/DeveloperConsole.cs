using Quillo.Engine;
using Quillo.Engine.Driving;

namespace Quillo.Game.DevTools;

/// <summary>Does single commands of a script in the running game. Only a development build has one.</summary>
/// <param name="stage">The running game.</param>
/// <param name="makeScript">A script with all commands out of a text.</param>
/// <param name="takePicture">Saves the next picture to a file.</param>
public sealed class DeveloperConsole(Stage stage, Func<string, DriveScript> makeScript, Action<string> takePicture)
{
    public IEnumerable<DriveOption> Options => makeScript("").Options;

    /// <param name="line">A command with its words.</param>
    /// <param name="onEnd">Hears what it has printed, or why it could not be done.</param>
    public void Do(string line, Action<string> onEnd)
    {
        var output = new StringWriter();
        var script = makeScript(line);
        script.Done += () => onEnd(output.ToString());
        script.Failed += () => onEnd(script.Failure!);
        script.Start(new DriveContext(stage, output, takePicture));
    }
}
