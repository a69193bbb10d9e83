using Quillo.Engine;
using Quillo.Engine.Routines;
using Quillo.Game.Data;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.UI;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Waiting;

namespace Quillo.Game.World;

/// <summary>Not every restaurant ships with the game: the others are downloaded when the player first goes there.</summary>
internal static class RestaurantFiles
{
    private const float Patience = 120;

    /// <summary>False as long as any of them is missing. A game that reads its content from a folder has all.</summary>
    public static bool AreHere(int mapId) =>
        Manager<ResourcesManager>.Instance.Bundles is null || AllRes(mapId).All(Manager<FilePathTools>.Instance.IsFileExists);

    /// <summary>Offers the download, and goes on when all is there.</summary>
    public static void Fetch(int mapId, Action goOn) => CommonUtils.OpenCommonConfirmWindow(new NoticeUIData
    {
        DescString = Text("&key.UI_download_resources_tip"),
        HasCancelButton = true,
        OKCallback = () => Stage.Current.Routines.Start(CoFetch(mapId, goOn)),
    });

    private static IEnumerable<string> AllRes(int mapId) =>
    [
        $"ui/cooking/map{mapId}.ab",
        $"audios/bgm/bgm_map{mapId}.ab",
        $"spriteatlas/cooking/map{mapId}gameatlas.ab",
        $"spriteatlas/cooking/map{mapId}atlas.ab",
    ];

    private static IEnumerator<Wait?> CoFetch(int mapId, Action goOn)
    {
        Manager<WaitingManager>.Instance.OpenWindow(Patience);
        var download = new NamedDownload($"map{mapId}");
        yield return Wait.For(Stage.Current.Routines.Start(download.Run()));
        Manager<WaitingManager>.Instance.CloseWindow();
        if (download.HasFinished && AreHere(mapId))
            goOn();
        else if (download.Failure is { } failure)
            TellOf(failure);
    }

    private static void TellOf(string failure)
    {
        Stage.Current.Log.Warn($"The download of a restaurant ended: {failure}.");
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = Text("&key.UI_download_resources_error") });
    }

    private static string Text(string key) => Manager<LocalizationManager>.Instance.GetLocalizedString(key);
}
