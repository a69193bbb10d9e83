/*
 * Drives the whole game with scripts from the terms over the login screen to the home, and looks
 * at the managers in between. The tests begin at the terms, which Agree accepts for those that
 * don't care about them. Then they step in from outside, with a server's profile, an event, a
 * subscriber or a service of their own, and the next script shows what the player sees of it. A
 * script is a check too: it fails the test when a window doesn't come or go.
 */
using Quillo.Engine.Driving;
using Quillo.Game.Data;
using Quillo.Game.Data.Languages;
using Quillo.Game.Level.Host;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Sdk.Assets.Versions;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Profiles;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Sounds;
using Quillo.Game.Start.Languages;
using Quillo.Game.Start.SaveChoice;
using Quillo.Game.States;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;
using Quillo.Protocol;

namespace Quillo.Game.Tests.Start;

/// <summary>What a new player meets between the first picture and the home, and the back key on the way.</summary>
public sealed class RoadToHomeTests : WholeGameTest
{
    protected override bool MeetsTerms => true;

    [Fact]
    public void The_terms_come_first_and_only_once()
    {
        // Escape must not lead past the terms: the tap after it needs the button to be there
        // still, 120 later.
        Play("""
            until PrivacyPolicy/UI/AgreeButton
            wait 30
            key Escape
            wait 120
            tap PrivacyPolicy/UI/AgreeButton
            until Login/PlayButton
            """);
        Assert.True(Manager<StorageManager>.Instance.GetStorage<StorageCook>().Privacy_agreed);
        Play("tap Login/PlayButton\nuntil UIDecorationMain\ngone PrivacyPolicy");
    }

    [Fact]
    public void The_globe_changes_the_language_without_leaving_the_front()
    {
        Agree();
        Play("""
            tap Login/LanguageButton
            wait 30
            """);
        // Single throws unless exactly one item of the list has the key "de", so this also checks
        // that the language is offered once.
        var german = Stage.Scene.Roots.SelectMany(Descendants<LanguageItemController>).Single(static item => item.ItemData.LKey == "de");
        german.Object.Get<Quillo.Engine.UI.Button>()!.Click();
        Play("""
            tap ChooseLanguage/OKtButton
            wait 60
            until Login/PlayButton
            """);
        Assert.Equal("de", Manager<LocalizationManager>.Instance.GetCurrentLocale());
        Assert.Equal("de", Manager<LanguageModel>.Instance.GetLocale());
    }

    [Fact]
    public void The_front_follows_the_save_of_an_account_that_was_just_signed_in()
    {
        Agree();
        var storage = Manager<StorageManager>.Instance;
        // The server's save is a copy of the local one with two settings turned. Replace leaves
        // the text as it is when it doesn't find these exact words; then the locale would stay
        // "en" and the checks below would fail.
        var server = storage.ToJson()
            .Replace("\"locale\":\"en\"", "\"locale\":\"de\"", StringComparison.Ordinal)
            .Replace("\"musicClose\":false", "\"musicClose\":true", StringComparison.Ordinal);
        Manager<ProfileExchange>.Instance.ResolveProfileConfict(new Profile { Json = server, Version = 9 }, useServer: true);
        Play("wait 10\nuntil Login/PlayButton");
        Assert.Equal("de", Manager<LocalizationManager>.Instance.GetCurrentLocale());
        Assert.True(Manager<AudioManager>.Instance.MusicClose);
        Play("tap Login/PlayButton\nuntil UIDecorationMain");
    }

    [Fact]
    public void Escape_pauses_a_level_closes_windows_and_asks_before_quitting()
    {
        Agree();
        Play("""
            level 1021
            until GameUI
            wait 240
            key Escape
            until Pause/Button/ContinueButton
            """);
        Assert.True(Main.Game.GetTinyGame().IsPause);
        // The same key that opened the pause closes it, and the level has to run again.
        Play("key Escape\ngone Pause");
        Assert.False(Main.Game.GetTinyGame().IsPause);

        Main.Game.ChangeState(Game.Start.Places.StateInHome.Instance());
        // Escape on the question only closes it. The next Escape has to ask anew, and this second
        // question is the one that is answered below.
        Play("""
            until UIDecorationMain/PlayButton
            wait 90
            key Escape
            until notice/ButtonObject/RetryButton
            wait 90
            key Escape
            gone notice
            key Escape
            until notice/ButtonObject/RetryButton
            """);

        // A tap at this moment was meant for the home.
        Assert.True(TapShield.Covers(NoticeController.Opened!));
        // The shield over the fresh notice has to be gone before a tap counts, hence the wait.
        // RetryButton is the answer that quits.
        Play("wait 90\ntap notice/ButtonObject/RetryButton");
        Assert.True(Stage.QuitRequested);
    }

    /// <summary>
    /// The three numbers put the Escape at different moments of the loading. In each case the home
    /// must stay away for as long as the question stands, here for 600, and come after the answer.
    /// </summary>
    [Theory]
    [InlineData(5)]
    [InlineData(10)]
    [InlineData(20)]
    public void Whoever_is_asked_while_the_home_loads_answers_before_it_opens(int frames)
    {
        Agree();
        Play($"""
            tap Login/PlayButton
            wait {frames}
            key Escape
            until notice/ButtonObject/MapButton
            wait 600
            """);
        Assert.Null(new ObjectFinder(Stage).FindShown("UIDecorationMain"));
        Play("tap notice/ButtonObject/MapButton\nuntil UIDecorationMain/PlayButton");
    }

