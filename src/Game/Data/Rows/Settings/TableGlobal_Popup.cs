/*
 * Carries the priority, level and daily limits of one popup; the row only stores them and counts
 * nothing.
 */
namespace Quillo.Game.Data.Rows.Settings;

/// <summary>When a popup may show itself.</summary>
public sealed class TableGlobal_Popup : TableBase
{
    public int id;

    public int priority;
    public string type = "";
    public int first_show_level;
    public int show_every_level;
    public int limit_per_day;

    public override int GetID() => id;
}
