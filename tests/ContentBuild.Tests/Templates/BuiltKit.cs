using System.Runtime.CompilerServices;
using Quillo.ContentBuild.Building;
using Quillo.ContentBuild.Fonts;
using Quillo.ContentBuild.Templates;
using Quillo.Game.Data.Rows;

namespace Quillo.ContentBuild.Tests.Templates;

/// <summary>The game's own templates and fonts, built once for all tests.</summary>
public sealed class BuiltKit : IDisposable
{
    private readonly DirectoryInfo _output = Directory.CreateTempSubdirectory("kit");

    public BuiltKit()
    {
        // Pieces name behaviours of the game, which are known once its assembly is loaded.
        RuntimeHelpers.RunModuleConstructor(typeof(TableBase).Module.ModuleHandle);
        var folders = ContentFolders.Find(AppContext.BaseDirectory, _output.FullName);
        using var log = new StringWriter();
        Assert.True(new Builder(folders, [new TemplateStep(), new FontStep()], log).Run(), log.ToString());
    }

    public string Folder => _output.FullName;

    public void Dispose() => _output.Delete(recursive: true);
}
