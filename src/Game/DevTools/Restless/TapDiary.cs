namespace Quillo.Game.DevTools.Restless;

/// <summary>Keeps what a player has done, as a script that does it once more.</summary>
internal sealed class TapDiary
{
    private readonly List<string> _lines = [];
    private int _frames;

    /// <summary>How often the player has done something.</summary>
    public int Count { get; private set; }

    public void Add(string line)
    {
        Rest();
        _lines.Add(line);
        Count++;
    }

    public void Wait(int frames) => _frames += frames;

    public string Last(int lines)
    {
        Rest();
        return string.Join('\n', _lines.TakeLast(lines));
    }

    public void Save(string file)
    {
        Rest();
        if (Path.GetDirectoryName(file) is { } folder)
            Directory.CreateDirectory(folder);
        File.WriteAllLines(file, _lines);
    }

    private void Rest()
    {
        if (_frames > 0)
            _lines.Add($"wait {_frames}");
        _frames = 0;
    }
}
