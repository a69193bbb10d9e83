/*
 * Holds one row of the help table, which GameConfigManager hands out as a list in file order.
 */
namespace Quillo.Game.Data.Common.Progress;

/// <summary>A page of the help.</summary>
public sealed class HelpConfig
{
    public int Id { get; set; }
    public string Key { get; set; } = "";
    public string Type { get; set; } = "";
    [Text] public string Title { get; set; } = "";
    [Text] public string Text { get; set; } = "";
    public string Sprite { get; set; } = "";
}
