namespace Quillo.Game.Data.Rows.Settings;

/// <summary>The keys of small values in the save's extension store.</summary>
public static class ColorExtensionDataKey
{
    /// <summary>Whether stories go on by themselves: "true" or "false".</summary>
    public const string AutoPlayStoryValue = "AutoPlayStoryValue";

    /// <summary>Whether the opening film is still to be shown.</summary>
    public const string CanShowCG = "CanShowCG";

    /// <summary>The kinds of goods that were unlocked ahead of time, as in "4,5".</summary>
    public const string PreUnlockGoodsType = "PreUnlockGoodsType";

    /// <summary>"true" once the Food Street got its first energy.</summary>
    public const string FSEnergyInit = "FSEnergyInit";

    /// <summary>"true" once the energy of older saves was put right.</summary>
    public const string FSEnergyFix = "FSEnergyFix";

    public const string LastAddEnergyTime = "LastAddEnergyTime";
    public const string LastAddCatChanceTime = "LastAddCatChanceTime";
    public const string UnlimitEnergyEndUTCTimeInSeconds = "UnlimitEnergyEndUTCTimeInSeconds";
    public const string UIHomeDiamondsPopupSliderValue = "UIHomeDiamondsPopupSliderValue";
    public const string CanShowGalleryIcon = "CanShowGalleryIcon";
    public const string FirstShowLackCoinAlert = "FirstShowLackCoinAlert";
    public const string FirstShowRefillEnergyAlert = "FirstShowRefillEnergyAlert";
}
