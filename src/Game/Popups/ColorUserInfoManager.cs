using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Color;

namespace Quillo.Game.Popups;

/// <summary>Counts finished levels for the prompts at home.</summary>
public sealed class ColorUserInfoManager
{
    private int _thisRunLevel;

    /// <summary>Tells the new total, and how many were added since the program started.</summary>
    public event Action<int, int>? OnLevelAdded;

    private static StorageColor Save => Manager<StorageManager>.Instance.GetStorage<StorageColor>();

    public int GetLevel() => Math.Max(1, Save.ColorLevel);

    public void SetLevel(int level) => Save.ColorLevel = level;

    public void AddLevel(int count)
    {
        SetLevel(GetLevel() + count);
        _thisRunLevel += count;
        OnLevelAdded?.Invoke(GetLevel(), _thisRunLevel);
    }
}
