namespace Quillo.Game.Data;

/// <summary>How far the player has come, for look-ups in the tables.</summary>
public interface IPlayerProgress
{
    /// <summary>The highest level reached: of the open Food Street while the player is there, else of the main restaurants.</summary>
    int CurrentMaxLevel { get; }

    bool IsInFoodStreet { get; }

    int Coins { get; }
}
