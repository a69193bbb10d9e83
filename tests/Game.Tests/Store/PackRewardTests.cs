/*
 * Buys products in a running game and checks which reward window is open afterwards, what a second
 * payment for the same product brings, and whether an offer covered by rewards comes back. Each
 * test has its own StoreGame and waits for a change in Worth or in the offer's alpha, not for a
 * fixed number of frames.
 */
using Quillo.Game.Offers.Starter;
using Quillo.Game.Store;
using Quillo.Game.Store.Payments;
using Quillo.Game.Tests.Net;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Tests.Store;

/// <summary>Most offers show in a way of their own what was bought, and no other window comes on top of that.</summary>
public sealed class PackRewardTests : ServerTest, IDisposable
{
    private const int StreetPack = 36;
    private const int EnergyPack = 37;

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("pack-reward");

    /// <summary>Only a game that has ended writes no more.</summary>
    public void Dispose() => _folder.Delete(recursive: true);

    [Theory]
    [InlineData(EnergyPack)]
    [InlineData(34)]
    [InlineData(39)]
    [InlineData(42)]
    [InlineData(43)]
    public void A_pack_is_shown_once(int product)
    {
        using var game = new StoreGame(new(Server.Address.TrimEnd('/'), Secret), _folder.FullName, new StepRecord());
        game.BeginOffers();
        var before = game.Worth;
        game.Get<StoreUIModel>().Purchase(product);
        // Worth counts a ticket or a weekly bundle as 1000, so products that bring no gems end the
        // wait as well.
        game.Until(() => game.Worth > before);
        game.Step();
        Assert.Equal(product == EnergyPack, game.Get<UIManager>().GetOpenedWindowByPath<UIWindow>("Common/CommonGetReward") is { IsOpen: true });
    }

    /// <summary>On another computer, say, whose payment arrives later.</summary>
    [Theory]
    [InlineData(39, 480)]
    [InlineData(42, 700)]
    public void What_can_be_had_only_once_brings_gems_when_it_is_paid_twice(int product, int gems)
    {
        using var game = new StoreGame(new(Server.Address.TrimEnd('/'), Secret), _folder.FullName, new StepRecord());
        game.BeginOffers();
        Buy();
        // Closes the windows of the first purchase, so the shopPurchase window found below belongs
        // to the second.
        game.TakeAll();
        // The 1000 for the product is already in Worth and counts only once, so the difference is
        // gems alone, 480 for product 39.
        Assert.Equal(gems, Buy());
        Assert.True(game.Get<UIManager>().GetOpenedWindowByPath<UIWindow>("Common/shopPurchase") is { IsOpen: true });

        int Buy()
        {
            var before = game.Worth;
            game.Get<StoreUIModel>().Purchase(product);
            game.Until(() => game.Worth > before && !game.Get<IAPManager>().HasUnfulfilled);
            return game.Worth - before;
        }
    }

    [Fact]
    public void An_offer_shows_again_when_something_else_was_served_over_it()
    {
        using var game = new StoreGame(new(Server.Address.TrimEnd('/'), Secret), _folder.FullName, new StepRecord());
        var offer = game.Get<UIManager>().OpenCookingWindow(StarterPackController.Path, UIWindowType.Normal)!;
        game.Get<StoreUIModel>().Purchase(StreetPack);
        // The offer has to be hidden first; otherwise the next wait could pass before anything had
        // covered it.
        game.Until(() => offer.Object.Alpha == 0);

        // The last window may still be on its way.
        game.Until(() =>
        {
            game.TakeAll();
            return offer.Object.Alpha == 1;
        });
        Assert.True(offer.IsOpen);
    }
}
