using Quillo.ContentBuild.Tables.Sheets;
using Quillo.Game.Data.Maps.Levels;

namespace Quillo.ContentBuild.Tables.Restaurants;

/// <summary>
/// Draws the guests of a level and their orders. The same row always gives the same guests; over the level each dish
/// comes as often as its weight on the menu says.
/// </summary>
public sealed class OrderBook(SheetRow row, int levelId, Larder larder)
{
    private const int MostDishes = 3;

    /// <summary>The second guest comes sooner, or the cook would watch the first pan.</summary>
    private const float SecondFollows = 0.5f;

    private readonly Random _random = new(levelId);

    public IReadOnlyList<TimelineCustomerInfo> Draw(IReadOnlyList<string> menu) =>
        Draw(menu, row.Number("guests"), row.Decimal("dishes"), row.Decimal("gap"));

    /// <param name="menu">The dishes, the newest first.</param>
    /// <param name="guests">How many come.</param>
    /// <param name="average">How many dishes each of them orders.</param>
    /// <param name="gap">Seconds between two of them.</param>
    public IReadOnlyList<TimelineCustomerInfo> Draw(IReadOnlyList<string> menu, int guests, float average, float gap)
    {
        var sizes = DrawSizes(guests, average);
        var dishes = DrawDishes(menu, sizes.Sum() - 1);
        return
        [
            .. sizes.Select((size, guest) => new TimelineCustomerInfo
            {
                Time = guest == 0 ? 0 : MathF.Round(gap * (guest == 1 ? SecondFollows : 0.8f + 0.4f * _random.NextSingle()), 1),
                Foods = guest == 0 ? [larder.Find(Item(menu[0]).Name, row).Id] : TakeOrder(dishes, size),
            }),
        ];
    }

    /// <summary>How many dishes each guest orders. The first one, who shows what is new, orders one.</summary>
    private int[] DrawSizes(int guests, float average)
    {
        var sizes = new int[guests];
        for (var i = 0; i < guests; i++)
            sizes[i] = (int)MathF.Round((i + 1) * average) - (int)MathF.Round(i * average);
        for (var i = 0; i < guests / 2; i++)
        {
            var (more, less) = (_random.Next(guests), _random.Next(guests));
            if (more == less || sizes[more] >= Math.Min(MostDishes, average + 1) || sizes[less] <= 1)
                continue;
            sizes[more]++;
            sizes[less]--;
        }

        sizes[0] = 1;
        return sizes;
    }

    private List<int> DrawDishes(IReadOnlyList<string> menu, int count)
    {
        var items = menu.Select(Item).ToList();
        var weights = items.Sum(item => item.Weight);
        var dishes = new List<int>();
        var due = 0f;
        foreach (var (name, weight) in items)
        {
            due += (float)count * weight / weights;
            var food = larder.Find(name, row);
            if (food.Servable != 1)
                throw row.Wrong($"Nobody can order \"{name}\".");
            while (dishes.Count < MathF.Round(due))
                dishes.Add(food.Id);
        }

        var shuffled = dishes.ToArray();
        _random.Shuffle(shuffled);
        return [.. shuffled];
    }

    /// <summary>Takes the next dishes, different ones while there are any.</summary>
    private static List<int> TakeOrder(List<int> dishes, int size)
    {
        var order = new List<int>();
        while (order.Count < size && dishes.Count > 0)
        {
            var next = Math.Max(0, dishes.FindIndex(dish => !order.Contains(dish)));
            order.Add(dishes[next]);
            dishes.RemoveAt(next);
        }

        return order;
    }

    /// <summary>"burger 3" weighs three times as much as "cola".</summary>
    private (string Name, int Weight) Item(string text)
    {
        var parts = text.Split(' ');
        return parts.Length == 1 ? (text, 1) : int.TryParse(parts[1], out var weight) && weight > 0
            ? (parts[0], weight)
            : throw row.Wrong($"\"{text}\" is not a dish with its weight.");
    }
}
