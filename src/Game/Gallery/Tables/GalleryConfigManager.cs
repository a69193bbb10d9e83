using Quillo.Engine;
using Quillo.Game.Data;

namespace Quillo.Game.Gallery;

/// <summary>The tables of the album. Before <see cref="InitConfigs"/>, and without their file, there are no rows.</summary>
public sealed class GalleryConfigManager
{
    public const string Path = "Configs/Cooking/GalleryConfig/gallery";

    private readonly GalleryMapping<CardConfig> _cards = new();
    private Dictionary<int, CardConfig> _cardsById = [];

    /// <summary>In the order of the table.</summary>
    public IReadOnlyCollection<CardConfig> CardConfigs => _cardsById.Values;

    public void InitConfigs()
    {
        var tables = Manager<ChangeableConfig>.Instance.AddChangeableConfig("gallery", Path, TableSetJson.Default.GalleryTables);
        _cardsById = Index(tables?.CardConfigs, static card => card.CardId);
        _cards.Init(_cardsById.Values);
    }

    public CardConfig? GetCardConfig(int cardId) => _cardsById.GetValueOrDefault(cardId);

    /// <summary>The first card that an achievement shows.</summary>
    public CardConfig? GetCardConfigByAchievement(int achievementId) =>
        _cardsById.Values.FirstOrDefault(card => card.AchievementId == achievementId);

    public IReadOnlyList<CardConfig>? GetCardConfigs(GalleryType galleryType, int mapRoom, GalleryCardType cardType) =>
        _cards.GetConfigList(galleryType, mapRoom, cardType);

    public IReadOnlyList<CardConfig> GetPuzzleConfigList(int puzzleType) => _cards.GetPuzzleConfigList(puzzleType);

    /// <summary>Of two rows with one key the first one counts.</summary>
    private static Dictionary<int, T> Index<T>(IEnumerable<T>? rows, Func<T, int> key)
    {
        var index = new Dictionary<int, T>();
        foreach (var row in rows ?? [])
        {
            if (!index.TryAdd(key(row), row))
                Stage.Current.Log.Error($"{typeof(T).Name}: there are two rows {key(row)}.");
        }

        return index;
    }
}
