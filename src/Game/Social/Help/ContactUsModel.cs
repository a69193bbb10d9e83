using System.Globalization;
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

    private static APIManager Server => Manager<APIManager>.Instance;

    private static StorageCommon Common => Manager<StorageManager>.Instance.GetStorage<StorageCommon>();

    /// <summary>Where an answer may go; empty when the player has told nobody.</summary>
    public string GetSubscribeEmailAddress() => Common.Email.Length > 0 ? Common.Email : Common.FacebookEmail;

    /// <summary>Keeps the first address that the player gives.</summary>
    public void KeepEmail(string email)
    {
        if (email.Length > 0 && Common.Email.Length == 0)
            Common.Email = email;
    }

    /// <summary>Lets the way to the helpers show whether they have answered.</summary>
    public void CheckReplies() => Server.Send<CCheckUserComplainMessage, SCheckUserComplainMessage>(new CCheckUserComplainMessage(), static answer =>
    {
        if (answer.Result)
            Manager<RedPointCenter>.Instance.Set(RedPoint, 1);
    });

    /// <summary>Asks for all that was said so far; then the player has read it.</summary>
    public void GetMessageList(Action<SListUserComplainMessage> resultCallback, Action errorCallback) =>
        Server.Send<CListUserComplainMessage, SListUserComplainMessage>(
            new CListUserComplainMessage(),
            answer =>
            {
                Manager<RedPointCenter>.Instance.Set(RedPoint, 0);
                resultCallback(answer);
            },
            (code, text, _) =>
            {
                DebugUtil.LogWarning("ContactUs get messageList failed errno = {0} errmsg = {1}", code, text);
                errorCallback();
            });

    public void SenMyMessage(string email, string text, Action<UserComplainMessage> resultCallback, Action errorCallback)
    {
        var message = Describe(email, text);
        Server.Send<CSendUserComplainMessage, SSendUserComplainMessage>(
            new CSendUserComplainMessage { Message = message },
            _ => resultCallback(message),
            (code, reason, _) =>
            {
                DebugUtil.LogWarning("ContactUs send message failed errno = {0} errmsg = {1}", code, reason);
                errorCallback();
            });
    }

    private static UserComplainMessage Describe(string email, string text) => new()
    {
        Message = text,
        MessageType = UserComplainMessage.Types.MessageType.Complain,
        CreatedAt = (ulong)Clock.DeviceNow,
        Email = email,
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
