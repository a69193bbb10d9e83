using Quillo.Game.Level.Guests;

namespace Quillo.Game.Level.Robot;

/// <summary>Watches how busy a level keeps its player, from the first order until the last guest has ordered.</summary>
public sealed class LevelPace
{
    private readonly int[] _framesByGuests = new int[3];
    private int _frames;
    private float _rest;

    /// <summary>The longest time in which there was nothing useful to tap, in seconds.</summary>
    public float LongestRest { get; private set; }

    /// <summary>The part of the time in which this many guests were at the counter; 2 stands for all above.</summary>
    public float ShareWith(int guests) => _frames == 0 ? 0 : (float)_framesByGuests[guests] / _frames;

    /// <summary>Looks at the level once a frame.</summary>
    /// <param name="level">The running level.</param>
    /// <param name="isIdle">The player finds nothing to do.</param>
    /// <param name="seconds">Since the last look.</param>
    public void Watch(LevelCollection level, bool isIdle, float seconds)
    {
        var guests = CountSeated(level);
        if ((guests == 0 && _frames == 0) || level.CustomerMgr.GetLeftCustomerCount() == guests)
            return;
        _frames++;
        _framesByGuests[Math.Min(guests, 2)]++;
        _rest = isIdle ? _rest + seconds : 0;
        LongestRest = Math.Max(LongestRest, _rest);
    }

    private static int CountSeated(LevelCollection level)
    {
        var guests = 0;
        foreach (var guest in level.CustomerMgr.Customers)
        {
            if (guest.State == CustomerStateEnum.E_WaitFinishing)
                guests++;
        }

        return guests;
    }
}
