using System.Globalization;
using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Layout;
using Quillo.Engine.Objects;
using Quillo.Engine.Text.Glyphs;
using Quillo.Engine.Text.Layout;
using Quillo.Engine.Text.Styles;
using Color = Microsoft.Xna.Framework.Color;

namespace Quillo.Engine.Text;

/// <summary>
/// A text in its object's rectangle. One that begins with "&amp;key." names a text of the game's languages, which
/// takes its place when the label shows for the first time; until then nothing shows.
/// </summary>
public sealed class Label : Graphic, ILayoutItem
{
    private const string KeyPrefix = "&key.";

    /// <summary>Capital letters reach this far above the line; a text's middle is half of it.</summary>
    private const float CapitalHeight = 0.7f;

    private readonly TextLayout _layout = new();
    private char[] _characters = [];
    private int _length;
    private string? _text = "";
    private long? _number;
    private bool _isStale = true;
    private bool _hasBegun;
    private int _fontVersion = -1;
    private float _shownSize;

    private TextStyle _style = TextStyles.Body;
    private Color? _color;
    private Color? _outline;
    private float? _outlineWidth;
    private float _fontSize;
    private int _weight;
    private float _lineStep;
    private TextAlign _align;
    private bool _wrap;
    private float _fit;

    [Authored]
    public string Text
    {
        get => _text ??= new string(_characters, 0, _length);
        set
        {
            if (value.StartsWith(KeyPrefix, StringComparison.Ordinal))
            {
                Term = value;
                if (!_hasBegun)
                    return;
                value = Translate(value);
            }

            SetText(value);
        }
    }

    /// <summary>The key of the text that the label takes at its first frame; empty when its text is only set by code.</summary>
    public string Term { get; set; } = "";

    [Authored]
    public TextStyle Style
    {
        get => _style;
        set => Set(ref _style, value);
    }

    /// <summary>The color of the letters. Its alpha also fades the outline.</summary>
    public override Color Color
    {
        get => _color ?? _style.Color;
        set
        {
            if (_color == value)
                return;
            var onlyFades = _color is { } old && new Color(old, 255) == new Color(value, 255);
            _color = value;
            if (onlyFades)
                MarkRecolored();
            else
                MarkChanged();
        }
    }

    /// <summary>The text size in place of the style's.</summary>
    [Authored]
    public float FontSize
    {
        get => _fontSize > 0 ? _fontSize : _style.Size;
        set => Set(ref _fontSize, value);
    }

    /// <summary>The size that shows, which <see cref="Fit"/> may have made smaller.</summary>
    public float ShownSize
    {
        get
        {
            Measure();
            return _shownSize;
        }
    }

    [Authored]
    public int Weight
    {
        get => _weight > 0 ? _weight : _style.Weight;
        set => Set(ref _weight, value);
    }

    [Authored]
    public Color? Outline
    {
        get => _outline ?? _style.Outline;
        set => Set(ref _outline, value);
    }

    /// <summary>How far the outline reaches, in text sizes.</summary>
    [Authored]
    public float OutlineWidth
    {
        get => _outlineWidth ?? _style.OutlineWidth;
        set => Set(ref _outlineWidth, value);
    }

    /// <summary>From one line to the next, in text sizes.</summary>
    [Authored]
    public float LineStep
    {
        get => _lineStep > 0 ? _lineStep : _style.LineStep;
        set => Set(ref _lineStep, value);
    }

    [Authored]
    public TextAlign Align
    {
        get => _align;
        set => Set(ref _align, value);
    }

    /// <summary>Breaks lines at the width of the object.</summary>
    [Authored]
    public bool Wrap
    {
        get => _wrap;
        set => Set(ref _wrap, value);
    }

    /// <summary>The least size to which a text shrinks that does not fit its rectangle; 0 for never.</summary>
    [Authored]
    public float Fit
    {
        get => _fit;
        set => Set(ref _fit, value);
    }

    public Vector2 PreferredSize
    {
        get
        {
            Measure();
            return new Vector2(_layout.Width, _layout.Lines.Length * LineStep) * _shownSize;
        }
    }

    /// <summary>Shows a number like 12,345, the same in every language. A number that rolls costs no memory.</summary>
    public void SetNumber(long number)
    {
        if (_number == number)
            return;
        if (_characters.Length < 32)
            _characters = new char[32];
        number.TryFormat(_characters, out _length, "N0", CultureInfo.InvariantCulture);
        _text = null;
        _number = number;
        TextChanged();
    }

    internal override Color Tint => _color is { } color ? new Color((byte)255, (byte)255, (byte)255, color.A) : Color.White;

    internal override void MarkResized()
    {
        _isStale |= _wrap || _fit > 0;
        MarkChanged();
    }

    protected override void OnEnabled()
    {
        if (_fontVersion == Stage.Fonts.Version)
            return;
        _isStale = true;
        if (_hasBegun && Term.Length > 0)
            SetText(Translate(Term));
        MarkChanged();
    }

