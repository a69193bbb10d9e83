/*
 * Triggers events as the game's services do and follows with scripts which notice they bring, when
 * it shows and what ends it. The events come while the game loads, on the login screen, in a level
 * and at home, because the moment decides what the player may see. Most checks are in the scripts:
 * a step that waits for a window to come or go fails the test if it doesn't.
 */
using Quillo.Game.Level;
using Quillo.Game.Sdk.Assets.Check;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Account;
using Quillo.Game.Sdk.Core.Events.Services;
using Quillo.Game.Sdk.Core.Native;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Tests.Start;

public sealed class SDKEventsHandlerTests : WholeGameTest
{
    [Fact]
    public void What_is_told_while_the_game_loads_is_read_in_the_first_scene()
    {
        var events = Manager<EventManager>.Instance;
        // The text told twice must show once, and the one that is no longer true must not show at
        // all. The script therefore meets two notices, this one and the one about the disk, and
        // then none.
        events.Trigger(new ConfirmWindowEvent("&key.UI_files_damaged"));
        events.Trigger(new ConfirmWindowEvent("&key.UI_files_damaged"));
        events.Trigger(new ConfirmWindowEvent("&key.UI_files_broken") { IsStillTrue = static () => false });
        events.Trigger(new DiskFullEvent());
        Play("""
            until Login/PlayButton
            until Notice/notice
            wait 30
            tap notice/ButtonObject/RetryButton
            gone Notice/notice
            until CatNotice/notice/Disk
            wait 30
            tap notice/ButtonObject/RetryButton
            gone notice
            wait 60
            gone notice
            tap Login/PlayButton
            until UIDecorationMain
            """);
    }

    [Fact]
    public void A_notice_waits_for_the_curtain_stops_the_level_and_comes_back_until_the_player_has_answered()
    {
        Play("""
            until Login/PlayButton
            wait 60
            tap Login/PlayButton
            until UIDecorationMain/PlayButton
            level 1021
            wait 10
            """);
        Manager<EventManager>.Instance.Trigger(new DiskFullEvent());
        // Right after the event there must be no notice yet, as the way into the level isn't over.
        // The time is read only 120 after the notice has come, when the level stands still.
        Play("gone CatNotice/notice\nuntil CatNotice/notice/Disk\nwait 120");
        var level = Manager<MyTinyGame>.Instance;
        var time = level.SceneTotalElapseTime;
        Play("wait 300");
        Assert.Equal(time, level.SceneTotalElapseTime);

        // Takes the notice away without an answer, so it has to come back. Only the tap on its
        // button ends it, and then the level's time goes on. The tap has to wait until TapShield
        // is gone.
        Manager<UIManager>.Instance.CloseAllWindows(destroy: true);
        Play("until CatNotice/notice/Disk\nwait 30\ngone TapShield\ntap notice/ButtonObject/RetryButton\ngone CatNotice/notice\nwait 120\ngone CatNotice/notice");
        Assert.True(level.SceneTotalElapseTime > time);
    }

    [Fact]
    public void Lost_pictures_and_letters_are_told_once()
    {
        ExpectsProblems = true;
        // Two different losses, one notice: once it is answered, no second one may follow.
        Stage.Log.Damage("The pictures of the atlas 'A' can't be read.");
        Stage.Log.Damage("The font 'B' can't be read.");
        Play("""
            until Notice/notice
            wait 30
            tap notice/ButtonObject/RetryButton
            gone Notice/notice
            wait 60
            gone Notice/notice
            """);
    }

    [Fact]
    public void An_answer_reaches_who_has_asked()
    {
        Play("until Login/PlayButton");
        var player = new Player();
        OrvaneNativeBridge.ShowPrivacy("May we?", "Yes", "No", player);
        Play("until notice\nwait 30\ntap notice/ButtonObject/MapButton\ngone notice");
        // MapButton stands for the "No" of the question.
        Assert.Equal("refused", player.Answer);
    }

    [Fact]
    public void An_account_in_use_elsewhere_matters_only_to_the_account_that_plays()
    {
        Play("until Login/PlayButton");
        // On the login screen the event must not keep the player from going home. The same event
        // at home brings a notice.
        Manager<EventManager>.Instance.Trigger(new AccountLoginOtherDeviceEvent());
        Play("wait 90\ntap Login/PlayButton\nuntil UIDecorationMain/PlayButton");
        Manager<EventManager>.Instance.Trigger(new AccountLoginOtherDeviceEvent());
        Play("until Notice/notice/ButtonObject/MapButton");
    }

    [Fact]
    public void The_check_of_all_bundles_has_the_screen_for_itself()
    {
        ExpectsProblems = true;
        Play("until Login/PlayButton");
        Assert.NotNull(AssetCheck.CheckStart());
        Play("gone Login\nuntil AssetCheck\nkey Escape\nwait 10");
    }

    /// <summary>
    /// Begins with an empty answer, so that a question nobody has answered differs from both
    /// results.
    /// </summary>
    private sealed class Player : IPrivacyResponsor
    {
        public string Answer { get; private set; } = "";

        public void OnPrivacyAccepted(string message) => Answer = "accepted";

        public void OnPrivacyRefused(string message) => Answer = "refused";
    }
}
