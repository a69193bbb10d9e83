/*
 * Names the keys under which DataVisiter.GetGlobalStringConfig finds texts. The key column of
 * TableGlobal_Config_String refers to this class through OneOf, so a key used in the table belongs
 * here too. The lookup is case-sensitive, and a key without a row gives the empty text.
 */
namespace Quillo.Game.Data.Rows.Settings;

/// <summary>The texts that features ask <see cref="DataVisiter.GetGlobalStringConfig"/> for.</summary>
public static class ColorGlobalStringConfigKey
{
    public const string Chapter2dImgPath = "chapter_2d_img_path";
    public const string ChapterPrefabPath = "chapter_prefab_path";
    public const string RoomPath = "room_path";
    public const string ItemPath = "item_path";
    public const string ItemIconPath = "item_icon_path";
    public const string SceneAnimatiorPath = "scene_animatior_path";
    public const string SceneGfxPath = "scene_gfx_path";
    public const string RoomAnimatorPath = "room_animator_path";
    public const string RoomBgmPath = "room_bgm_path";
    public const string PortraitPath = "portrait_path";
    public const string FacebookUrl = "facebook_url";
    public const string FacebookUrlIos = "facebook_url_ios";
    public const string FacebookPageId = "facebook_page_id";
    public const string GpstoreUrl = "gpstore_url";
    public const string AppstoreUrl = "appstore_url";
    public const string NotificationTime = "notification_time";
    public const string NotificationDays = "notification_days";
    /// <summary>
    /// Also written out in the When condition on TableGlobal_Config_String.value, which marks that
    /// cell as rewards; change both together.
    /// </summary>
    public const string LinkFbReward = "link_fb_reward";
    public const string CleanIconPath = "clean_icon_path";
    /// <summary>
    /// Stands in the same When condition as link_fb_reward.
    /// </summary>
    public const string RoomRvReward = "room_rv_reward";
}
