namespace Quillo.Game.Calendar;

/// <summary>The offers that only new players get. Others wait until they are over.</summary>
public interface IBeginnerOffers
{
    bool IsStarterPackOpen { get; }

    /// <summary>None of them can come any more.</summary>
    bool AreOver { get; }
}
