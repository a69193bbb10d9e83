using Quillo.ContentBuild.Checking;
using Quillo.ContentBuild.Checking.Tables;
using Quillo.Engine.Content;
using Quillo.Engine.Templates;
using Quillo.Game.Data;

namespace Quillo.ContentBuild.Templates;

/// <summary>
/// The desk of each restaurant has the nodes that its tables name, and so have its order pictures. The game leaves out
/// what has no node, which would be noticed only by those who play that far.
/// </summary>
public sealed class KitchensCheck : ICheck
{
    public IEnumerable<Problem> Run(ContentFolders folders)
    {
        if (!Directory.Exists(Path.Combine(folders.Source, "tables")))
            return [];

        var reader = new TableFileReader(folders);
        var templates = new TemplateReader(new FolderAssets(folders.Output));
        return reader.Read(ContentTables.WorldPath, TableSetJson.Default.WorldTables).Worlds
            .SelectMany(static world => world.MapConfigMap.Keys)
            .Distinct()
            .SelectMany(map => Check(map, reader, templates, folders));
    }

    private static IEnumerable<Problem> Check(int map, TableFileReader reader, TemplateReader templates, ContentFolders folders)
    {
        var tables = reader.Read($"Configs/Cooking/Map{map}Config/mapconfigs", TableSetJson.Default.MapTables);
        var desk = Find($"map{map}");
        return desk is null
            ? [ToProblem($"map{map}", "the restaurant has no desk")]
            : [
                .. new DeskNodes(desk, tables).Missing().Select(reason => ToProblem($"map{map}", reason)),
                .. new OrderPictures(Find, tables).Missing().Select(missing => ToProblem(missing.Picture, missing.Reason)),
            ];

        TemplateNode? Find(string name) => templates.TryRead($"UI/Cooking/Map{map}/{name}");

        Problem ToProblem(string name, string reason) =>
            new(reason, Path.Combine(folders.Source, "ui", "Cooking", $"Map{map}", name + ".xml"));
    }
}
