using System.Globalization;
using SkiaSharp;

namespace Quillo.Engine.Text.Fonts;

/// <summary>
/// The fonts in "Fonts/FAMILY-WEIGHT.ttf". A character comes from the main family when that has it, else from
/// the family of the player's language, else from whichever has it.
/// </summary>
public sealed class FontLibrary : IDisposable
{
    /// <summary>How high the main font's capital letters are, in text sizes. A text's middle is half of it.</summary>
    internal const float CapitalHeight = 0.7f;

    private const string Folder = "Fonts";

    private readonly Stage _stage;
    private readonly Dictionary<int, FontChain> _chains = [];
    private List<FontFace>? _faces;
    private string _language = "en";

    internal FontLibrary(Stage stage) => _stage = stage;

    /// <summary>The game's code of the player's language. It decides which form of a shared ideograph shows.</summary>
    public string Language
    {
        get => _language;
        set
        {
            if (_language == value)
                return;
            _language = value;
            _chains.Clear();
            Version++;
            _stage.Labels.RefreshAll();
        }
    }

    /// <summary>There is no font at all, so that no text of the game's can tell it.</summary>
    public event Action? NoneFound;

    /// <summary>Grows when texts must be measured again.</summary>
    internal int Version { get; private set; }

    public void Dispose()
    {
        foreach (var face in _faces ?? [])
            face.Dispose();
        _faces = null;
        _chains.Clear();
    }

    internal FontChain Chain(int weight) =>
        _chains.TryGetValue(weight, out var known) ? known : _chains[weight] = MakeChain(weight);

    private FontChain MakeChain(int weight)
    {
        var script = Script.Of(_language);
        _faces ??= FindFaces();
        var faces = _faces
            .GroupBy(face => face.Family)
            .OrderBy(group => group.Key == Script.MainFamily ? 0 : group.Key == script.Family ? 1 : 2)
            .Select(group => group.MinBy(face => Math.Abs(face.Weight - weight))!);
        return new FontChain([.. faces], weight, script, _stage.Log);
    }

    private List<FontFace> FindFaces()
    {
        var faces = new List<FontFace>();
        foreach (var file in _stage.Assets.Source.List(Folder))
        {
            var name = Path.GetFileNameWithoutExtension(file);
            var dash = name.LastIndexOf('-');
            if (dash > 0 && int.TryParse(name.AsSpan(dash + 1), NumberStyles.None, CultureInfo.InvariantCulture, out var weight))
                faces.Add(new FontFace(name[..dash], weight, () => Load(file), _stage.Log));
        }

        if (faces.Count == 0)
        {
            _stage.Log.Missing("fonts", Folder);
            NoneFound?.Invoke();
        }

        return faces;
    }

    /// <summary>Plain files are mapped, not read: of the large fonts a text needs only a corner.</summary>
    private SKData Load(string path)
    {
        using var stream = _stage.Assets.Source.Open(path) ?? throw new FileNotFoundException("A font has gone.", path);
        return stream is FileStream file ? SKData.Create(file.Name) : SKData.Create(stream);
    }
}
