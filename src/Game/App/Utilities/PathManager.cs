namespace Quillo.Game.App.Utilities;

public static class PathManager
{
    /// <summary>Where the templates of the game's windows and widgets lie.</summary>
    public const string CookingTemplatePrefix = "UI/Cooking/";
}
