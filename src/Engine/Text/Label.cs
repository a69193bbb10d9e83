using System.Globalization;
using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Drawing.Meshes;
using Quillo.Engine.Layout;
using Quillo.Engine.Objects;
using Quillo.Engine.Text.Glyphs;
using Quillo.Engine.Text.Layout;
using Quillo.Engine.Text.Styles;
using Color = Microsoft.Xna.Framework.Color;

namespace Quillo.Engine.Text;

/// <summary>
/// A text in its object's rectangle. One that begins with "&amp;key." names a text of the game's languages, which
/// takes its place when the label shows for the first time; until then nothing shows. A part between
/// "&lt;color=#RRGGBB&gt;" and "&lt;/color&gt;" has a color of its own, and one between
/// "&lt;a href=ADDRESS&gt;" and "&lt;/a&gt;" is a link.
/// </summary>
public sealed class Label : Graphic, ILayoutItem, IHasText
{
    private const string KeyPrefix = "&key.";

    private readonly TextLayout _layout = new();
    private readonly LabelMotion _motion;
    private string? _text = "";
    private char[] _digits = [];
    private int _digitCount;
    private (long, NumberFormatInfo)? _number;
    private bool _hasBegun;
    private int _fontVersion = -1;
    private bool _isStale = true;
    private float _shownSize;
    private Vector2 _preferredSize;

    private TextStyle _style = TextStyles.Default;
    private Color? _color;
    private byte _alpha = 255;
    private Color? _outline;
    private float? _outlineWidth;
    private float _fontSize;
    private int _weight;
    private float _lineStep;
    private Alignment _align;
    private bool _wrap;
    private bool _even;
    private float _fit;
    private int _maxLines;
    private bool _plain;

    public Label() => _motion = new LabelMotion(this);

    [Authored]
    public string Text
    {
        get => _text ??= new string(_digits, 0, _digitCount);
        set
        {
            if (_plain || !value.StartsWith(KeyPrefix, StringComparison.Ordinal))
            {
                SetText(value);
                return;
            }

            Term = value;
            if (_hasBegun)
                SetText(Translate(value));
        }
    }

    /// <summary>
    /// The key of the text that the label takes at its first frame, whatever it was given before, and when it shows
    /// again in another language. Empty when only code fills the label.
    /// </summary>
    public string Term { get; set; } = "";

    [Authored]
    public TextStyle Style
    {
        get => _style;
        set => Set(ref _style, value);
    }

    /// <summary>The color of the letters in place of the style's. Its alpha fades the outline too.</summary>
    public override Color Color
    {
        get => new(_color ?? _style.Color, _alpha);
        set
        {
            if (value.A != _alpha)
            {
                _alpha = value.A;
                MarkRecolored();
            }

            var plain = new Color(value, 255);
            if (plain == (_color ?? _style.Color))
                return;
            _color = plain;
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
    public Alignment Align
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

    /// <summary>Makes lines about as long as each other, as centred ones always are, so that no word is left alone in the last.</summary>
    [Authored]
    public bool Even
    {
        get => _even;
        set => Set(ref _even, value);
    }

    /// <summary>The least size to which a text shrinks that does not fit its rectangle; 0 for never.</summary>
    [Authored]
    public float Fit
    {
        get => _fit;
        set => Set(ref _fit, value);
    }

    /// <summary>What goes beyond ends in three points; 0 for no end.</summary>
    [Authored]
    public int MaxLines
    {
        get => _maxLines;
        set => Set(ref _maxLines, value);
    }

    /// <summary>Shows every text letter by letter, without keys, colors and links: for what players have written.</summary>
    [Authored]
    public bool Plain
    {
        get => _plain;
        set => Set(ref _plain, value);
    }

    /// <summary>The text's width on lines of its own, and its height at the width that the object has.</summary>
    public Vector2 PreferredSize
    {
        get
        {
            Measure();
            return _preferredSize;
        }
    }

    /// <summary>How many texts it has shown: another number means another text.</summary>
    internal int TextsShown { get; private set; }

    public override bool IsBlank => Characters.IsWhiteSpace();

    internal override Color Tint => new((byte)255, (byte)255, (byte)255, _alpha);

    private TextPlace Place => new(Rect.FromSize(Transform.Corner, Transform.Size), _align.ToPart(), _shownSize, LineStep);

    private TextFinder Finder
    {
        get
        {
            Measure();
            return new TextFinder(_layout, Place);
        }
    }

    private ReadOnlySpan<char> Characters => _text is null ? _digits.AsSpan(0, _digitCount) : _text;

    /// <summary>Shows a number like 12,345, as the language groups it. A number that rolls costs no memory.</summary>
    public void SetNumber(long number)
    {
        const int LongestNumber = 26;
        var format = Stage.Texts?.Numbers ?? NumberFormatInfo.InvariantInfo;
        if (_number == (number, format))
            return;
        if (_digits.Length == 0)
            _digits = new char[LongestNumber];
        number.TryFormat(_digits, out _digitCount, "N0", format);
        _text = null;
        _number = (number, format);
        TextsShown++;
        TextChanged();
    }

    /// <summary>The address of the link at a point in the object's own units, or null.</summary>
    public string? LinkAt(Vector2 point) => Finder.LetterAt(point) is >= 0 and var letter ? _layout.Letters[letter].Link : null;

    /// <summary>Where a letter begins; the end of the text for the number of its letters.</summary>
    public Vector2 PlaceOf(int letter) => Finder.PlaceOf(letter);

    /// <summary>The letter before which a click at a point means to write.</summary>
    public int LetterNear(Vector2 point) => Finder.NearestTo(point);

    internal override void MarkMoved()
    {
        _motion.Moved();
        base.MarkMoved();
    }

    internal override void MarkResized()
    {
        _isStale |= _wrap || _fit > 0 || _maxLines > 0;
        MarkChanged();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _motion.Begin();
        if (_hasBegun && _fontVersion != Stage.Fonts.Version && Term.Length > 0)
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
        var painter = new TextPainter(mesh, Stage.Glyphs, _layout, Place, _motion.Grid());
        if (Outline is { } outline && OutlineWidth > 0)
        {
            if (_style.Drop > 0)
                painter.AddOutline(outline, OutlineWidth, _style.Drop);
            painter.AddOutline(outline, OutlineWidth, 0);
        }

        painter.AddLetters(_color ?? _style.Color, _color ?? _style.LowerColor ?? _style.Color);
    }

    private void SetText(string text)
    {
        if (_text == text)
            return;
        _text = text;
        _number = null;
        TextsShown++;
        TextChanged();
    }

    private string Translate(string term)
    {
        var key = term.StartsWith(KeyPrefix, StringComparison.Ordinal) ? term[KeyPrefix.Length..] : term;
        var text = Stage.Texts?.Find(key) ?? key;
        if (text.Length == 0)
            Stage.Log.Missing("text", key, Object.PathInTree());
        return text;
    }

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        TextChanged();
    }

    private void TextChanged()
    {
        _isStale = true;
        Transform.RequestLayout();
        MarkChanged();
    }

    private void Measure()
    {
        var fonts = Stage.Fonts;
        if (!_isStale && _fontVersion == fonts.Version)
            return;
        _isStale = false;
        _fontVersion = fonts.Version;
        _layout.Read(Characters, !_plain, fonts.Chain(Weight));
        var isEven = _even || _align is Alignment.Center or Alignment.Top or Alignment.Bottom;
        var fitting = new TextFitting(Transform.Size, FontSize, _fit, LineStep, _wrap, _maxLines, isEven);
        _shownSize = fitting.Apply(_layout, out _preferredSize);
    }
}
