/*
 * Keeps the unsent draft in the preferences and carries the help desk's requests to the game
 * server. CheckReplies raises the red point when there is an answer, and GetMessageList lowers it
 * once the list has arrived. SenMyMessage wraps the text in a description of player and device.
 * Failed list and send requests are logged and then reported through the error callback, without a
 * retry.
 */
using System.Globalization;
using Quillo.Engine.Preferences;
using Quillo.Game.Net;
using Quillo.Game.Sdk.Core.Device;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Core.Native;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.UI.Badges;
using Quillo.Protocol;

namespace Quillo.Game.Social.Help;

/// <summary>The talk between the player and the helpers, which the game server keeps.</summary>
public sealed class ContactUsModel
{
    private const string RedPoint = "menu.set.contact_us";
    private const string DraftKey = "HelpDraft";
    /// <summary>
    /// Equals the key of a player whose id is 0, "HelpDraft0".
    /// </summary>
    private const string FirstDraftKey = DraftKey + "0";

    private static PreferenceStore Preferences => Manager<PreferenceStore>.Instance;

    private static APIManager Server => Manager<APIManager>.Instance;

    private static StorageCommon Common => Manager<StorageManager>.Instance.GetStorage<StorageCommon>();

    /// <summary>What the player has written and not sent. Whoever writes before the first game finds it in their kitchen.</summary>
    public string Draft
    {
        // Player 42 reads "HelpDraft42"; if that key is absent, the draft written under
        // "HelpDraft0" is returned instead.
        get => Preferences.GetString($"{DraftKey}{Common.PlayerId}", Preferences.GetString(FirstDraftKey));
        set
        {
            // Deleting must come before writing: while the id is 0 both keys are the same, and the
            // other order would erase the draft just saved.
            Preferences.DeleteKey(FirstDraftKey);
            Preferences.SetString($"{DraftKey}{Common.PlayerId}", value);
        }
    }

    /// <summary>Lets the way to the helpers show whether they have answered.</summary>
    public void CheckReplies() => Server.Send<CCheckUserComplainMessage, SCheckUserComplainMessage>(new CCheckUserComplainMessage(), static answer =>
    {
        // A negative answer changes nothing, so a red point that is already up stays up.
        if (answer.Result)
            Manager<RedPointCenter>.Instance.Set(RedPoint, 1);
    });

    /// <summary>Asks for all that was said so far; then the player has read it.</summary>
    public void GetMessageList(Action<SListUserComplainMessage> resultCallback, Action errorCallback) =>
        Server.Send<CListUserComplainMessage, SListUserComplainMessage>(
            new CListUserComplainMessage(),
            answer =>
            {
                // Lowered only on success; after a failed request the player is still told of the
                // unread answer.
                Manager<RedPointCenter>.Instance.Set(RedPoint, 0);
                resultCallback(answer);
            },
            (code, text, _) =>
            {
                DebugUtil.LogWarning("ContactUs get messageList failed errno = {0} errmsg = {1}", code, text);
                errorCallback();
            });

    public void SenMyMessage(string text, Action<UserComplainMessage> resultCallback, Action errorCallback)
    {
        // Built before sending because the callback gets this same object back, not something from
        // the server's answer. The bubble therefore carries the device's time.
        var message = Describe(text);
        Server.Send<CSendUserComplainMessage, SSendUserComplainMessage>(
            new CSendUserComplainMessage { Message = message },
            _ => resultCallback(message),
            (code, reason, _) =>
            {
                DebugUtil.LogWarning("ContactUs send message failed errno = {0} errmsg = {1}", code, reason);
                errorCallback();
            });
    }

    /// <summary>
    /// CreatedAt has to be Unix milliseconds, since ContactUsCell turns it into a date that way.
    /// Numbers sent as text use the invariant culture, so the device's language can't alter them.
    /// </summary>
    private static UserComplainMessage Describe(string text) => new()
    {
        Message = text,
        MessageType = UserComplainMessage.Types.MessageType.Complain,
        CreatedAt = (ulong)Clock.DeviceNow,
        PlayerId = Common.PlayerId,
        RevenueUsdCents = Common.RevenueUSDCents,
        LastLevel = (uint)Manager<StorageManager>.Instance.GetStorage<StorageCook>().LastLevel,
        DeviceType = DeviceHelper.GetDeviceType(),
        DeviceModel = DeviceHelper.GetDeviceModel(),
        DeviceMemory = DeviceHelper.GetTotalMemory().ToString(CultureInfo.InvariantCulture),
        NetworkType = $"{DeviceHelper.GetNetworkStatus()}",
        ResVersion = Common.ResVersion,
        NativeVersion = OrvaneNativeBridge.VersionCode.ToString(CultureInfo.InvariantCulture),
        Platform = Platform.Google,
    };
}
