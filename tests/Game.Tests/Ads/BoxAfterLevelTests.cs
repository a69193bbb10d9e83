/*
 * Plays visits home after a won level to see when SeeADSGetBox appears and what may follow it.
 * WonLevel and StayAfter return script lines that are set into longer scripts for Play. The button
 * that ends the level decides the way: without Next the player comes home, with Next the window of
 * another level usually opens.
 */
using Quillo.Game.Home.Guides;
using Quillo.Game.Popups.Sequence;
using Quillo.Game.Systems;
using Quillo.Game.Tests.UI;
using Quillo.Services;

namespace Quillo.Game.Tests.Ads;

public sealed class BoxAfterLevelTests : HomeTest
{
    private const string Next = "LevelCompletedUI/Button/NextButton";

    [Fact]
    public void A_box_waits_at_the_door_of_a_player_who_wanted_the_next_level_and_then_stays_at_home()
    {
        FurnishRoom();
        // The first win goes home without asking for another level, and no box may come. The
        // second asks for one and then closes its window, and the box must come.
        Play($"""
            reach 1071
            wait 180
            {WonLevel(1071)}
            until UIDecorationMain/PlayButton 900
            wait 300
            gone SeeADSGetBox
            {StayAfter(1081)}
            until SeeADSGetBox 300
            wait 60
            """);

        // Whoever does not want it finds another one after its pause, and none before.
        Play($"""
            key Escape
            gone SeeADSGetBox
            {StayAfter(1091)}
            wait 300
            gone SeeADSGetBox
            clock 3600
            {StayAfter(1101)}
            until SeeADSGetBox 300
            """);
    }

    [Fact]
    public void No_clip_follows_the_box_in_the_same_visit()
    {
        FurnishRoom();
        // The starter pack is met and closed before the level, so it is out of the way when the
        // box is due.
        Play($"""
            reach 2051
            until StarterPack/SpecialOffer 300
            wait 60
            key Escape
            gone StarterPack
            {WonLevel(2051, Next)}
            until SeeADSGetBox 900
            wait 60
            key Escape
            until LevelProperty/ROOT 300
            wait 60
            key Escape
            wait 300
            gone Film 1
            """);
    }

    [Fact]
    public void Whoever_can_pay_for_a_piece_of_the_room_comes_home_to_the_room_unless_they_want_the_next_level()
    {
        // FurnishRoom is not called here, so the room still has a piece to pay for.
        Play($"""
            reach 1071
            wait 180
            {WonLevel(1071)}
            until UIDecorationMain/PlayButton 900
            wait 300
            """);
        Assert.True(PopVisit.IsHomeFree());
        Play($"{WonLevel(1081, Next)}\nuntil LevelProperty/ROOT 900");

        // Newcomers furnish their first place before they are led on, also when they have lost sight of the hand.
        GlobalSystem<GuideSubSystem>.Instance.SetFinished(GuideId.FirstCleanClickBubble);
        // The same button that led to the next level above now leads home.
        Play($"""
            {WonLevel(1091, Next)}
            until UIDecorationMain/PlayButton 900
            guides on
            wait 300
            """);
        Assert.True(PopVisit.IsHomeFree());
    }

    /// <summary>
    /// Wins the level, asks for the next one and turns it down with Escape. That leaves the player
    /// at home after the wish was made, which is when the box may come.
    /// </summary>
    private static string StayAfter(int level) => $"""
        {WonLevel(level, Next)}
        until LevelProperty/ROOT 900
        wait 60
        key Escape
        """;

    protected override void AddServices() => LocalServices.AddTo(Stage, DataFolder);
}
