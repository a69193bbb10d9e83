/*
 * Drives the settings window and the pages reached from it with scripted taps, then checks the
 * save, the managers and the addresses opened. The class stands in for two services: as IBrowser
 * it collects addresses in _pages instead of opening them, and as IClientConfigSource it answers
 * the version check. The last test needs no window and asks PlayerCondition directly.
 */
using Quillo.Engine.Driving;
using Quillo.Engine.UI;
using Quillo.Game.Data.Languages;
using Quillo.Game.Popups.Announcements;
using Quillo.Game.Popups.Settings;
using Quillo.Game.Sdk.Assets.Versions;
using Quillo.Game.Sdk.Core;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Sounds;
using Quillo.Game.Tests.UI;

namespace Quillo.Game.Tests.Popups;

/// <summary>What the player sets on the kitchen's radio.</summary>
public sealed class SetTests : HomeTest, IBrowser, IClientConfigSource
{
    private readonly List<string> _pages = [];

    void IBrowser.Open(Uri address) => _pages.Add(address.AbsoluteUri);

    /// <summary>
    /// The same answer for whatever route is asked. Its number is far above the 10,000 that the
    /// version test gives as its own, so that program counts as outdated.
    /// </summary>
    Task<string> IClientConfigSource.GetAsync(string route) => Task.FromResult("""{"google": 99999999}""");

    [Fact]
    public void Switches_hold_at_once_and_in_the_next_run()
    {
        Play("""
            tap TopUI/IntegrationButton
            until IntegrationUI/List/Set
            wait 20
            tap IntegrationUI/List/Set
            until Set/Music
            wait 30
            tap Set/Music
            tap Set/Rows/FullScreen
            """);
        var save = Manager<StorageManager>.Instance.GetStorage<StorageCook>();
        // Only the music was tapped, so the sound effects must still be on: the two switches may
        // not share a value.
        Assert.Equal((true, false), (save.MusicClose, save.SoundEffectClose));
        Assert.True(Manager<AudioManager>.Instance.MusicClose);
        Assert.True(Stage.Screen.IsFull);

        // A key does the same as the switch.
        Stage.Screen.IsFull = false;
        // Full screen was just turned off behind the window's back. If the switch kept a state of
        // its own, it would still be on and this tap would turn it off. The wait gives it time to
        // follow the screen.
        Play("wait 20\ntap Set/Rows/FullScreen\nwait 20");
        Assert.True(Stage.Screen.IsFull);
        var knob = Stage.Scene.FindFirst<SetController>()!.Object.Find("Set/Rows/FullScreen/Switch/Knob")!;
        Assert.True(knob.Transform.AnchoredPosition.X > 0);

        // Puts a wrong value into the running manager only. Init has to bring back true from the
        // save, as it would in the next run.
        Manager<AudioManager>.Instance.MusicClose = false;
        Manager<SetModel>.Instance.Init();
        Assert.True(Manager<AudioManager>.Instance.MusicClose);
    }

    [Fact]
    public void Pages_open_in_the_language_that_was_just_chosen()
    {
        Play("""
            open Common/Set
            wait 30
            tap Set/Rows/Account
            until FBLoginFirst/LaterButton
            wait 30
            tap FBLoginFirst/LaterButton
            gone FBLoginFirst
            tap Set/Rows/Language
            until Content/Language(Clone)
            """);
        // The language changes while the chooser is open. The settings window is then opened anew,
        // and the page address must end in the new language.
        Manager<LocalizationManager>.Instance.SetCurrentLocale("de");
        Play("""
            key Escape
            gone ChooseLanguage
            open Common/Set
            wait 30
            tap Set/Rows/Terms
            """);
        Assert.Equal(["http://127.0.0.1:9/terms#de"], _pages);
    }

    [Fact]
    public void A_newer_program_is_told_beside_the_version()
    {
        // Before a check has run, the mark for a newer version must be absent. This visit shows
        // that the later one owes its mark to the check.
        Play("open Common/Set\nwait 30\ngone Set/Version/Newer\nkey Escape\ngone Set/Version");
        var check = new AppVersionCheck(versionCode: 10_000, this);
        // The result is ignored here, because the window asks the check itself, which is why the
        // same object is then set as a service.
        check.CheckAppVersion(static _ => { });
        Stage.Services.Set(check);
        Play("""
            wait 10
            open Common/Set
            until Set/Version/Newer
            wait 30
            tap Set/Version
            until notice/ButtonObject/RetryButton
            wait 30
            tap notice/ButtonObject/RetryButton
            """);
        Assert.Equal(["http://127.0.0.1:9/store#en"], _pages);
    }

    [Fact]
    public void A_question_waits_at_the_help_desk_for_the_next_visit_of_whoever_has_written_it()
    {
        // The text is typed but not sent: Escape closes the window. It must come back for player 7
        // and stay hidden from player 8, so the draft belongs to a player and not to the window.
        const string Question = "Why is the cat cross?";
        var save = Manager<StorageManager>.Instance.GetStorage<StorageCommon>();
        save.PlayerId = 7;
        Play($"""
            open Common/ContactUs
            wait 30
            tap ContactUs/InputField
            type {Question}
            key Escape
            gone ContactUs
            """);
        Assert.Equal(Question, Read());
        save.PlayerId = 8;
        Assert.Empty(Read());

        // Opens the window afresh, so the text comes from what was kept and not from a field left
        // open. It closes the window again so that the next call starts from the same place.
        string Read()
        {
            Play("open Common/ContactUs\nwait 30");
            var text = new ObjectFinder(Stage).FindShown("ContactUs/InputField")!.Get<TextField>()!.Text;
            Play("key Escape\ngone ContactUs");
            return text;
        }
    }

    /// <summary>
    /// An empty condition fits everybody, while one that can't be read, such as "[" or a word in
    /// place of a range, fits nobody. The player was installed at 1500, which lies within 1000 to
    /// 2000 but after 1400. A version limit may be text or a number, 990000 fitting either way, and
    /// a limit under the key "77" doesn't count for this player.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("""{"isPaid": false, "isFacebook": false}""", true)]
    [InlineData("""{"isPaid": false, "isFacebook": true}""", false)]
    [InlineData("""{"createdTimeRange": [1000, 2000]}""", true)]
    [InlineData("""{"createdTimeRange": [1000, 1400]}""", false)]
    [InlineData("""{"maxNativeVersion": {"3": "0"}}""", false)]
    [InlineData("""{"maxNativeVersion": {"3": "10000"}}""", false)]
    [InlineData("""{"maxNativeVersion": {"3": "990000"}}""", true)]
    [InlineData("""{"maxNativeVersion": {"3": 990000}}""", true)]
    [InlineData("""{"maxNativeVersion": {"77": "0"}}""", true)]
    [InlineData("""{"createdTimeRange": "always"}""", false)]
    [InlineData("[", false)]
    public void An_announcement_finds_its_readers(string condition, bool fits)
    {
        Manager<StorageManager>.Instance.GetStorage<StorageCommon>().InstalledAt = 1500;
        Assert.Equal(fits, PlayerCondition.Fits(condition));
    }

    protected override void AddServices()
    {
        Stage.Services.Set(new ServerAccess("http://127.0.0.1:9", "secret"));
        Stage.Services.Set<IBrowser>(this);
    }
}
