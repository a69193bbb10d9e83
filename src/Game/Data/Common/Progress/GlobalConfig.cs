namespace Quillo.Game.Data.Common.Progress;

/// <summary>The settings of the whole game. Levels are level ids, times are seconds.</summary>
public sealed class GlobalConfig
{
    public int MaxUserEnergy { get; set; }
    public int EnergyRefillTime { get; set; }
    public int EnergyRefillAmount { get; set; }
    public int CoinInitialAmount { get; set; }
    public int GemInitialAmount { get; set; }

    /// <summary>Gems for filling the energy up.</summary>
    public int EnergyGemPrice { get; set; }

    [Level] public int DailyBonusUnlockLevel { get; set; }
    [Level] public int LikeUsUnlockLevel { get; set; }
    [Level] public int AchievementUnlockLevel { get; set; }
    [Level] public int DailyTaskUnlockLevel { get; set; }
    [Level] public int RateUsUnlockLevel { get; set; }
    [Level] public int FacebookLoginUnlockLevel { get; set; }

    /// <summary>Energy gifts that friends may give in a day.</summary>
    public int FBFriendEnergyDailyClaimLimitation { get; set; }

    public int GameVersion { get; set; }
    public int InviteRewardDiamond { get; set; }

    /// <summary>The level an invited friend must reach.</summary>
    [Level] public int InviteRewardLevel { get; set; }

    [Level] public int AnouncementUnlockLevel { get; set; }

    /// <summary>How long activity data kept on the device stays fresh.</summary>
    public int SeverActivityDataFetchCD { get; set; }

    /// <summary>Gems per missing point of cooker experience.</summary>
    public int ExpChangeGemArgu { get; set; }

    [Level] public int GalleryPassLevel { get; set; }
    [Level] public int UpgradeLastFailedLevel { get; set; }
    [Level] public int UpgradeForceStartPassLevel { get; set; }

    /// <summary>Once passed, the home opens the start panel of the level after it.</summary>
    [Level] public int SelectStar2LevelPassLevel { get; set; }

    public int FSMaxUserEnergy { get; set; }
    public int FSEnergyRefillTime { get; set; }
    public int FSEnergyRefillAmount { get; set; }
    public int FSEnergyGemPrice { get; set; }
    [Level] public int DailyAdsTaskOpenLevel { get; set; }
}
