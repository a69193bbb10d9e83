using System.Reflection;
using Quillo.Engine;
using Quillo.Engine.Hosting;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Services;
using Quillo.Game.Sdk.Core.Settings;

namespace Quillo.Game.Sdk.Core.Native;

/// <summary>What the platform knows of this program and its device.</summary>
public static class OrvaneNativeBridge
{
    private static readonly Version Version = Assembly.GetExecutingAssembly().GetName().Version!;

    /// <summary>As players read it, such as "1.4.2".</summary>
    public static string VersionName => Version.ToString(3);

    /// <summary>Grows with every release.</summary>
    public static int VersionCode => (Version.Major * 10_000) + (Version.Minor * 100) + Version.Build;

    public static string DeviceType => "Desktop";

    /// <summary>The same for as long as the game is installed. It says nothing of the machine or its owner.</summary>
    public static string DeviceId => Manager<InstallationSecrets>.Instance.TextFor("device");

    public static void Copy(string text) => SystemClipboard.Text = text;

    public static string Paste() => SystemClipboard.Text;

    /// <summary>A desktop does not tell which other games are there.</summary>
    public static bool IsAppInstalled(string packageName) => false;

    public static void OpenTwitterAndroid(string name) => OpenPage("https://twitter.com/", name);

    public static void OpenInstagramAndroid(string name) => OpenPage("https://www.instagram.com/", name);

    /// <summary>Asks the player to agree to something, and tells the answer.</summary>
    public static void ShowPrivacy(string message, string agreeTitle, string cancelTitle, IPrivacyResponsor responsor) =>
        Manager<EventManager>.Instance.Trigger(new ConfirmWindowEvent(message)
        {
            OKButtonText = agreeTitle,
            OKCallback = () => responsor.OnPrivacyAccepted(""),
            HasCancelButton = true,
            CancelButtonText = cancelTitle,
            CancelCallback = () => responsor.OnPrivacyRefused(""),
            HasCloseButton = false,
        });

    private static void OpenPage(string site, string name) =>
        Stage.Current.Services.Find<IBrowser>()?.Open(new Uri(site + Uri.EscapeDataString(name)));
}
