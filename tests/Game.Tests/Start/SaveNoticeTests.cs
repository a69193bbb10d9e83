/*
 * Starts the game on a preference file that can't be read, or can't be written for a while, and
 * checks what the player is told. Each test has its own host and temporary folder, because the
 * file has to be prepared before Begin hands it to the game. Fail blocks the next saves and Mend
 * frees them again, while Play follows a script for at most 2000 frames.
 */
using Quillo.Engine;
using Quillo.Engine.Driving;
using Quillo.Engine.Hosting;
using Quillo.Engine.Preferences;
using Quillo.Game.Home.Guides;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Start;

namespace Quillo.Game.Tests.Start;

public sealed class SaveNoticeTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("save");
    private readonly HeadlessHost _host = new(new StageOptions { Assets = WholeGameTest.Content, Seed = 1 });

    public void Dispose()
    {
        // The host goes first, as its game keeps its file in the folder.
        _host.Dispose();
        _folder.Delete(recursive: true);
    }

    private string FileName => Path.Combine(_folder.FullName, "preferences");

    [Fact]
    public void After_an_unreadable_save_the_player_is_told_and_begins_anew()
    {
        File.WriteAllText(FileName, "broken");
        Begin();

        Play("until PrivacyPolicy/UI/AgreeButton\nwait 30\ntap PrivacyPolicy/UI/AgreeButton\nuntil PlayButton\nuntil notice/ButtonObject/RetryButton");
        // The last item drawn lies on top, so nothing covers the notice.
        Assert.Contains("/CatNotice", _host.Stage.Drawing.Items[^1].Object.PathInTree());
        Play("wait 30\ntap notice/ButtonObject/RetryButton\ngone notice\ntap PlayButton\nuntil UIDecorationMain");
    }

    [Fact]
    public void A_save_that_fails_is_told_once_and_not_when_it_has_succeeded_meanwhile()
    {
        Begin();
        Play("until PrivacyPolicy/UI/AgreeButton\nwait 30\ntap PrivacyPolicy/UI/AgreeButton\nuntil PlayButton");
        var obstacle = Fail();
        Play("until CatNotice/notice/ButtonObject/MapButton\nwait 30\ntap notice/ButtonObject/MapButton\ngone notice\nwait 300\ngone notice");
        Mend();

        obstacle = Fail();
        // The save fails while the pointer is locked and succeeds before the lock is released.
        // After that there is nothing left to tell.
        _host.Stage.Pointer.Locks.Hold(this);
        Play("wait 60");
        Mend();
        _host.Stage.Pointer.Locks.Release(this);
        Play("wait 60\ngone notice");

        void Mend()
        {
            obstacle.Delete();
            Assert.True(Manager<StorageManager>.Instance.SaveAndFlush());
        }
    }

    private void Begin()
    {
        _host.Stage.Services.Set<PreferenceStore>(new PreferenceFile(FileName));
        Manager<NewcomerSwitch>.Instance.IsOn = false;
        GameStart.Begin(_host.Stage);
    }

    /// <summary>Puts something in the way of the next saves.</summary>
    private DirectoryInfo Fail()
    {
        // A folder with this name stands where the save needs a file, so writing fails. The new
        // Guid makes sure that there is a change to write.
        var obstacle = Directory.CreateDirectory(FileName + ".part");
        Manager<PreferenceStore>.Instance.SetString("anything", Guid.NewGuid().ToString());
        Assert.False(Manager<StorageManager>.Instance.SaveAndFlush());
        return obstacle;
    }

    private void Play(string commands)
    {
        var script = new DriveScript("test", commands);
        script.Start(new DriveContext(_host.Stage, TextWriter.Null, static _ => { }));
        _host.RunUntil(() => script.IsDone || script.Failure is not null, frames: 2000);
        Assert.True(script.IsDone, script.Failure);
    }
}
