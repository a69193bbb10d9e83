/*
 * Checks that a price in dollars is converted and written in the currency that goes with the
 * chosen language, so that 10 becomes €7.50 for "de".
 */
using Quillo.Game.Data.Languages;
using Quillo.Game.Store.Payments;
using Quillo.Game.Tests.Net;

namespace Quillo.Game.Tests.Store;

/// <summary>Prices in the money of the player's store.</summary>
public sealed class IAPUtilsTests : ServerTest
{
    [Fact]
    public void Dollars_become_what_the_player_pays_with()
    {
        var folder = Directory.CreateTempSubdirectory("prices").FullName;
        using (var game = new StoreGame(new(Server.Address.TrimEnd('/'), Secret), folder, new StepRecord()))
        {
            foreach (var (language, expected) in new[] { ("en", "$10.00"), ("de", "€7.50"), ("jp", "¥974.74"), ("zht", "NT$301.30") })
            {
                game.Get<LocalizationManager>().SetCurrentLocale(language);
                Assert.Equal(expected, IAPUtils.GetLocalizedPriceString(10));
            }
        }

        // Deleted only after the using block, when the game has been disposed of and no longer
        // needs its folder.
        Directory.Delete(folder, recursive: true);
    }
}
