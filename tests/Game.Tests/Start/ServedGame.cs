using Quillo.Engine;
using Quillo.Engine.Driving;
using Quillo.Engine.Hosting;
using Quillo.Engine.Preferences;
using Quillo.Game.DevTools;
using Quillo.Game.Home.Guides;
using Quillo.Game.Net;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Start;
using Quillo.Game.Start.Privacy;
using Quillo.Server;
using Quillo.Services;

namespace Quillo.Game.Tests.Start;

/// <summary>The whole game on a server, with a folder that outlives it: the next one goes on from there.</summary>
internal sealed class ServedGame : IDisposable
{
    private readonly HeadlessHost _host = new(new StageOptions { Assets = WholeGameTest.Content, Seed = 1 });

    public ServedGame(LocalServer server, string folder, DateTimeOffset now)
    {
        Stage.Time.StartWallClockAt(now);
        Stage.Services.Set(WholeGameTest.SharedTables);
        Stage.Services.Set<PreferenceStore>(new PreferenceFile(Path.Combine(folder, "preferences")));
        Stage.Services.Set(new ServerAccess(server.Address.TrimEnd('/'), "secret"));
        LocalServices.AddTo(Stage, folder);
        Manager<PreferenceStore>.Instance.SetInt(PrivacyModel.AgreedKey, 1);
        Manager<NewcomerSwitch>.Instance.IsOn = false;
        GameStart.Begin(Stage);
    }

    public Stage Stage => _host.Stage;

    /// <summary>Follows script commands, one a line, as fast as the server answers.</summary>
    public void Play(string commands)
    {
        var script = new DriveScript("test", commands);
        GameCommands.AddTo(script);
        script.Start(new DriveContext(Stage, TextWriter.Null, static _ => { }));
        Await(() => script.IsDone || script.Failure is not null);
        Assert.True(script.IsDone, script.Failure);
    }

    /// <summary>The end of a game gives the server two seconds for that, which a busy machine may not have.</summary>
    public void WaitForUpload()
    {
        var save = Manager<StorageManager>.Instance;
        save.SyncForceRemote = true;
        Await(() => !save.Versions.IsUploadDue);
    }

    public void Step() => _host.Step();

    public void Dispose() => _host.Dispose();

    private void Await(Func<bool> test) => _host.Await(test, static () => Manager<APIManager>.Instance.IsAsking);
}
