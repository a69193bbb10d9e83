/*
 * Creates every CodeGenView subclass by reflection, builds the template it names and checks that
 * FindChildren fills all its public properties.
 */
using Quillo.Engine.Objects;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Tests.UI.Windows;

/// <summary>The view classes are written at build time from the same files that the game reads.</summary>
public sealed class ViewTests : WholeGameTest
{
    [Fact]
    public void Every_view_fits_its_template()
    {
        // An inactive parent keeps the templates from becoming active in the tree.
        var hidden = new SceneObject("Hidden", active: false);
        var views = typeof(CodeGenView).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(CodeGenView))).ToList();
        // Without a known view in the list, an empty list would pass the loop unnoticed.
        Assert.Contains(views, type => type.Name == "CommonGetRewardItemView");
        foreach (var type in views)
        {
            var view = (CodeGenView)Activator.CreateInstance(type)!;
            view.FindChildren(Stage.Templates.Make((string)type.GetField("AssetPath4Behaviour")!.GetRawConstantValue()!, hidden)!);
            Assert.All(type.GetProperties(), part => Assert.NotNull(part.GetValue(view)));
        }
    }
}
