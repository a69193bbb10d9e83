using Quillo.Engine;

namespace Quillo.Game.Data;

/// <summary>How far the player has come, for look-ups in the tables.</summary>
public interface IPlayerProgress
{
    static IPlayerProgress Current =>
        Stage.Current.Services.Find<IPlayerProgress>() ?? throw new InvalidOperationException("Nobody knows the player's progress yet.");

    /// <summary>The highest level reached: of the open Food Street while the player is there, else of the main restaurants.</summary>
    int CurrentMaxLevel { get; }

    /// <summary>The highest level won in the main restaurants.</summary>
    int MainMaxLevel { get; }

    /// <summary>The level that was played last; 0 before the first.</summary>
    int CurrentLastFightLevelId { get; }

    /// <summary>The world that the home shows.</summary>
    int CurrWorldId { get; }

    bool IsInFoodStreet { get; }

    int Coins { get; }
}
