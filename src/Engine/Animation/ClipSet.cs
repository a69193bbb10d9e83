namespace Quillo.Engine.Animation;

/// <summary>The clips of an object by name, and the looks that it can wear.</summary>
public sealed class ClipSet
{
    private readonly Dictionary<string, Clip> _clips = new(StringComparer.Ordinal);
    private readonly Dictionary<string, Clip> _skins = new(StringComparer.Ordinal);

    /// <param name="inherited">What it has from the start; clips of the same name replace them.</param>
    internal ClipSet(ClipSet? inherited = null)
    {
        if (inherited is null)
            return;
        foreach (var clip in inherited._clips)
            _clips.Add(clip.Key, clip.Value);
        foreach (var skin in inherited._skins)
            _skins.Add(skin.Key, skin.Value);
        First = inherited.First;
    }

    public IReadOnlyCollection<Clip> All => _clips.Values;

    /// <summary>What plays by itself whenever the object is shown, each on a layer of its own.</summary>
    public IReadOnlyList<Clip> First { get; internal set; } = [];

    internal IReadOnlyCollection<Clip> Skins => _skins.Values;

    public Clip? Find(string name) => _clips.GetValueOrDefault(name);

    internal Clip? FindSkin(string name) => _skins.GetValueOrDefault(name);

    internal void Add(Clip clip) => _clips[clip.Name] = clip;

    internal void AddSkin(Clip skin) => _skins[skin.Name] = skin;
}