    /// <summary>The server has said so while the player was at home.</summary>
    [Fact]
    public void A_program_that_is_too_old_goes_no_further_than_the_next_loading_screen()
    {
        Agree();
        var server = new SlowServer();
        // Has to be in place before the player leaves the login screen. The request stays open
        // until the test answers it, so the player gets home first.
        Stage.Services.Set(new AppVersionCheck(versionCode: 7, server));
        Play("tap Login/PlayButton\nuntil UIDecorationMain/PlayButton");
        // The program has version 7 and the answer demands 8 by force. Back on the way to the
        // login, the notice comes and the login screen stays away.
        server.Answer.SetResult("""{"google": 8, "force": {"google": true}}""");
        CookingDataUtils.BackToLogin();
        Play("until Notice\nwait 600");
        Assert.Null(new ObjectFinder(Stage).FindShown("Login/PlayButton"));
    }

    [Theory]
    [InlineData("NewButton", "UIDecorationMain/PlayButton")]
    [InlineData("OldButton", "Login/PlayButton")]
    public void The_player_chooses_between_two_saves_and_is_asked_again(string choice, string next)
    {
        Agree();
        Play("tap Login/PlayButton\nuntil UIDecorationMain/PlayButton\ntap 3 3");
        var storage = Manager<StorageManager>.Instance;
        var cook = storage.GetStorage<StorageCook>();
        cook.MaxLevel = 1012;
        cook.StarCount = 7;
        storage.SaveToLocal();
        // The server's copy is taken at 7 stars. Afterwards the clock moves on and the local save
        // gets 9, so the star count tells at the end which of the two was kept.
        var server = new Profile { Json = storage.ToJson(), Version = 900 };
        Play("clock +90000");
        cook.StarCount = 9;
        storage.CountAllAsPlay();
        storage.SaveToLocal();

        Manager<EventManager>.Instance.Trigger(new ProfileConflictEvent(server));
        // Escape must leave the choice open, and AgainButton leads from the second question back
        // to the first. Only SureButton settles it: NewButton then goes on to the home, OldButton
        // back to the login.
        Play($"""
            until Choose/Panel/{choice}
            wait 30
            key Escape
            wait 30
            tap Choose/Panel/{choice}
            wait 30
            tap Sure/Panel/AgainButton
            wait 30
            tap Choose/Panel/{choice}
            wait 30
            tap Sure/Panel/SureButton
            wait 90
            until {next}
            gone Notice/notice
            """);
        Assert.False(ChooseProgressController.IsOpenWindow);
        Assert.Equal(choice == "NewButton" ? 9 : 7, storage.GetStorage<StorageCook>().StarCount);
    }

    [Fact]
    public void Nobody_is_asked_to_choose_whose_play_the_server_knows()
    {
        Agree();
        var storage = Manager<StorageManager>.Instance;
        var cook = storage.GetStorage<StorageCook>();
        cook.MaxLevel = 1012;
        cook.StarCount = 7;
        // The copy keeps 7 stars while the local save drops to 3, this time without
        // CountAllAsPlay.
        var server = new Profile { Json = storage.ToJson(), Version = 900 };
        cook.StarCount = 3;
        Manager<ProfileExchange>.Instance.OnServerProfileConfict(server, callback: null);
        // The server's stars are in the very object the test holds, at once and without a window.
        Assert.Equal(7, cook.StarCount);
        Play("wait 60\ntap Login/PlayButton\nuntil UIDecorationMain/PlayButton");
    }

    [Fact]
    public void The_screen_that_shows_answers_the_back_key_before_the_question_to_quit()
    {
        Agree();
        var asked = "";
        // Smaller numbers are asked first, whatever the order of subscribing. 1 answers false and
        // 2 throws, yet the key still reaches 5, which gives "15".
        BackEventManager.Subscribe(() => Answer("5", true), 5, "late");
        BackEventManager.Subscribe(() => Answer("1", false), 1, "early");
        BackEventManager.Subscribe(() => throw new InvalidOperationException("on purpose"), 2, "broken");
        ExpectsProblems = true;
        Play("key Escape\nwait 2");
        Assert.Equal("15", asked);
        BackEventManager.UnSubscribe("early");
        Play("key Escape\nwait 2");
        // Without "early" only 5 adds its digit to the "15" from before.
        Assert.Equal("155", asked);

        bool Answer(string name, bool answer)
        {
            asked += name;
            return answer;
        }
    }

    private static IEnumerable<T> Descendants<T>(Quillo.Engine.Objects.SceneObject root)
        where T : class
    {
        var found = new List<T>();
        root.CollectInTree(found);
        return found;
    }

    /// <summary>
    /// Ends 30 after the play button has appeared, so that a caller can go on with a tap.
    /// </summary>
    private void Agree() => Play("until PrivacyPolicy/UI/AgreeButton\nwait 30\ntap PrivacyPolicy/UI/AgreeButton\nuntil Login/PlayButton\nwait 30");

    /// <summary>
    /// Gives each request the same task, whatever the route, and the task stays open until a test
    /// sets its result.
    /// </summary>
    private sealed class SlowServer : IClientConfigSource
    {
        public TaskCompletionSource<string> Answer { get; } = new();

        public Task<string> GetAsync(string route) => Answer.Task;
    }
}
