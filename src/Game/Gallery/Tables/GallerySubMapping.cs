/*
 * Sorts the rows of one part of the album into three collections: all rows, rows by restaurant,
 * and rows by restaurant and kind. Add keeps the three in step, so rows have to come in through it
 * and not through the public collections. It does not look for duplicates; GalleryMapping does
 * that before calling.
 */
namespace Quillo.Game.Gallery.Tables;

/// <summary>The rows of one part of the album by restaurant, and by what they show.</summary>
public sealed class GallerySubMapping<T>
    where T : class, IFullTypeCfg
{
    public List<T> AllCards { get; } = [];

    public Dictionary<int, List<T>> CardsByGalleryMapRoom { get; } = [];

    public Dictionary<int, Dictionary<GalleryCardType, List<T>>> CardsByGalleryMapRoomByGalleryCardType { get; } = [];

    public void Add(T row)
    {
        AllCards.Add(row);
        AddTo(CardsByGalleryMapRoom, row.GalleryMapRoom, row);
        // A restaurant's inner dictionary is made with its first row.
        if (!CardsByGalleryMapRoomByGalleryCardType.TryGetValue(row.GalleryMapRoom, out var room))
            CardsByGalleryMapRoomByGalleryCardType[row.GalleryMapRoom] = room = [];
        AddTo(room, row.GalleryCardType, row);
    }

    public IReadOnlyList<T> Get(int mapRoom) => CardsByGalleryMapRoom.GetValueOrDefault(mapRoom) ?? [];

    /// <summary>
    /// An unknown restaurant and an unknown kind both end in the empty list.
    /// </summary>
    public IReadOnlyList<T> Get(int mapRoom, GalleryCardType type) =>
        CardsByGalleryMapRoomByGalleryCardType.GetValueOrDefault(mapRoom)?.GetValueOrDefault(type) ?? [];

    internal static void AddTo<TKey>(Dictionary<TKey, List<T>> lists, TKey key, T row)
        where TKey : notnull
    {
        if (!lists.TryGetValue(key, out var list))
            lists[key] = list = [];
        list.Add(row);
    }
}
