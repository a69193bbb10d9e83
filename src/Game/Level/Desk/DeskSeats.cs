using Quillo.Engine.Objects;
using Quillo.Game.Level.Rules;

namespace Quillo.Game.Level.Desk;

/// <summary>The places in front of the counter.</summary>
public sealed class DeskSeats
{
    private readonly List<OrvaneTuple<SceneObject, bool>> _seats = [];
    private readonly Random _random;

    internal DeskSeats(SceneObject desk)
    {
        _random = desk.Stage.Random;
        for (var i = 1; i <= GameCommonConst.C_SeatCount; i++)
            _seats.Add(new OrvaneTuple<SceneObject, bool>(desk.Child($"NPC/Seat{i}"), false));
    }

    /// <summary>The seat, counted from 1, that every guest takes; 0 when they take any.</summary>
    public int FixedCustomerPositionIndex { get; set; }

    public IEnumerable<SceneObject> Nodes => _seats.Select(seat => seat.Item1);

    /// <summary>Takes a free seat, each as likely as the others; null when there is none.</summary>
    public SceneObject? GetEmptySeat()
    {
        if (FixedCustomerPositionIndex > 0)
            return Take(_seats[FixedCustomerPositionIndex - 1]);
        var free = _seats.Count(seat => !seat.Item2);
        return free == 0 ? null : Take(_seats.Where(seat => !seat.Item2).ElementAt(_random.Next(free)));
    }

    /// <summary>While guests may take only one seat, there is none as soon as anybody sits.</summary>
    public int GetEmptySeatCount()
    {
        var free = 0;
        foreach (var seat in _seats)
        {
            if (!seat.Item2)
                free++;
        }

        return FixedCustomerPositionIndex > 0 && free < _seats.Count ? 0 : free;
    }

    /// <summary>The guest of a seat has left.</summary>
    public void ResetSeatByName(string seatName)
    {
        if (_seats.Find(seat => seat.Item1.Name == seatName) is { } seat)
            seat.Item2 = false;
    }

    /// <summary>Draws orders above all guests.</summary>
    public void TopSeats()
    {
        foreach (var seat in _seats)
            seat.Item1.SiblingIndex = int.MaxValue;
    }

    internal void Reset()
    {
        FixedCustomerPositionIndex = 0;
        foreach (var seat in _seats)
            seat.Item2 = false;
    }

    private static SceneObject? Take(OrvaneTuple<SceneObject, bool> seat)
    {
        if (seat.Item2)
            return null;
        seat.Item2 = true;
        return seat.Item1;
    }
}
