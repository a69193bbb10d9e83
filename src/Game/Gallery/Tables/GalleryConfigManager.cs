/*
 * Loads the album's tables and answers lookups on them by id, restaurant, kind and puzzle.
 * InitConfigs must come first: it asks for the file, passing GalleryRules.Check along, indexes the
 * tables by their keys, and then feeds cards and prizes into two GalleryMapping objects. Lookups
 * by id go to the dictionaries, and lookups by place in the album go to the mappings. Settings
 * stay as text in the control rows; the two numbers are parsed at each access, while the newcomer
 * packs are parsed once during loading.
 */
using System.Globalization;
using Quillo.Engine;
using Quillo.Game.Data.Languages;
using Quillo.Game.Data.Remote;

namespace Quillo.Game.Gallery.Tables;

/// <summary>The tables of the album. Before <see cref="InitConfigs"/>, and without their file, there are no rows.</summary>
public sealed partial class GalleryConfigManager
{
    public const string Path = "Configs/Cooking/GalleryConfig/gallery";

    private readonly GalleryMapping<CardConfig> _cardConfigMapping = new();
    private readonly GalleryMapping<RewardConfig> _rewardConfigMapping = new();
    /// <summary>
    /// A Dictionary in practice gives rows back in the order of adding as long as none is removed,
    /// and the public lists and CardBagConfig count on that.
    /// </summary>
    private Dictionary<string, ControlConfig> _controls = [];
    private Dictionary<int, CardConfig> _cards = [];
    private Dictionary<int, CardBagConfig> _cardBags = [];
    private Dictionary<int, RewardConfig> _rewards = [];
    private Dictionary<int, ProbabilityControlConfig> _probabilities = [];
    private Dictionary<int, RotaryTableConfig> _rotaryTables = [];

    /// <summary>In the order of the table, as all lists here.</summary>
    public IReadOnlyCollection<CardConfig> CardConfigs => _cards.Values;

    public IReadOnlyCollection<RewardConfig> RewardConfigs => _rewards.Values;

    public IReadOnlyList<StarControlConfig> StarControlConfigs { get; private set; } = [];

    public IReadOnlyList<BagShopConfig> BagShopConfigs { get; private set; } = [];

    public IReadOnlyList<PictureTypeConfig> PictureTypeConfigs { get; private set; } = [];

    public IReadOnlyList<PuzzleConfig> PuzzleConfigs { get; private set; } = [];

    /// <summary>The packs for newcomers, in the order in which they are opened.</summary>
    public IReadOnlyList<int> CardBagConfigGuideIds { get; private set; } = [];

    /// <summary>A card of this many stars ends the wait for a great one.</summary>
    public int LotteryStarAtLeast => Number("cardBagLevel");

    /// <summary>After this many packs without a great card, one is certain.</summary>
    public int LotteryMaxTimes2Reset => Number("cardBagNum");

    /// <summary>The pack that is always on sale.</summary>
    public CardBagConfig CardBagConfig => _cardBags.Values.First();

    public void InitConfigs()
    {
        // Without tables the method leaves before the first assignment, so all fields keep what
        // they had.
        if (Manager<ChangeableConfig>.Instance.AddChangeableConfig("gallery", Path, GalleryJson.Default.GalleryTables, GalleryRules.Check) is not { } tables)
            return;
        _controls = Index(tables.ControlConfigs, static row => row.Id);
        _cards = Index(tables.CardConfigs, static row => row.CardId);
        _cardBags = Index(tables.CardBagConfigs, static row => row.CardBagId);
        _rewards = Index(tables.RewardConfigs, static row => row.RewardId);
        _probabilities = Index(tables.ProbabilityControlConfigs, static row => row.Id);
        _rotaryTables = Index(tables.RotaryTableConfigs, static row => row.RotaryTableId);
        // Index is used here just to drop rows with a repeated key; the dictionary itself is not
        // kept.
        StarControlConfigs = [.. Index(tables.StarControlConfigs, static row => row.Id).Values];
        BagShopConfigs = [.. Index(tables.BagShopConfigs, static row => row.Id).Values];
        PictureTypeConfigs = [.. Index(tables.PictureTypeConfigs, static row => row.PicType).Values];
        PuzzleConfigs = [.. Index(tables.PuzzleConfigs, static row => row.PicActType).Values];
        // Needs _controls, which is filled above.
        CardBagConfigGuideIds = ReadGuideIds();
        _cardConfigMapping.Init(_cards.Values);
        _rewardConfigMapping.Init(_rewards.Values);
    }

    /// <summary>
    /// This and the other lookups by id give null for an unknown id.
    /// </summary>
    public CardConfig? GetCardConfig(int cardId) => _cards.GetValueOrDefault(cardId);

