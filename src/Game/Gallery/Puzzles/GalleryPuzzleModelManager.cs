/*
 * Keeps the puzzle model and starts its download as a routine that reports to the model.
 */
using Quillo.Engine;
using Quillo.Engine.Routines;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Sdk.Assets.Downloads;
using Quillo.Game.Sdk.Assets.Settings;
using Quillo.Game.Sdk.Assets.Versions;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Gallery.Puzzles;

/// <summary>Downloads the big pictures when the player wants to see them.</summary>
public sealed class GalleryPuzzleModelManager
{
    private readonly GalleryPuzzleModel _model = new();
    private Routine? _download;

    private static string Group => AssetBundleEnum.GroupNames[GroupEnum.GalleryPuzzle];

    public GalleryPuzzleModel GetGalleryPuzzleModel() => _model;

    /// <summary>Starts one download, however often it is asked for.</summary>
    public void StartDownload()
    {
        // The state leaves NeedDownload only with the first progress report, so the routine is
        // tested too; otherwise a second request before that would start another download.
        if (_model.State == DownloadContentState.NeedDownload && _download is not { IsDone: false })
            _download = Stage.Current.Routines.Start(DownloadUtils.DownloadRes(_model, FindFiles, Group));
    }

    /// <summary>
    /// Joins the files from the bundles of the puzzles. No key may occur in two bundles, as
    /// ToDictionary throws on a duplicate.
    /// </summary>
    private static Dictionary<string, string> FindFiles() => Manager<GalleryConfigManager>.Instance.PuzzleConfigs
        .SelectMany(static puzzle => Manager<VersionManager>.Instance.GetUpdateFilesDict(Group, GalleryHelper.BundleOf(puzzle.PicActType)))
        .ToDictionary();
}
