using Quillo.Engine;
using Quillo.Engine.Hosting;
using Quillo.Game.Data.Languages;

namespace Quillo.Desktop;

/// <summary>Says in a window of the system's own why there is no game.</summary>
internal static class SystemMessage
{
    /// <summary>There is no game yet that could say it, and hence no language but the computer's own.</summary>
    public static void Show(string key, LaunchOptions options, GameFiles files)
    {
        using var stage = new Stage(new StageOptions { Assets = files.Source });
        Game.Manager<LocaleConfigManager>.Instance.LoadBakLocale();
        var message = Game.Manager<LocalizationManager>.Instance.GetLocalizedString(key, DeviceLanguage.Code);
        Console.Error.WriteLine(message);
        if (!options.IsDriven)
            WindowHost.ShowMessage("Quillo", message);
    }
}
