/*
 * Says whether a restaurant's files are here; None also passes as available.
 */
namespace Quillo.Game.World.Restaurants;

public enum DownloadContentState
{
    None = -1,
    NeedDownload = 0,
    Downloading = 1,
    Downloaded = 2,
}
