using Quillo.Game.Sdk.Assets;

namespace Quillo.Game.Utilities;

/// <summary>Where the game's content lies.</summary>
public static class PathManager
{
    /// <summary>Where the templates of the game's windows and widgets lie.</summary>
    public const string CookingTemplatePrefix = "UI/Cooking/";

    /// <summary>The home's tables.</summary>
    public const string JsonConfigPath = "configs/home";

    /// <summary>The platform's folder, which has the same name everywhere.</summary>
    public const string TargetName = FilePathTools.TargetName;

    /// <summary>Where the window manager looks for a template, in this order.</summary>
    public static IReadOnlyList<string> UiTemplatePathUnderExport { get; } = ["UI/Basic/UITemplates/", "UI/Basic/FS_UITemplates/", CookingTemplatePrefix];
}
