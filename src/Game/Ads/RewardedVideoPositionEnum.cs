namespace Quillo.Game.Ads;

/// <summary>Where in the game a video is offered. The tables and the save know the places by these numbers.</summary>
public enum RewardedVideoPositionEnum
{
    E_MainScene = 0,
    E_Energy = 2,
    E_GameBoost = 3,
    E_RefreshDailyTask = 4,
    E_GameWin = 5,
    E_AskForEnergy = 6,
    E_DailyBonus = 7,
    E_UpgradeCook = 8,
    E_CloseStore = 9,
    E_FinishRoom = 10,
    E_NoDieChallengeEnergy = 11,
    E_FSGameWin = 12,
    E_VrGetItem = 13,
    E_LevelStartOrRetry = 14,
    E_RewardBoxFromLevel = 15,
    E_SpinInsteadOfCoin = 16,
    E_Resurgence = 17,
    E_TVReward = 18,
}
