using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Common;
using Quillo.Game.Utilities;

namespace Quillo.Game.Lobby.Buttons;

/// <summary>A button that stands at home: its picture, what is written on it, and how much waits behind it.</summary>
internal sealed class LobbyEntry : UISceneObjectWrapper
{
    private const int HalfHour = 1800;
    private const int Hour = 2 * HalfHour;
    private const int Day = 24 * Hour;
    private const float LeavingSeconds = 0.14f;
    private const float FlightSeconds = 0.6f;
    private const float FlightHeight = 2.4f;
    private const float SecondsBeforeGain = 1;
    private const float SecondsToFill = 1;

    private string _ribbon = "plum";
    private long _shownSeconds = -1;
    private string? _shownText;
    private int _shownWaiting = -1;
    private string? _shownRider;
    private int _shownDiscount;
    private (int Has, int Of) _shownFill;
    private (int Has, int Of) _shownStock;

    public LobbyEntry(SceneObject entry, LobbyButton button, Action<LobbyButton> onTap)
        : base(entry)
    {
        (Object, Button) = (entry, button);
        entry.Name = button.Name;
        entry.SetActive(true);
        if (GetItem<Image>("Icon") is { } icon)
            icon.Sprite = Sprite(button.PictureNow() ?? button.Picture);
        if (button.Place == LobbyPlace.Way)
            entry.Get<Image>()!.Sprite = Sprite(button.Color == "night" ? "LobbyAtlas/btn-night" : $"UICommon/btn-{button.Color}-l");
        BindButton(() =>
        {
            Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
            onTap(button);
        });
        Refresh();
        if (TryGetItem("Gain") is { } gain)
            ShowGain(gain, button.TakeGain());
        button.Made();
    }

    public SceneObject Object { get; }

    public LobbyButton Button { get; }

    /// <summary>Brings the time and the red dot up to date.</summary>
    public void Refresh()
    {
        var canTake = Button.CanTake();
        var left = canTake || Button.SecondsLeft is null ? -1 : Button.SecondsLeft();
        if (TryGetItem("Time") is { } time)
            ShowTime(time, left);
        else if (Button.Progress() is { } progress)
            WriteForTime(progress);
        else if (Button.Fill is { } fill)
            ShowFill(fill());
        else if (left < 0)
            WriteForTime(canTake ? "&key.UI_lobby_take" : Button.Text);
        else if (WholeMinutes(left) != _shownSeconds)
        {
            _shownSeconds = WholeMinutes(left);
            Write(CommonUtils.ShortTimeText(left));
        }

        Color(canTake ? "green" : left is >= 0 and < HalfHour ? "cherry" : "plum");
        ShowWaiting(Button.Waiting());
        ShowStock(canTake || Button.Stock is null ? default : Button.Stock());
        ShowRider(Button.Rider());
        ShowDiscount(Button.Discount());
    }

    /// <summary>Tells the player that the feature behind it has not been looked at yet.</summary>
    public void MarkNew(bool isNew) => TryGetItem("New")?.SetActive(isNew);

    /// <summary>Flies from the middle of the screen to its place, where it lands in a puff of dust.</summary>
    public void Arrive()
    {
        var place = Object.Transform.Position;
        var size = Object.Transform.Scale;
        Object.Transform.Position = Vector2.Zero;
        Object.Transform.Scale = 2 * size;
        Object.Transform.ScaleTo(size, FlightSeconds);
        Object.Transform.MoveInArcTo(place, FlightHeight, FlightSeconds).Then(() => TryGetItem<Particles>("Dust")?.Play());
    }

    public void Leave() => Object.Transform.ScaleTo(0, LeavingSeconds).Then(Object.Destroy);

    /// <summary>Seconds only show in the last hour. Days and hours are rounded, so that they change at half hours, too.</summary>
    private static long WholeMinutes(long seconds) => seconds - (seconds switch { >= Day => seconds % HalfHour, >= Hour => seconds % 60, _ => 0 });

