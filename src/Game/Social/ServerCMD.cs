using Quillo.Game.Data.Languages;
using Quillo.Game.Social.Letters;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Protocol;

namespace Quillo.Game.Social;

/// <summary>Short ways for whoever has no window of their own.</summary>
public static class ServerCMD
{
    /// <summary>Takes what lies in a letter.</summary>
    /// <param name="mailId">The letter.</param>
    /// <param name="callback">Hears whether the player has it now.</param>
    public static void ClaimEmailAward(string mailId, Action<bool>? callback = null) => Manager<MailModel>.Instance.ClaimMail(mailId, callback);

    /// <summary>Says in a line that the server could not do something. Few errors have words of their own.</summary>
    public static void ShowServerError(ErrorCode error)
    {
        var key = $"{nameof(UIMsgBoxController.UI_POPUP_SERVERERROR_)}{(int)error}";
        var text = Texts.Get(key);
        Global.ShowHint(text == key ? UIMsgBoxController.UI_POPUP_SERVERERROR_ : text);
    }
}
