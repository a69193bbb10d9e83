namespace Quillo.Game.Home;

/// <summary>Counts things that are in use for the moment; nothing of it is saved.</summary>
public sealed class TempUseItemData
{
    private readonly Dictionary<int, int> _counts = [];

    public static TempUseItemData Instance => Manager<TempUseItemData>.Instance;

    public int AddCount(int itemId, int count) => _counts[itemId] = GetCount(itemId) + count;

    public int RemoveCount(int itemId, int count) =>
        _counts.ContainsKey(itemId) ? _counts[itemId] = Math.Max(0, _counts[itemId] - count) : 0;

    public void ClearCount(int itemId) => _counts.Remove(itemId);

    public int GetCount(int itemId) => _counts.GetValueOrDefault(itemId);

    public void Reset() => _counts.Clear();
}
