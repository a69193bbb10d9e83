/*
 * Names the purchase steps that BIManager.SendIapStep sends by number and records by name.
 */
namespace Quillo.Game.Analytics;

/// <summary>How far a purchase has come.</summary>
public enum IapStep
{
    /// <summary>
    /// Numbers follow the order, from 0 to 9, so a step inserted between others changes what is
    /// sent.
    /// </summary>
    IAP_STEP_START,
    IAP_STEP_PREPARE,
    IAP_STEP_INITIATE,
    IAP_STEP_CALLBACK,
    IAP_STEP_VERIFY,
    IAP_STEP_FULFILL,
    IAP_STEP_FAILURE,
    IAP_STEP_INITIALIZE,
    IAP_STEP_INITIALIZE_SUCCESS,
    IAP_STEP_INITIALIZE_FAILURE,
}
