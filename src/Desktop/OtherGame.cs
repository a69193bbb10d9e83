using Quillo.Engine.Hosting;

namespace Quillo.Desktop;

/// <summary>The game that has the data folder which this one wants.</summary>
internal static class OtherGame
{
    /// <summary>Shows the player the game that runs already; the result is this program's exit code.</summary>
    public static async Task<int> CallAsync(LaunchOptions options)
    {
        var isForPlayer = !options.IsDriven;
        if (isForPlayer && await WindowCall.MakeAsync(options.DataFolder, options.Link))
            return 0;

        var message = $"Another game is running in {options.DataFolder}. Two would erase each other's gains.";
        Console.Error.WriteLine(message);
        if (isForPlayer)
            WindowHost.ShowMessage("Quillo", message);
        return 1;
    }
}
