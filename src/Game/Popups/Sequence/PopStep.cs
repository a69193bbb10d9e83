using Quillo.Game.Calendar;
using Quillo.Game.Data.Rows.Settings;
using Quillo.Game.UI.Sequence;
using Quillo.Game.Utilities;

namespace Quillo.Game.Popups.Sequence;

/// <summary>A row of the list, and the class that it names; none when this version of the game does not know it.</summary>
public sealed record PopStep(string Name, PopKind Kind, PopMethod? Method)
{
    /// <summary>When the player last heard of what it tells; 0 for never.</summary>
    public long LastTold => HomeNews.LastTold(Subject);

    /// <summary>The player has not heard of it, or not of how it is now.</summary>
    public bool IsNew => LastTold == 0 || LastTold < Method?.NewSince;

    public bool WasToldTodayOrYesterday => TimeUtils.Today - TimeUtils.DayOf(LastTold) is 0 or 1;

    private string Subject => Method?.Subject ?? Name;

    /// <summary>The player reads it now.</summary>
    public void Remember() => HomeNews.Remember(Subject);
}
