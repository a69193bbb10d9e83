using System.Numerics;
using Quillo.Engine.Input;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;

namespace Quillo.Engine.UI;

/// <summary>
/// A text that the player writes. A click gives it the keyboard, and a press beside it takes that away. Only letters of one
/// sign fit in, so no emoji. On the object of a <see cref="ScrollView"/> whose content is the label, a text may be higher than
/// its field.
/// </summary>
public sealed class TextField : Behaviour, IPointerClickHandler, IUpdate, IHasText
{
    private const float BlinkSeconds = 1;

    private string _text = "";
    private int _place;
    private double _lastMove;

    public event Action<string>? Changed;

    /// <summary>Enter was pressed in a field of one line.</summary>
    public event Action? Submitted;

    /// <summary>Shows the text; it should be a plain one.</summary>
    [Authored]
    public Label Label { get; set; } = null!;

    /// <summary>Blinks where the next letter comes; a child of the label.</summary>
    [Authored]
    public SceneObject? Caret { get; set; }

    /// <summary>Shows while nothing is written.</summary>
    [Authored]
    public SceneObject? Hint { get; set; }

    /// <summary>How many letters fit in; 0 for any number.</summary>
    [Authored]
    public int Limit { get; set; }

    /// <summary>Whether Enter begins a new line.</summary>
    [Authored]
    public bool HasLines { get; set; }

    /// <summary>Leaves out letters that the field does not want.</summary>
    public Func<char, bool>? Filter { get; set; }

    public bool HasFocus { get; private set; }

    public string Text
    {
        get => _text;
        set
        {
            var before = _text;
            _text = "";
            _place = 0;
            Insert(value);
            if (_text != before)
                Changed?.Invoke(_text);
            Show();
        }
    }

    private ScrollView? View => Object.Get<ScrollView>();

    private float LineHeight => Label.ShownSize * Label.LineStep;

    public void Focus() => SetFocus(true);

    public void OnPointerClick()
    {
        Focus();
        MoveTo(Label.LetterNear(Label.Transform.ToLocal(Stage.UiCamera.ToWorld(Stage.Pointer.Place))));
    }

    public void Update()
    {
        if (!HasFocus)
            return;
        if (Stage.Pointer.WasPressed && !Transform.Contains(Stage.UiCamera.ToWorld(Stage.Pointer.Place)))
        {
            SetFocus(false);
            return;
        }

        if (Stage.Keys.Typed.Length > 0)
            Write(Stage.Keys.Typed);
        MoveByKeys(Stage.Keys);
        Caret?.SetActive((Stage.Time.RealNow - _lastMove) % BlinkSeconds < BlinkSeconds / 2);
    }

    protected override void OnCreated() => (Object.Graphic ?? Object.Add<TouchArea>()).Touch = true;

    protected override void OnFirstFrame() => Show();

    protected override void OnDisabled() => SetFocus(false);

    private void SetFocus(bool focus)
    {
        HasFocus = focus;
        _lastMove = Stage.Time.RealNow;
        Caret?.SetActive(focus);
    }

    private void Write(string typed)
    {
        var before = _text;

        // Other programs end their lines with two signs.
        foreach (var letter in typed.Replace("\r\n", "\r"))
        {
            if (letter == '\b' && _place > 0)
                _text = _text.Remove(--_place, 1);
            else if (letter == '\x7F' && _place < _text.Length)
                _text = _text.Remove(_place, 1);
            else if (letter == '\r' && !HasLines)
                Submitted?.Invoke();
            else
                Insert(letter == '\r' ? "\n" : letter.ToString());
        }

        MoveTo(_place);
        if (_text == before)
            return;
        Show();
        Changed?.Invoke(_text);
    }

    private void Insert(string text)
    {
        foreach (var letter in text)
        {
            if ((Limit > 0 && _text.Length >= Limit) || !Accepts(letter))
                continue;
            _text = _text.Insert(_place++, letter.ToString());
        }
    }

    private bool Accepts(char letter) =>
        (letter == '\n' ? HasLines : !char.IsControl(letter) && !char.IsSurrogate(letter)) && Filter?.Invoke(letter) != false;

    private void MoveByKeys(Keyboard keys)
    {
        if (keys.WasPressed("Left"))
            MoveTo(_place - 1);
        if (keys.WasPressed("Right"))
            MoveTo(_place + 1);
        if (keys.WasPressed("Up"))
            MoveTo(Label.LetterNear(Label.PlaceOf(_place) + new Vector2(0, LineHeight)));
        if (keys.WasPressed("Down"))
            MoveTo(Label.LetterNear(Label.PlaceOf(_place) - new Vector2(0, LineHeight)));
        if (keys.WasPressed("Home"))
            MoveTo(0);
        if (keys.WasPressed("End"))
            MoveTo(_text.Length);
    }

    private void MoveTo(int place)
    {
        _place = Math.Clamp(place, 0, _text.Length);
        _lastMove = Stage.Time.RealNow;
        PlaceCaret();
    }

    private void Show()
    {
        Label.Text = _text;
        Hint?.SetActive(_text.Length == 0);
        if (View is not null)
            Label.Transform.Size = Label.Transform.Size with { Y = TopOf(_text.Length) + LineHeight };
        PlaceCaret();
    }

    private void PlaceCaret()
    {
        if (Caret is not null)
            Caret.Transform.LocalPosition = Label.PlaceOf(_place);
        View?.Reveal(TopOf(_place), LineHeight);
    }

    /// <summary>How far below the top of a label that hangs by it a letter's line begins.</summary>
    private float TopOf(int letter) => -Label.PlaceOf(letter).Y - (LineHeight / 2);
}
