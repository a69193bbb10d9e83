/*
 * Checks which buttons PricesCheck reports for not saying whether they cost something. Each case
 * puts one button into a window in a temporary output folder, and the number of problems decides.
 */
using Quillo.ContentBuild.Checking;

namespace Quillo.ContentBuild.Tests.Checking;

public sealed class PricesCheckTests : IDisposable
{
    private readonly DirectoryInfo _output = Directory.CreateTempSubdirectory("prices");

    /// <summary>
    /// A name with "Buy" or a gem inside, even one level deeper, makes a fault, and once="true"
    /// settles it. The sprite matters too: btn-off-m passes in spite of its name, and the cell in
    /// spite of its gem.
    /// </summary>
    [Theory]
    [InlineData("""<Image name="Go" sprite="UICommon/btn-green-m" with="Button"/>""", false)]
    [InlineData("""<Image name="BuyButton" sprite="UICommon/btn-green-m" with="Button"/>""", true)]
    [InlineData("""<Image name="Go" sprite="UICommon/btn-green-m" with="Button"><Object><Image sprite="UICommon/gem"/></Object></Image>""", true)]
    [InlineData("""<Image name="Go" sprite="UICommon/btn-green-m" with="Button" once="true"><Image sprite="UICommon/gem"/></Image>""", false)]
    [InlineData("""<Image name="CantBuy" sprite="UICommon/btn-off-m" with="Button"/>""", false)]
    [InlineData("""<Image name="Cell" sprite="UICommon/cell" with="Button"><Image sprite="UICommon/gem"/></Image>""", false)]
    public void A_button_with_a_price_has_to_say_whether_it_costs_something(string button, bool isFault)
    {
        var folder = _output.CreateSubdirectory("UI/Common");
        File.WriteAllText(Path.Combine(folder.FullName, "Shop.xml"), $"<Object>{button}</Object>");
        var problems = new PricesCheck().Run(ContentFolders.Find(AppContext.BaseDirectory, _output.FullName));
        Assert.Equal(isFault ? 1 : 0, problems.Count());
    }

    public void Dispose() => _output.Delete(recursive: true);
}
