using Quillo.Engine;
using Quillo.Engine.Preferences;
using Quillo.Engine.Routines;
using Quillo.Engine.Web;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Core.Settings;

namespace Quillo.Game.Sdk.Plugins.Consent;

/// <summary>
/// Remembers what the player has answered when an iPhone asked whether they may be followed from one program to the next.
/// Other systems ask nothing.
/// </summary>
public sealed class IOSATTManager
{
    private const string RequestAlreadyKey = "ATTREQUESTALREADY";
    private const string ForbidKey = "ATTFORBIDKeyVersion2";
    private const string StateKey = "ATTSTATEVALUE";
    private const string StateFile = "att.version";

    private static PreferenceStore Preferences => Manager<PreferenceStore>.Instance;

    private static string StateUrl => ConfigurationController.Instance.ResServerURL + StateFile;

    /// <summary>Would let the system ask by itself, where it has such a question.</summary>
    public void AutoTracking()
    {
        if (Preferences.GetInt(ForbidKey) == 1)
            DebugUtil.Log("[iOSATTManager] alrady forbid.");
    }

    /// <summary>Whether the game waits for a moment of its own to ask.</summary>
    public void SetForbidAutoModeState(bool state) => Preferences.SetInt(ForbidKey, state ? 1 : 0);

    public NeedTrackingType GetNeedTrackingAuthorizationType() => NeedTrackingType.NULL;

    public void OnATTAccepted(string message) => RememberAnswer(nameof(OnATTAccepted));

    public void OnATTRefused(string message) => RememberAnswer(nameof(OnATTRefused));

    /// <summary>Fetches the switch by which the maker turns the question on and off.</summary>
    public Routine RequestATTState() => Stage.Current.Routines.Start(FetchState());

    private static void RememberAnswer(string answer)
    {
        Preferences.SetString(RequestAlreadyKey, "1");
        DebugUtil.Log("[iOSATTManager] {0}", answer);
    }

    private static IEnumerator<Wait?> FetchState()
    {
        DebugUtil.Log("[iOSATTManager] Request {0}", StateUrl);
        var request = Manager<WebTransport>.Instance.FetchAsync(new WebCall(StateUrl));
        yield return Wait.For(request);
        if (!request.IsCompletedSuccessfully)
        {
            DebugUtil.LogError("[iOSATTManager] Error : {0}", request.Exception?.InnerException?.Message);
        }
        else if (!request.Result.IsSuccess)
        {
            DebugUtil.LogError("[iOSATTManager] Error : {0}", request.Result.Status);
        }
        else if (request.Result.Text is not { Length: > 0 } state)
        {
            DebugUtil.LogError("[iOSATTManager] text is null");
        }
        else
        {
            Preferences.SetString(StateKey, state);
            DebugUtil.Log("[iOSATTManager] State Value : {0}", state);
        }
    }
}
