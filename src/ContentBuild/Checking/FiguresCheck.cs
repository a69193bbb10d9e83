/*
 * Goes through the guests of the table and looks up the built template of each, then the clip of
 * each action in it. The faults that Check returns go to the table reader, and Run hands on the
 * problems gathered there.
 */
using Quillo.ContentBuild.Checking.Tables;
using Quillo.ContentBuild.Templates;
using Quillo.Engine.Content;
using Quillo.Engine.Templates;
using Quillo.Game.Data;
using Quillo.Game.Data.Guests;
using Quillo.Game.Data.Rules;

namespace Quillo.ContentBuild.Checking;

/// <summary>Each guest of the table has a figure, and the figure knows all actions that the table gives it.</summary>
public sealed class FiguresCheck : ICheck
{
    private const string Guests = "Configs/Cooking/NPCConfig/npc";

    public IEnumerable<Problem> Run(ContentFolders folders)
    {
        var tables = new TableFileReader(folders);
        // One reader of the built templates serves all guests.
        var templates = new TemplateReader(new FolderAssets(folders.Output));
        tables.Read(Guests, TableSetJson.Default.DictionaryStringIReadOnlyListActionConfig, guests => guests.SelectMany(guest => Check(guest.Key, guest.Value, templates)));
        return tables.Problems;
    }

    private static IEnumerable<TableFault> Check(string name, IReadOnlyList<ActionConfig> actions, TemplateReader templates)
    {
        // A guest without a figure gives one fault, and its actions are skipped. A figure without
        // any clips gives a fault for each action.
        if (templates.TryRead("Character/" + name) is not { } figure)
            return [new TableFault(name, "", $"there is no figure 'Character/{name}'")];
        return actions
            .Where(action => figure.Clips?.Find(action.AnimationId) is null)
            .Select(action => new TableFault(name, "", $"the figure has no clip '{action.AnimationId}'"));
    }
}
