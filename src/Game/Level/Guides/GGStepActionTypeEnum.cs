/*
 * Selects the change that GGStepExecutor makes to the level right after showing a step, often with
 * ActionParm1 as its number.
 */
namespace Quillo.Game.Level.Guides;

/// <summary>What a step of a level's guide does when it begins.</summary>
public enum GGStepActionTypeEnum
{
    None = 0,
    PauseGame = 8,
    ResumGame = 9,
    PauseArea = 10,
    ResumeArea = 11,
    PauseAllArea = 12,
    ResumeAllArea = 13,
    PauseCustomerQueue = 20,
    ResumeCustomerQueue = 21,
    PauseCustomer = 22,
    ResumeCustomer = 23,
    SetCustomerPatience = 24,
    ShowSmallCakeButton = 25,
    ShowBigCakeButton = 26,
    SetCustomerCount = 27,
    /// <summary>
    /// Takes area and food from the guide's trigger, not from ActionParm1.
    /// </summary>
    RecoverWastedFood = 28,
    FixCustomerPositionIndex = 30,
    ForceProduceCustomer = 33,
    ForceProduceFood = 34,
    CookAreaInstantWork = 35,
    PauseCombo = 36,
    ResumeCombo = 37,
    /// <summary>
    /// Stops automatic cupcakes only if 1101 or 1131 is the current level and not yet passed;
    /// otherwise it switches them on.
    /// </summary>
    PauseAutoCake = 38,
    ResumeAutoCake = 39,
}
