using Quillo.Engine.Content;
using Quillo.Engine.Drawing;

namespace Quillo.Game.Utilities;

/// <summary>Sprites of picture files. Whoever asks for one that is still shown somewhere gets the same.</summary>
public sealed class SpriteManager
{
    private readonly Dictionary<string, WeakReference<Sprite>> _weakReferences = [];

    /// <exception cref="IOException">The file can't be read.</exception>
    /// <exception cref="InvalidDataException">The file holds no picture.</exception>
    public Sprite Get(string path)
    {
        if (_weakReferences.TryGetValue(path, out var known) && known.TryGetTarget(out var sprite))
            return sprite;
        using var file = File.OpenRead(path);
        sprite = PictureFile.Read(path, file);
        _weakReferences[path] = new WeakReference<Sprite>(sprite);
        return sprite;
    }

    /// <summary>Takes in a sprite that somebody else has made of a file; true when it takes the place of another one.</summary>
    public bool Put(string path, Sprite sprite)
    {
        var isKnown = _weakReferences.ContainsKey(path);
        _weakReferences[path] = new WeakReference<Sprite>(sprite);
        return isKnown;
    }

    /// <summary>Forgets a file, unless its sprite is still shown somewhere.</summary>
    public bool Remove(string path) =>
        _weakReferences.TryGetValue(path, out var known) && !known.TryGetTarget(out _) && _weakReferences.Remove(path);

    /// <summary>Forgets the files whose sprites nobody shows any more.</summary>
    public void Clean()
    {
        foreach (var path in _weakReferences.Keys)
            Remove(path);
    }
}
