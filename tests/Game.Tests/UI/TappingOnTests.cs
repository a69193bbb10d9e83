/*
 * Taps without pause on the spot of the buy-again button and checks by the coins left that no
 * second pack is bought by accident. Point reports the pointer and runs one frame; BuyOnce uses it
 * for a single tap and returns the remaining coins, from which the price is worked out. A slow,
 * deliberate tap at the end must still buy.
 */
using System.Numerics;
using Quillo.Engine.Driving;
using Quillo.Game.Wallets;

namespace Quillo.Game.Tests.UI;

/// <summary>Somebody goes on tapping where a price appears.</summary>
public sealed class TappingOnTests : HomeTest
{
    private const int Frames = 900;

    /// <summary>
    /// Frames from one tap to the next. Over 900 frames, 18 makes 50 taps, 42 makes 22 and 84 makes
    /// 11.
    /// </summary>
    [Theory]
    [InlineData(18)]
    [InlineData(42)]
    [InlineData(84)]
    public void Whoever_hurries_their_cards_buys_no_further_pack(int framesBetween)
    {
        Play("reach 2011\nset 1001 100000\npacks 20\nopen Gallery/GalleryCardLotteryResult\nuntil Stage/__openBtn\ntap Stage/__openBtn\nwait 60\ntap 680 300\nuntil Buttons/__OneMoreButton\nwait 60");
        var button = new ObjectFinder(Stage).FindShown("Buttons/__OneMoreButton")!;
        // Worked out once and kept, so the taps go on at this spot even when the button is gone or
        // something else lies there.
        var place = Stage.UiCamera.ToScreen(button.Transform.Middle);
        var price = 100_000 - BuyOnce(place);
        // The pointer is down for the first four frames of each round and up for the rest, so each
        // round is a tap of its own.
        for (var frame = 0; frame < Frames; frame++)
            Point(place, down: frame % framesBetween < 4);
        Assert.Equal(100_000 - price, Manager<CoinModel>.Instance.CoinNumber);

        // Whoever looks before they tap buys the next one.
        Play("until Buttons/__OneMoreButton\nwait 90\ntap Buttons/__OneMoreButton\nwait 60");
        Assert.Equal(100_000 - (2 * price), Manager<CoinModel>.Instance.CoinNumber);
    }

    private int BuyOnce(Vector2 place)
    {
        // Down and up take a frame each, as a tap is seen from the change between frames.
        Point(place, down: true);
        Point(place, down: false);
        Host.Run(20);
        return Manager<CoinModel>.Instance.CoinNumber;
    }

    private void Point(Vector2 place, bool down)
    {
        Stage.Pointer.Report(place, down);
        Host.Step();
    }
}