    private Sprite Sprite(string name) => Object.Stage.Assets.Sprite(name, nameof(LobbyEntry));

    /// <summary>Writes what stands in the place of the time, until that is written again.</summary>
    private void WriteForTime(string text)
    {
        _shownSeconds = -1;
        Write(text);
    }

    private void Write(string text)
    {
        if (text == _shownText)
            return;
        _shownText = text;

        // A word that stood there before would come back with the tray.
        if (Object.FindDeep("Text")?.Get<Label>() is { } label)
            (label.Term, label.Text) = ("", text);
    }

    /// <summary>What has come in since the last look is counted up.</summary>
    private void ShowFill((int Has, int Of) fill)
    {
        if (fill == _shownFill)
            return;
        CountUp(_shownFill.Of == fill.Of ? _shownFill.Has : fill.Has, fill.Has, fill.Of);
        _shownFill = fill;
    }

    private void CountUp(int from, int to, int most) =>
        Object.Stage.Tweens.Number(from, to, SecondsToFill, number => Write($"{(int)number}/{most}"), owner: Object);

    /// <summary>A way keeps its name; its time hangs below.</summary>
    private void ShowTime(SceneObject time, long left)
    {
        Write(Button.Text);
        TryGetItem("Double")?.SetActive(Button.IsDouble());
        left = WholeMinutes(left);
        if (left == _shownSeconds)
            return;
        _shownSeconds = left;
        time.SetActive(left > 0);
        if (left > 0)
            time.GetInTree<Label>()!.Text = CommonUtils.ShortTimeText(left);
    }

    private void Color(string ribbon)
    {
        if (ribbon == _ribbon || TryGetItem<Image>("Ribbon") is not { } image)
            return;
        _ribbon = ribbon;
        image.Sprite = Sprite($"LobbyAtlas/ribbon-{ribbon}");
    }

    /// <summary>The number rises from the disc, which swells, once the curtain has gone.</summary>
    private void ShowGain(SceneObject gain, int count)
    {
        if (count <= 0)
            return;
        gain.GetInTree<Label>()!.Text = $"+{count}";

        // Else it would rise anew each time the buttons come back.
        gain.Get<Animator>()!.Finished += _ => gain.SetActive(false);
        gain.SetActive(true);
        var disc = GetItem("Icon")!;
        Object.After(SecondsBeforeGain, () => disc.Stage.Tweens.Sequence(disc).Append(disc.Transform.SqueezeTo(1.15f, 0.1f)).Append(disc.Transform.SqueezeTo(1, 0.2f)));
    }

    private void ShowRider(string? picture)
    {
        if (picture == _shownRider || TryGetItem<Image>("Rider/Picture") is not { } rider)
            return;
        _shownRider = picture;
        GetItem("Rider")!.SetActive(picture is not null);
        if (picture is not null)
            rider.Sprite = Sprite(picture);
    }

    private void ShowDiscount(int percent)
    {
        if (percent == _shownDiscount || TryGetItem("Discount") is not { } burst)
            return;
        _shownDiscount = percent;
        burst.SetActive(percent > 0);
        burst.GetInTree<Label>()!.Text = $"−{percent}%";
    }

    private void ShowStock((int Has, int Of) stock)
    {
        if (stock == _shownStock || TryGetItem("Stock") is not { } sign)
            return;
        _shownStock = stock;
        sign.SetActive(stock.Of > 0);
        sign.GetInTree<Label>()!.Text = $"{stock.Has}/{stock.Of}";
    }

    private void ShowWaiting(int count)
    {
        if (count == _shownWaiting || TryGetItem("Reminder") is not { } dot)
            return;
        _shownWaiting = count;
        dot.SetActive(count > 0);
        dot.GetInTree<Label>()!.Text = count == 1 ? "!" : $"{count}";
    }
}
