namespace Quillo.Game.Gallery.Tables;

/// <summary>Finds rows by their place in the album. All lists keep the order in which rows were added.</summary>
public sealed class GalleryMapping<T>
    where T : class, IFullTypeCfg
{
    private readonly GallerySubMapping<T> _restaurantCards = new();
    private readonly List<T> _puzzles = [];
    private readonly Dictionary<int, List<T>> _puzzlesByGalleryPuzzleType = [];
    private readonly GallerySubMapping<T> _achievementCards = new();
    private readonly HashSet<int> _records = [];

    public List<T> NPCs { get; } = [];

    public void Init(IEnumerable<T> allTs)
    {
        foreach (var row in allTs)
            Add(row);
    }

    /// <summary>Adds a row, unless one with its id is there.</summary>
    public void Add(T? cfg)
    {
        if (cfg is null || !_records.Add(cfg.ID))
            return;
        switch (cfg.GalleryType)
        {
            case GalleryType.RESTAURANT:
                _restaurantCards.Add(cfg);
                break;
            case GalleryType.ACHIEVEMENT:
                _achievementCards.Add(cfg);
                break;
            case GalleryType.NPC:
                NPCs.Add(cfg);
                break;
            case GalleryType.PUZZLE:
                _puzzles.Add(cfg);
                GallerySubMapping<T>.AddTo(_puzzlesByGalleryPuzzleType, cfg.GalleryPuzzleType, cfg);
                break;
        }
    }

    /// <summary>All puzzle pieces or people, or what belongs to a restaurant; null for other parts of the album.</summary>
    public IReadOnlyList<T>? GetConfigList(GalleryType t, int mapRoom) => t switch
    {
        GalleryType.PUZZLE => _puzzles,
        GalleryType.NPC => NPCs,
        _ => Find(t)?.Get(mapRoom),
    };

    /// <summary>What belongs to a restaurant and is of a kind; null for parts of the album that know no restaurants.</summary>
    public IReadOnlyList<T>? GetConfigList(GalleryType galleryType, int mapRoom, GalleryCardType t) => Find(galleryType)?.Get(mapRoom, t);

    public IReadOnlyList<T> GetPuzzleConfigList(int puzzleType) => _puzzlesByGalleryPuzzleType.GetValueOrDefault(puzzleType) ?? [];

    private GallerySubMapping<T>? Find(GalleryType type) => type switch
    {
        GalleryType.RESTAURANT => _restaurantCards,
        GalleryType.ACHIEVEMENT => _achievementCards,
        _ => null,
    };
}
