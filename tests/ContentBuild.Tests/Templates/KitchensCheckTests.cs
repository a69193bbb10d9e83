/*
 * Builds the game's tables and templates, renames a node or clip in one built template, and
 * expects KitchensCheck to report what is now missing. The build goes to a temporary folder of its
 * own for each case, because each case damages a file there.
 */
using Quillo.ContentBuild.Building;
using Quillo.ContentBuild.Tables;
using Quillo.ContentBuild.Templates;

namespace Quillo.ContentBuild.Tests.Templates;

/// <summary>Takes nodes out of the game's own kitchens.</summary>
public sealed class KitchensCheckTests : IDisposable
{
    private readonly DirectoryInfo _output = Directory.CreateTempSubdirectory("kitchens");
    private readonly ContentFolders _folders;

    public KitchensCheckTests()
    {
        _folders = ContentFolders.Find(AppContext.BaseDirectory, _output.FullName);
        Assert.True(new Builder(_folders, [new TableStep(), new TemplateStep()], TextWriter.Null).Run());
    }

    [Theory]
    [InlineData("Cooking/Map1/map1", "Pan3Closed", "map1.xml", "there is no 'Pan3Closed'")]
    [InlineData("Cooking/Map1/map1", "LettuceTray", "map1.xml", "there is no 'LettuceTray'")]
    [InlineData("Cooking/Map3/map3", "<TapZone name=\"Board", "map3.xml", "there is no 'ResponseArea/Board'")]
    [InlineData("Kit/KitchenPizzeria/Oven/PizzaLayers", "salami", "map2.xml", "Peel1: there is no 'Scale/salami'")]
    [InlineData("Kit/KitchenPizzeria/Oven/PizzaLayers", "salami", "map2.xml", "Oven3: there is no 'Work/Phase0/food/salami'")]
    [InlineData("Kit/KitchenPizzeria/Oven/PizzaLayers", "salami", "Pizza.xml", "there is no 'Scale/salami'")]
    [InlineData("Kit/KitchenDiner/FriesSlot", "AnchorNode", "map1.xml", "Fries2: there is no 'AnchorNode'")]
    [InlineData("Kit/KitchenCafe/Hot/Spatula", "map3_drink_work", "map3.xml", "'Spatula' has no clip 'map3_drink_work'")]
    public void A_node_that_the_tables_name_is_missed(string template, string name, string file, string reason)
    {
        // The kitchens must be without problems before the damage, or the expected one might have
        // been there already.
        Assert.Empty(new KitchensCheck().Run(_folders));

        var path = Path.Combine(_output.FullName, "UI", template + ".xml");
        // Every occurrence in the file is renamed, so "salami" becomes "salami_" and a lookup of
        // the old name fails.
        File.WriteAllText(path, File.ReadAllText(path).Replace(name, name + "_"));
        // The file told is the one that names the node: damage in PizzaLayers.xml is reported for
        // map2.xml. Other problems may come along with it.
        Assert.Contains(new KitchensCheck().Run(_folders), problem => problem.Reason == reason && Path.GetFileName(problem.File) == file);
    }

    public void Dispose() => _output.Delete(recursive: true);
}
