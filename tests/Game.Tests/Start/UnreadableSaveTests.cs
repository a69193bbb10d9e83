/*
 * Runs a headless game whose preference file holds text that can't be read, and checks that the
 * player gets a notice and can still reach the home. The test drives the stage with script
 * commands through Play, and Dispose ends the host before its folder is deleted.
 */
using Quillo.Engine;
using Quillo.Engine.Driving;
using Quillo.Engine.Hosting;
using Quillo.Engine.Preferences;
using Quillo.Game.Home.Guides;
using Quillo.Game.Start;

namespace Quillo.Game.Tests.Start;

public sealed class UnreadableSaveTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("save");
    private readonly HeadlessHost _host = new(new StageOptions { Assets = WholeGameTest.Content, Seed = 1 });

    public void Dispose()
    {
        _host.Dispose();
        _folder.Delete(recursive: true);
    }

    [Fact]
    public void The_player_is_told_and_begins_anew()
    {
        var file = Path.Combine(_folder.FullName, "preferences");
        File.WriteAllText(file, "broken");
        // The store must be in place before GameStart.Begin, or the start would not meet the
        // broken text.
        _host.Stage.Services.Set<PreferenceStore>(new PreferenceFile(file));
        Manager<NewcomerSwitch>.Instance.IsOn = false;
        GameStart.Begin(_host.Stage);

        Play("until PrivacyPolicy/UI/AgreeButton\nwait 30\ntap PrivacyPolicy/UI/AgreeButton\nuntil PlayButton\nuntil notice/ButtonObject/RetryButton");
        Assert.Contains("/CatNotice", _host.Stage.Drawing.Items[^1].Object.PathInTree());
        Play("wait 30\ntap notice/ButtonObject/RetryButton\ngone notice\ntap PlayButton\nuntil UIDecorationMain");
    }

    private void Play(string commands)
    {
        var script = new DriveScript("test", commands);
        script.Start(new DriveContext(_host.Stage, TextWriter.Null, static _ => { }));
        // Running out of 2000 frames leaves IsDone false and Failure null, so the assertion below
        // fails then too.
        _host.RunUntil(() => script.IsDone || script.Failure is not null, frames: 2000);
        Assert.True(script.IsDone, script.Failure);
    }
}
