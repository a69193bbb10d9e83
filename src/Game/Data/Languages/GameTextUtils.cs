using Quillo.Engine;

namespace Quillo.Game.Data.Languages;

public static class GameTextUtils
{
    public const int Tips = 12;

    /// <summary>A tip for the loading screen; empty while there are no texts yet.</summary>
    public static string GetRandomTip() =>
        Manager<LocaleConfigManager>.Instance.HasTexts
            ? Manager<LocalizationManager>.Instance.GetLocalizedString($"&key.UI_tips_text{Stage.Current.Random.Next(Tips) + 1}")
            : "";
}
