using Quillo.Game.Data;

namespace Quillo.ContentBuild.Checking.Names;

/// <summary>Levels of the same restaurant as its sheet names them: "3-1", "3-1 upgrade 1" or "never", one for each place.</summary>
internal sealed class OpeningAttribute() : RowAttribute("levels", "level");
