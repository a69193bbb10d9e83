/*
 * Serves one made-up template from memory and passes every other request on to the built content.
 * The template's text is put together once for each instance, and Open hands it out as a new
 * stream each time. Make asks for it by its path without the extension, so the stage must have
 * been given a BusyScene as its assets.
 */
using System.Text;
using Quillo.Engine;
using Quillo.Engine.Content;

namespace Quillo.Bench;

/// <summary>
/// A scene as full as a late level: some 250 pictures of a kitchen and its guests, 40 texts, and 30 things that move
/// all the time.
/// </summary>
internal sealed class BusyScene : IAssetSource
{
    private const string TemplateFile = "UI/Busy.xml";
    /// <summary>
    /// Counts everything drawn from a sprite, moving or not; the labels come on top.
    /// </summary>
    private const int Pictures = 250;
    private const int Clips = 30;
    private const int Marks = 40;
    private const int Labels = 40;

    private static readonly string[] Guests = ["guest-nana", "guest-dino", "guest-hero", "guest-knight"];

    private static readonly string[] Foods =
        ["patty-raw-0", "bun-bottom-0", "cheese-0", "tomato-0", "lettuce-0", "fries-0", "cola-0", "plate-0"];

    private readonly FolderAssets _content = new(Checkout.Content);
    private readonly string _template = WriteTemplate();

    public static void Make(Stage stage) => stage.Templates.Make("UI/Busy");

    public bool Contains(string path) => path == TemplateFile || _content.Contains(path);

    public Stream? Open(string path) =>
        path == TemplateFile ? new MemoryStream(Encoding.UTF8.GetBytes(_template)) : _content.Open(path);

    /// <summary>
    /// The made-up template is not listed; it can only be reached by its path.
    /// </summary>
    public IEnumerable<string> List(string folder) => _content.List(folder);

    private static string WriteTemplate()
    {
        var text = new StringBuilder("<Object with=\"CanvasRoot Canvas\" reference=\"1365 768\">");
        text.Append("<Image sprite=\"Map1GameAtlas/room\" place=\"0 0\"/>");
        for (var i = 0; i < Guests.Length; i++)
            text.Append($"<Image sprite=\"CharacterAtlas/{Guests[i]}\" place=\"{156 + (300 * i)} 286\"/>");
        text.Append("<Image sprite=\"Map1GameAtlas/counter\" place=\"0 0\"/><Image sprite=\"Map1GameAtlas/desk\" place=\"0 0\"/>");

        // Whatever the other groups leave of the total: 250 - 30 - 40 - 4 - 3 = 173. The 3 are
        // room, counter and desk.
        var foods = Pictures - Clips - Marks - Guests.Length - 3;
        // The remainders scatter the foods over x 60 to 1299 and y 420 to 739 in the same way on
        // each run: food 20 lands at 160, 600.
        for (var i = 0; i < foods; i++)
            text.Append($"<Image sprite=\"Map1GameAtlas/{Foods[i % Foods.Length]}\" place=\"{60 + (i * 67 % 1240)} {420 + (i * 41 % 320)}\"/>");

        for (var i = 0; i < Clips; i++)
        {
            text.Append($"<Image sprite=\"Map1GameAtlas/{Foods[i % Foods.Length]}\" place=\"{40 + (i * 44)} 360\">")
                .Append("<Clips play=\"go\"><Clip name=\"go\" loop=\"true\">")
                .Append("<Track scale=\"0:1 0.5:1.05 1:1\" move=\"0:0,0 0.5:0,4 1:0,0\" alpha=\"0:1 0.5:0.8 1:1\"/>")
                .Append("</Clip></Clips></Image>");
        }

        // Ten to a row: mark 23 is in column 3 of row 2, at 450, 380.
        for (var i = 0; i < Marks; i++)
            text.Append($"<Image sprite=\"UICommon/dot-red\" place=\"{60 + (i % 10 * 130)} {80 + (i / 10 * 150)}\"/>");
        // Each label has a text of its own, from 1200 to 1473 in steps of 7.
        for (var i = 0; i < Labels; i++)
            text.Append($"<Label text=\"{1200 + (i * 7)}\" place=\"{60 + (i % 10 * 130)} {60 + (i / 10 * 40)}\" size=\"120 30\"/>");
        return text.Append("</Object>").ToString();
    }
}
