/*
 * Walks the templates under UI in the output folder and reports buttons that seem to show a price
 * but don't set "once". Run picks the files and Check goes down each tree; IsButton and ShowsPrice
 * decide by looks and names, so a find is a guess that the template's writer settles with either
 * value.
 */
using Quillo.ContentBuild.Templates;
using Quillo.Engine.Content;
using Quillo.Engine.Templates;
using Quillo.Engine.UI;

namespace Quillo.ContentBuild.Checking;

/// <summary>
/// Whatever looks like a button with a price says by "once" whether a tap on it costs something: without that, quick taps buy what
/// nobody has seen.
/// </summary>
public sealed class PricesCheck : ICheck
{
    private const string Mark = "once";
    private const string ButtonLook = "UICommon/btn-";
    /// <summary>
    /// It begins like ButtonLook too, so IsButton must rule it out separately.
    /// </summary>
    private const string PaleLook = "UICommon/btn-off";

    /// <summary>The pieces themselves can't know what their users show.</summary>
    private static readonly string[] Unchecked = ["UI/Demo/", "UI/Kit/Buttons/"];

    private static readonly string[] Currencies = ["UICommon/gem", "UICommon/coin", "UICommon/key", "UICommon/price-well"];
    /// <summary>
    /// Matched with case anywhere in a node's name: "BuyButton" counts, "buyButton" does not.
    /// </summary>
    private static readonly string[] Words = ["Price", "Cost", "Buy", "Pay"];

    public IEnumerable<Problem> Run(ContentFolders folders)
    {
        var assets = new FolderAssets(folders.Output);
        var templates = new TemplateReader(assets);
        return assets.List("UI")
            .Where(static file => file.EndsWith(".xml", StringComparison.Ordinal) && !Unchecked.Any(file.StartsWith))
            .SelectMany(file => templates.TryRead(Path.ChangeExtension(file, null)) is { } root ? Check(root) : []);
    }

    /// <summary>
    /// Only the presence of the mark counts, not its value. Faults of the children come before the
    /// node's own.
    /// </summary>
    private static IEnumerable<Problem> Check(TemplateNode node)
    {
        var faults = node.Children.SelectMany(Check);
        return IsButton(node) && node.BehaviourValues.TrueForAll(static value => value.Name != Mark) && ShowsPrice(node)
            ? faults.Append(new Problem($"""{node.Place}: '{node.Name}' seems to show a price: say {Mark}="true", or "false" when a tap on it costs nothing"""))
            : faults;
    }

    private static bool IsButton(TemplateNode node) =>
        node.Behaviours.Exists(static behaviour => behaviour.Type.IsSubclassOf(typeof(PressControl)))
        && node.BehaviourValues.Exists(static value =>
            value.Text.StartsWith(ButtonLook, StringComparison.Ordinal) && !value.Text.StartsWith(PaleLook, StringComparison.Ordinal));

    /// <summary>
    /// Looks through the whole subtree, since the icon or the number mostly sits in a child. A
    /// currency must be the entire value, not just its beginning.
    /// </summary>
    private static bool ShowsPrice(TemplateNode node) =>
        Words.Any(node.Name.Contains)
        || node.BehaviourValues.Exists(static value => Currencies.Contains(value.Text))
        || node.Children.Exists(ShowsPrice);
}
