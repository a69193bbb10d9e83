using Quillo.Engine.Driving;
using Quillo.Game.DevTools;

namespace Quillo.Desktop;

internal static class ScriptFile
{
    public static DriveScript Load(string file)
    {
        var script = new DriveScript(file, File.ReadAllText(file));
        GameCommands.AddTo(script);
        return script;
    }

    /// <summary>Tells what went wrong; the result is the program's exit code.</summary>
    public static int Report(DriveScript script)
    {
        if (script.Failure is null)
            return 0;
        Console.Error.WriteLine(script.Failure);
        return 1;
    }
}