    protected override void OnFirstFrame()
    {
        _hasBegun = true;
        if (Term.Length > 0)
            SetText(Translate(Term));
        MarkChanged();
    }

    protected override void BuildMesh(QuadMesh mesh)
    {
        if (!_hasBegun)
            return;
        Measure();
        if (Outline is { } outline && OutlineWidth > 0)
        {
            if (_style.Drop > 0)
                AddLetters(mesh, outline, OutlineWidth, _style.Drop);
            AddLetters(mesh, outline, OutlineWidth, 0);
        }

        AddLetters(mesh, null, 0, 0);
    }

    private void SetText(string text)
    {
        if (_text == text)
            return;
        _text = text;
        _number = null;
        TextChanged();
    }

    private void TextChanged()
    {
        _isStale = true;
        Transform.RequestLayout();
        MarkChanged();
    }

    private string Translate(string term)
    {
        var key = term.StartsWith(KeyPrefix, StringComparison.Ordinal) ? term[KeyPrefix.Length..] : term;
        return Stage.Texts?.Find(key) ?? key;
    }

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        TextChanged();
    }

    private void Measure()
    {
        var fonts = Stage.Fonts;
        if (!_isStale && _fontVersion == fonts.Version)
            return;
        _isStale = false;
        _fontVersion = fonts.Version;
        _layout.Read(_text is null ? _characters.AsSpan(0, _length) : _text, fonts.Chain(Weight));
        _shownSize = FontSize;
        while (!TryBreak() && _shownSize > _fit)
            _shownSize = MathF.Max(_fit, _shownSize - 1);
    }

    /// <summary>Breaks the text at the shown size and tells whether it fits.</summary>
    private bool TryBreak()
    {
        var room = Transform.Size;
        _layout.Break(_wrap && room.X > 0 ? room.X / _shownSize : float.PositiveInfinity);
        if (_fit <= 0)
            return true;
        var height = ((_layout.Lines.Length - 1) * LineStep) + 1;
        return !_layout.CutsWords && _layout.Width * _shownSize <= room.X && height * _shownSize <= room.Y;
    }

    private void AddLetters(QuadMesh mesh, Color? flat, float outline, float drop)
    {
        var glyphs = Stage.Glyphs;
        var pixels = Slot.Camera.PixelsPerUnit * Transform.World.ScaleY();
        var letters = _layout.Letters;
        var lines = _layout.Lines;
        var baseline = FirstBaseline() - (drop * _shownSize);
        foreach (var line in lines)
        {
            var pen = LineStart(line);
            foreach (ref readonly var letter in letters.Slice(line.First, line.Count))
            {
                if (letter.Glyph.Face is { } face && !letter.IsSpace)
                {
                    var size = _shownSize * pixels * face.Scale;
                    var picture = glyphs.Find(new GlyphKey(face, letter.Glyph.Index, size, outline * _shownSize * pixels, 0));
                    if (picture.Page is not null)
                    {
                        var corner = new Vector2(pen, baseline + (face.Lift * _shownSize)) + (picture.Corner / pixels);
                        AddGlyph(mesh, picture, Rect.FromSize(corner, picture.Size / pixels), flat, letter.Color, baseline);
                    }
                }

                pen += letter.Glyph.Advance * _shownSize;
            }

            baseline -= LineStep * _shownSize;
        }
    }

    private void AddGlyph(QuadMesh mesh, in GlyphPicture picture, in Rect place, Color? flat, Color? own, float baseline)
    {
        var upper = flat ?? own ?? (_color is { } color ? new Color(color, 255) : _style.Color);
        var lower = flat ?? own ?? _color ?? _style.LowerColor ?? _style.Color;
        lower = new Color(lower, 255);
        var height = CapitalHeight * _shownSize;
        mesh.Add(
            picture.Page!,
            place,
            picture.Texels,
            Color.Lerp(lower, upper, Math.Clamp((place.Max.Y - baseline) / height, 0, 1)),
            Color.Lerp(lower, upper, Math.Clamp((place.Min.Y - baseline) / height, 0, 1)));
    }

    private float LineStart(in TextLine line)
    {
        var free = Transform.Size.X - (line.Width * _shownSize);
        var part = _align switch
        {
            TextAlign.Left or TextAlign.TopLeft or TextAlign.BottomLeft => 0,
            TextAlign.Right or TextAlign.TopRight or TextAlign.BottomRight => 1,
            _ => 0.5f,
        };
        return Transform.Corner.X + (free * part);
    }

    private float FirstBaseline()
    {
        var step = LineStep * _shownSize;
        var free = Transform.Size.Y - (step * _layout.Lines.Length);
        var part = _align switch
        {
            TextAlign.Top or TextAlign.TopLeft or TextAlign.TopRight => 0,
            TextAlign.Bottom or TextAlign.BottomLeft or TextAlign.BottomRight => 1,
            _ => 0.5f,
        };
        var top = Transform.Corner.Y + Transform.Size.Y - (free * part);
        return top - ((step + (CapitalHeight * _shownSize)) / 2);
    }
}
