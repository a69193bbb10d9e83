namespace Quillo.Game.Tests.Offers;

public sealed class ElephantTests : WholeGameTest
{
    [Fact]
    public void Whoever_stays_once_may_leave_unasked()
    {
        Play("until PlayButton\ntap PlayButton\nuntil UIDecorationMain");
        TakeDailyGift();
        Play("""
            open Common/BigPrizePack
            wait 60
            key Escape
            until Notice
            wait 60
            key Escape
            gone Notice
            wait 30
            key Escape
            gone BigPrizePack
            """);
    }
}
