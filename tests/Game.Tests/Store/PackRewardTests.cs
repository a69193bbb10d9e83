using Quillo.Game.Store;
using Quillo.Game.Tests.Net;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Tests.Store;

/// <summary>Most offers show in a way of their own what was bought, and no other window comes on top of that.</summary>
public sealed class PackRewardTests : ServerTest
{
    private const int EnergyPack = 37;

    [Theory]
    [InlineData(EnergyPack)]
    [InlineData(34)]
    [InlineData(39)]
    [InlineData(42)]
    [InlineData(43)]
    public void A_pack_is_shown_once(int product)
    {
        var folder = Directory.CreateTempSubdirectory("pack-reward").FullName;
        using var game = new StoreGame(new(Server.Address.TrimEnd('/'), Secret), folder, new StepRecord());
        game.BeginOffers();
        var before = game.Worth;
        game.Get<StoreUIModel>().Purchase(product);
        game.Until(() => game.Worth > before);
        game.Step();
        Assert.Equal(product == EnergyPack, game.Get<UIManager>().GetOpenedWindowByPath<UIWindow>("Common/CommonGetReward") is { IsOpen: true });
        Directory.Delete(folder, recursive: true);
    }
}
