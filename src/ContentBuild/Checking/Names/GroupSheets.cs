namespace Quillo.ContentBuild.Checking.Names;

/// <summary>The sheet of which the build makes levels for groups of players.</summary>
internal sealed class GroupSheets
{
    public List<LevelSet>? Sets { get; set; }

    internal sealed class LevelSet
    {
        public string? Set { get; set; }

        public float Patience { get; set; }
    }
}
