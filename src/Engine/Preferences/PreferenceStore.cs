using System.Security.Cryptography;

namespace Quillo.Engine.Preferences;

/// <summary>
/// Numbers and texts by key that outlive the program. This one keeps them in memory, for runs that leave
/// nothing behind; <see cref="PreferenceFile"/> keeps them on disk.
/// </summary>
public class PreferenceStore
{
    /// <summary>How many random bytes <see cref="Secret"/> holds.</summary>
    public const int SecretSize = 48;

    /// <summary>Random bytes made with this store and kept beside it: keys for what is enciphered here.</summary>
    public virtual ReadOnlyMemory<byte> Secret { get; } = RandomNumberGenerator.GetBytes(SecretSize);

    /// <summary>Where all lies that is kept of the player; empty when nothing outlives the program.</summary>
    public virtual string Folder => "";

    /// <summary>Something would be lost if the program ended now.</summary>
    public virtual bool HasUnsaved => false;

    protected Dictionary<string, object> Values { get; init; } = [];

    protected bool HasChanged { get; set; }

    public bool HasKey(string key) => Values.ContainsKey(key);

    public int GetInt(string key, int fallback = 0) => Get(key, fallback);

    public float GetFloat(string key, float fallback = 0) => Get(key, fallback);

    public string GetString(string key, string fallback = "") => Get(key, fallback);

    public void SetInt(string key, int value) => Set(key, value);

    public void SetFloat(string key, float value) => Set(key, value);

    public void SetString(string key, string value) => Set(key, value);

    public void DeleteKey(string key) => HasChanged |= Values.Remove(key);

    public void DeleteAll()
    {
        HasChanged |= Values.Count > 0;
        Values.Clear();
    }

    /// <summary>
    /// Puts all values in safety from the end of the program, without waiting for the disk. What fails is tried
    /// again by the next call.
    /// </summary>
    public virtual void Save()
    {
    }

    /// <summary>Saves what is unsaved and returns when it is on the disk, or false when it can't be put there.</summary>
    public virtual bool Flush() => true;

    /// <summary>
    /// For who finds a value unreadable: before the next save the stored values as they are now go to another
    /// name, where nothing overwrites them.
    /// </summary>
    public virtual void KeepAside()
    {
    }

    /// <summary>The next thing the player should be told, each one once; null when there is none.</summary>
    public virtual PreferenceNotice? TakeNotice() => null;

    private T Get<T>(string key, T fallback) =>
        Values.TryGetValue(key, out var value) && value is T wanted ? wanted : fallback;

    private void Set(string key, object value)
    {
        if (Values.TryGetValue(key, out var present) && present.Equals(value))
            return;
        Values[key] = value;
        HasChanged = true;
    }
}
