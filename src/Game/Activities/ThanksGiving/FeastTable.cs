using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.Gallery.Holidays;

namespace Quillo.Game.Activities.ThanksGiving;

/// <summary>
/// The long table: each card of the album puts a dish on it and brings a guest. When all places are taken, a new dish
/// stands in for the one that has been there longest.
/// </summary>
public sealed class FeastTable : Behaviour
{
    private const float GuestScale = 0.6f;
    private const float FromGuestToGuest = 0.12f;
    private const float FromWaveToWave = 3.5f;

    private static readonly string[] Guests =
        ["henwife", "student", "nana", "magician", "fisher", "punk", "queen", "beekeeper", "wizard", "twins"];

    private readonly Dictionary<int, int> _served = [];

    [Authored]
    public int Seats { get; set; } = 7;

    /// <summary>From place to place.</summary>
    [Authored]
    public float Apart { get; set; } = 110;

    /// <summary>Serves what is not on the table yet.</summary>
    /// <param name="album">Has the pictures.</param>
    /// <param name="cards">The player's, in the order in which they came.</param>
    public void Show(GalleryActivityConfig album, IReadOnlyList<GalleryActivityCardConfig> cards)
    {
        for (var index = Math.Max(0, cards.Count - Seats); index < cards.Count; index++)
        {
            var seat = index % Seats;
            if (_served.GetValueOrDefault(seat) == cards[index].CardId)
                continue;
            if (_served.TryAdd(seat, 0))
                SitDown(seat);
            _served[seat] = cards[index].CardId;
            var dish = Object.Find($"Dishes/Dish{seat}")!;
            dish.Find("Picture")!.Get<Image>()!.Sprite = album.CardSprite(cards[index].ImageName);
            dish.Find("Plate")!.SetActive(cards[index].IsDish);
            dish.Get<Animator>()!.Play("served");
        }
    }

    /// <summary>Lets a wave of joy run along the table, again and again.</summary>
    public void Cheer() => StartRoutine(MakeWaves());

    private IEnumerator<Wait?> MakeWaves()
    {
        while (true)
        {
            yield return Wait.Seconds(FromWaveToWave);
            foreach (var guest in Object.Find("Guests")!.Children)
            {
                guest.Get<Figure>()!.Play(1, "happy", loops: false);
                yield return Wait.Seconds(FromGuestToGuest);
            }
        }
    }

    private void SitDown(int seat)
    {
        var place = new Vector2((seat - ((Seats - 1) / 2f)) * Apart, 0);
        var pattern = Object.Find("Dishes")!.Children[0];
        var dish = pattern.Clone();
        dish.Name = $"Dish{seat}";
        dish.Transform.AnchoredPosition += place;
        dish.SetActive(true);

        if (Stage.Templates.Make("Character/" + Guests[seat % Guests.Length], Object.Find("Guests")) is not { } guest)
            return;
        guest.Transform.AnchoredPosition = place;
        guest.Transform.Scale = new Vector2(GuestScale);
        guest.Get<Figure>()!.Play(0, "stand", loops: true, from: Stage.Random.NextSingle() * 10);
        guest.Get<Figure>()!.Play(1, "happy", loops: false);
    }
}
