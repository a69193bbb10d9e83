/*
 * Keys of AssetBundleEnum.GroupNames, which holds a manifest name for each member.
 */
namespace Quillo.Game.Sdk.Assets.Settings;

public enum GroupEnum
{
    HomeUI = 0,
    HomeData = 1,
    HomeRoom = 2,
    Common = 3,
    Config = 4,
    Map = 5,
    GalleryPuzzle = 6,
    GalleryActivity = 7,
}
