namespace Quillo.Game.Level.Rules;

/// <summary>The numbers that hold in every cooking level.</summary>
public static class GameCommonConst
{
    public const int C_SeatCount = 4;
    public const int C_EntranceCount = 2;

    /// <summary>Guests on screen at once.</summary>
    public const int C_MaxCustomerCount = 4;

    /// <summary>The highest upgrade level of foods and devices, whose looks are the nodes "Level0" to "Level2".</summary>
    public const int C_MaxUpgradeLevel = 2;

    /// <summary>Tip for each coin of an order's price.</summary>
    public const float C_TipRatio = 0.2f;

    public const int C_AddCustomerCountOnce = 3;

    /// <summary>Seconds within which a second tap makes a double tap.</summary>
    public const float C_ClickDeltaTimeDuration = 0.4f;

    /// <summary>The tag of what bounces when its device is tapped.</summary>
    public const string C_DoScaleTag = "DoScale";

    /// <summary>The highest phase of a cooker.</summary>
    public const int C_MaxPhase = 3;

    /// <summary>Second chances for each time that a level is entered.</summary>
    public const int C_MaxSecondChanceBoostTime = 99;

    /// <summary>The won window picks one of this many celebrations.</summary>
    public const int C_GameWinParticalSystemCount = 4;

    /// <summary>A video pays for a second chance while at most this many were taken.</summary>
    public const int C_UseSecondChanceVideoLimit = 2;

    /// <summary>Seconds for which a guest shows joy.</summary>
    public const float C_CustomerHappyDuration = 2;

    /// <summary>Seconds left at which a timed level warns of its end.</summary>
    public const int C_ShowCloseTime = 3;

    /// <summary>Guests left at which any other level warns of its end.</summary>
    public const int C_ShowCloseCustomerCount = 1;
}
