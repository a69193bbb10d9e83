/*
 * Loads the seasonal albums from a file of their own and keeps albums and cards in dictionaries by
 * key. InitActivityConfigs has to run before the lookups find anything. Rows pass through the
 * shared Index method, so a repeated key keeps its first row.
 */
using Quillo.Game.Data.Files;
using Quillo.Game.Data.Languages;
using Quillo.Game.Gallery.Holidays;

namespace Quillo.Game.Gallery.Tables;

/// <summary>The albums of seasonal events.</summary>
public sealed partial class GalleryConfigManager
{
    public const string ActivityPath = "Configs/Cooking/GalleryActivityConfig/galleryactivity";

    private Dictionary<string, GalleryActivityConfig> _activities = [];
    private Dictionary<int, GalleryActivityCardConfig> _activityCards = [];

    public IReadOnlyCollection<GalleryActivityConfig> ActivityConfigs => _activities.Values;

    /// <summary>In the order in which they lie in their albums.</summary>
    public IReadOnlyCollection<GalleryActivityCardConfig> ActivityCardConfigs => _activityCards.Values;

    public void InitActivityConfigs()
    {
        // If nothing could be read, the dictionaries stay as they are, empty on a first call.
        if (Manager<TableReader>.Instance.Read(ActivityPath, GalleryActivityJson.Default.GalleryActivityTables) is not { } tables)
            return;
        _activities = Index(tables.ActivityConfig, static row => row.ActivityType);
        _activityCards = Index(tables.CardConfig, static row => row.CardId);
        if (tables.Texts is { } texts)
            Manager<ReplaceLocalConfigManager>.Instance.AddedI18nConfigs(texts);
    }

    /// <summary>
    /// Null for an unknown id.
    /// </summary>
    public GalleryActivityCardConfig? GetActivityCardConfig(int cardId) => _activityCards.GetValueOrDefault(cardId);
}
