using Quillo.Engine;
using Quillo.Engine.Objects;
using Quillo.Game.Sdk.Core;
using Quillo.Game.UI.Tips;
using Quillo.Game.UI.Waiting;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.UI.Common;

/// <summary>Short ways to what any feature may want to show.</summary>
public static class Global
{
    public static void ShowUIWaiting(float timeout, Action? onTimeout) => UIWaitingController.Popup(timeout, onTimeout);

    public static void HideUIWaiting() => Manager<UIManager>.Instance.CloseWindow(UINameConst.UIWaiting, destroy: true);

    public static bool IsUIWaiting() => Manager<UIManager>.Instance.GetOpenedWindow<UIWaitingController>() is not null;

    public static void ShowHint(string text) => UIPublicTextFlyController.Popup(text);

    /// <summary>Logs an error with the things that it is about behind it.</summary>
    public static void LogError(string text, params ReadOnlySpan<object?> values)
    {
        foreach (var value in values)
            text += $", {value}";
        Stage.Current.Log.Error(text);
    }

    /// <summary>The picture behind a sign on a button; empty for a kind that has none.</summary>
    public static string GetSignResName(string kind) => kind switch
    {
        "prize" => "ui_public_pic_prize_bg",
        "new" => "ui_public_pic_new_bg",
        _ => "",
    };

    public static bool IsPadScreen() => CommonUtils.IsLE_16_10();

    /// <summary>Shows that of two children that was laid out for the shape of this screen, and hides the other one.</summary>
    public static SceneObject? GetParObjByPlatform(SceneObject parent, string tabletChild, string phoneChild)
    {
        var isTablet = IsPadScreen();
        parent.Find(tabletChild)?.SetActive(isTablet);
        parent.Find(phoneChild)?.SetActive(!isTablet);
        return parent.Find(isTablet ? tabletChild : phoneChild);
    }

    /// <summary>Opens the game's page in the store.</summary>
    public static void OpenAppStore() => GamePages.OpenStore();

    /// <summary>Only web addresses are opened: tables, mails and answers of others come from outside.</summary>
    public static void OpenWebPage(string url)
    {
        if (Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme is "http" or "https")
            Stage.Current.Services.Find<IBrowser>()?.Open(address);
        else
            Stage.Current.Log.Error($"'{url}' is no web address.");
    }
}
