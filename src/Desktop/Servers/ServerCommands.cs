using Quillo.Engine.Driving;
using Quillo.Engine.Routines;
using Quillo.Game;
using Quillo.Game.Net.Accounts;
using Quillo.Protocol;
using Quillo.Server;

namespace Quillo.Desktop.Servers;

/// <summary>Lets scripts play what can go wrong on the way to the server.</summary>
internal static class ServerCommands
{
    public static void AddTo(DriveScript script)
    {
        script.Add("event", EventCommands.Event, "LuckyDraw ending", "lets an event run from now on, or brings it to its last minute, \"over\" or \"gone\"");
        script.Add("server", Server, "offline", "breaks the server, or \"none\" mends it; \"CGetProfile 50\" refuses the next such request");
        script.Add("sign-in", SignIn, help: "asks who plays, to tie the save to that account");
    }

    /// <summary>"sign-in": asks who plays, to tie the save to that account. The next command taps somebody.</summary>
    private static IEnumerator<Wait?> SignIn(DriveContext context, IReadOnlyList<string> arguments)
    {
        Manager<AccountManager>.Instance.BindFacebook(
            result => context.Output.WriteLine(result ? "signed in" : "not signed in"),
            () => context.Output.WriteLine("not now"));
        yield return Wait.Frame;
    }

    /// <summary>"server offline", "server none"; "server CGetProfile 50": the next such request gets that error.</summary>
    private static IEnumerator<Wait?> Server(DriveContext context, IReadOnlyList<string> arguments)
    {
        var faults = context.Stage.Services.Find<LocalServer>()?.Faults ?? throw new DriveException("the server is another program's");
        var name = DriveContext.Text(arguments, 0);
        if (Enum.TryParse<ServerFault>(name, ignoreCase: true, out var fault))
            faults.Set(fault);
        else if (APIConfig.APIEntries.ContainsKey(name))
            faults.Refuse(name, (ErrorCode)DriveContext.Int(arguments, 1));
        else
            throw new DriveException($"there is neither a fault nor a request '{name}'");
        yield return Wait.Frame;
    }
}