    /// <summary>The first card that an achievement shows.</summary>
    public CardConfig? GetCardConfigByAchievement(int achievementId) =>
        _cards.Values.FirstOrDefault(card => card.AchievementId == achievementId);

    public CardBagConfig? GetCardBagConfig(int bagId) => _cardBags.GetValueOrDefault(bagId);

    public RewardConfig? GetRewardConfig(int rewardId) => _rewards.GetValueOrDefault(rewardId);

    public RotaryTableConfig? GetRotaryTableConfig(int tableId) => _rotaryTables.GetValueOrDefault(tableId);

    /// <param name="mapRoom">The last restaurant that is open.</param>
    public ProbabilityControlConfig? GetProbabilityControlConfig(int mapRoom) => _probabilities.GetValueOrDefault(mapRoom);

    /// <summary>
    /// For puzzles and people mapRoom is ignored. A restaurant without rows gives an empty list,
    /// while null means that this part of the album is not sorted by restaurant.
    /// </summary>
    public IReadOnlyList<CardConfig>? GetCardConfigs(GalleryType galleryType, int mapRoom) =>
        _cardConfigMapping.GetConfigList(galleryType, mapRoom);

    /// <summary>
    /// Here puzzles and people give null too, because just restaurant cards and achievements are
    /// sorted by kind.
    /// </summary>
    public IReadOnlyList<CardConfig>? GetCardConfigs(GalleryType galleryType, int mapRoom, GalleryCardType cardType) =>
        _cardConfigMapping.GetConfigList(galleryType, mapRoom, cardType);

    /// <summary>The cards that count for a prize.</summary>
    public IEnumerable<CardConfig> GetCardConfigs(RewardConfig reward) => reward switch
    {
        { GalleryType: GalleryType.PUZZLE } => GetPuzzleConfigList(reward.GalleryPuzzleType),
        { IsForAllMenus: true } => _cards.Values.Where(static card => card.GalleryType == GalleryType.RESTAURANT),
        _ => GetCardConfigs(reward.GalleryType, reward.GalleryMapRoom, reward.GalleryCardType) ?? [],
    };

    /// <summary>
    /// Empty for an unknown puzzle, never null.
    /// </summary>
    public IReadOnlyList<CardConfig> GetPuzzleConfigList(int puzzleType) => _cardConfigMapping.GetPuzzleConfigList(puzzleType);

    /// <summary>
    /// Null and empty mean the same as for cards.
    /// </summary>
    public IReadOnlyList<RewardConfig>? GetRewardConfigs(GalleryType galleryType, int mapRoom) =>
        _rewardConfigMapping.GetConfigList(galleryType, mapRoom);

    public IReadOnlyList<RewardConfig>? GetRewardConfigs(GalleryType galleryType, int mapRoom, GalleryCardType cardType) =>
        _rewardConfigMapping.GetConfigList(galleryType, mapRoom, cardType);

    public IReadOnlyList<RewardConfig> GetPuzzleRewardConfigList(int puzzleType) => _rewardConfigMapping.GetPuzzleConfigList(puzzleType);

    /// <summary>What the player calls a kind of cards.</summary>
    public static string GetCardTypeLocalizedName(GalleryCardType cardType) =>
        Texts.Get($"&key.CardType{(int)cardType}");

    /// <summary>Of two rows with one key the first one counts.</summary>
    private static Dictionary<TKey, T> Index<TKey, T>(IEnumerable<T>? rows, Func<T, TKey> key)
        where TKey : notnull
    {
        // TryAdd leaves an existing row alone and returns false. With keys 5, 7, 5 the last row is
        // logged and dropped, and loading goes on; a null table gives an empty dictionary.
        var index = new Dictionary<TKey, T>();
        foreach (var row in rows ?? [])
        {
            if (!index.TryAdd(key(row), row))
                Stage.Current.Log.Error($"{typeof(T).Name}: there are two rows {key(row)}.");
        }

        return index;
    }

    /// <summary>
    /// Throws if the setting is missing or no whole number, so InitConfigs must have loaded a table
    /// that keeps GalleryRules.
    /// </summary>
    private int Number(string control) => int.Parse(_controls[control].Arguments, CultureInfo.InvariantCulture);

    /// <summary>
    /// The text "3,1," gives 3 and 1, since empty entries are dropped. Without the setting there
    /// are no newcomer packs, and GalleryRules does not count that as a fault.
    /// </summary>
    private int[] ReadGuideIds() => _controls.TryGetValue("cardBagNewPlayer", out var control)
        ? [.. control.Arguments.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(static id => int.Parse(id, CultureInfo.InvariantCulture))]
        : [];
}
