namespace Quillo.Game.Sdk.Storage.Records.Activities;

/// <summary>What an event keeps that counts levels won in a row.</summary>
public interface IStreakRecord
{
    uint WinLevelContinuousAmount { get; set; }

    bool HasPlayed { get; set; }
}
