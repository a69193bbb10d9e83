using Quillo.Engine;
using Quillo.Game.Data.Languages;
using Quillo.Game.Net;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.Sdk.Assets.Downloads;
using Quillo.Game.Sdk.Assets.Settings;
using Quillo.Game.Sdk.Assets.Versions;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Services;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;

namespace Quillo.Game.Home.Downloads;

/// <summary>Knows which files of a room or a restaurant are still to be downloaded.</summary>
public sealed class LevelResVisiter : GlobalSystem<LevelResVisiter>
{
    public static bool IsRoomResReady(int roomId) => Instance.GetRoomNeedDownloadRes(roomId, checkMd5: false).Count == 0;

    public static bool IsCookingResReady(int mapId) => Instance.GetCookingNeedDownloadRes(mapId, checkMd5: false).Count == 0;

    /// <summary>Tells the player when a room's files are missing; false when all are here.</summary>
    public static bool TryShowHomeLackRes(int roomId)
    {
        if (IsRoomResReady(roomId))
            return false;
        var isOnline = Manager<APIManager>.Instance.HasNetwork;
        UIMsgBoxController.Popup(new PopupInfo
        {
            Title = isOnline ? "&key.UI_POPUP_MESSAGE_Title" : "&key.UI_NTWORKXNET_Title",
            Content = isOnline ? "&key.UI_POPUP_RESERROR_Content" : "&key.UI_NTWORKOVERTIME_Content",
            TxtOk = "&key.UI_BUTTON_Ok",
        });
        return true;
    }

    /// <summary>Tells the player that something could not be downloaded.</summary>
    public static void TipDownLoadError()
    {
        if (Manager<DownloadManager>.Instance.IsDiskFull)
        {
            Manager<EventManager>.Instance.Trigger(new DiskFullEvent());
            return;
        }

        var key = Manager<VersionManager>.Instance.OfflineMode ? "&key.UI_no_internet_tips" : "&key.UI_download_resources_error";
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = Texts.Get(key) });
    }

    /// <param name="roomId">The room.</param>
    /// <param name="checkMd5">Files that are here but older than the server's are wanted too.</param>
    public IReadOnlyList<FileInfo> GetRoomNeedDownloadRes(int roomId, bool checkMd5) => Missing(
        GroupEnum.HomeRoom,
        [$"RoomRes/Prefabs/Room/Room{roomId}", $"RoomRes/Configs/Room/Room{roomId}", $"Audios/RoomBGM/Room{roomId}"],
        checkMd5);

    public IReadOnlyList<FileInfo> GetCookingNeedDownloadRes(int mapId, bool checkMd5) => Missing(
        GroupEnum.Map,
        [
            $"SpriteAtlas/Cooking/Map{mapId}Atlas",
            $"SpriteAtlas/Cooking/Map{mapId}GameAtlas",
            $"UI/Cooking/Map{mapId}",
            $"Audios/BGM/bgm_map{mapId}",
        ],
        checkMd5);

    private static List<FileInfo> Missing(GroupEnum groupId, string[] folders, bool checkMd5)
    {
        var versions = Manager<VersionManager>.Instance;
        var server = versions.RemoteVersionFile ?? versions.LocalVersionFile;
        var group = AssetBundleEnum.GroupNames[groupId];
        var files = new List<FileInfo>();
        foreach (var key in folders.Select(folder => (folder + FilePathTools.BundleEnding).ToLowerInvariant()))
        {
            var hash = server.Find(group, key)?.HashString?.Trim();
            if (versions.IsHere(key, checkMd5 ? hash ?? "" : null))
                continue;
            if (server.Find(group, key) is { } bundle && !(checkMd5 && string.IsNullOrEmpty(hash)))
                files.Add(new FileInfo(group, key, bundle.Md5 ?? "", bundle.Size));
            else
                Stage.Current.Log.Error($"{nameof(LevelResVisiter)}, version file cannot find ab, name = {key}, remote name = , hash = {hash}");
        }

        return files;
    }

    /// <summary>A bundle that is to be downloaded.</summary>
    /// <param name="Group">The name of its group in the manifest.</param>
    /// <param name="Key">Its own name.</param>
    /// <param name="Md5">What it must have.</param>
    /// <param name="Size">In bytes.</param>
    public sealed record FileInfo(string Group, string Key, string Md5, long Size);
}
