using Quillo.Engine;
using Quillo.Game.App.Root;
using Quillo.Game.Data;
using Quillo.Game.Sdk.Core;
using Quillo.Game.UI.Tips;
using Quillo.Game.UI.Waiting;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.UI;

/// <summary>Short ways to what any feature may want to show.</summary>
public static class Global
{
    public static void ShowUIWaiting(float timeout, Action? onTimeout) => UIWaitingController.Popup(timeout, onTimeout);

    public static void HideUIWaiting() => Manager<UIManager>.Instance.CloseWindow(UINameConst.UIWaiting, destroy: true);

    public static bool IsUIWaiting() => Manager<UIManager>.Instance.GetOpenedWindow<UIWaitingController>() is not null;

    public static void ShowHint(string text) => UIPublicTextFlyController.Popup(text);

    /// <summary>Opens the game's page in the store. Only web addresses are opened: tables can be replaced from outside.</summary>
    public static void OpenAppStore()
    {
        var url = GlobalSystem<DataVisiter>.Instance.GetGlobalStringConfig("gpstore_url");
        if (Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme is "http" or "https")
            Stage.Current.Services.Find<IBrowser>()?.Open(address);
        else
            Stage.Current.Log.Error(url.Length == 0 ? "google play store url is empty." : $"'{url}' is no web address.");
    }
}
