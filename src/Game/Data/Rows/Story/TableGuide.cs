/*
 * Each row is plain data whose trigger_type picks how trigger_param is marked: as a story for 2,
 * as a place for 3.
 */
namespace Quillo.Game.Data.Rows.Story;

/// <summary>A guide and what sets it off.</summary>
public sealed class TableGuide : TableBase
{
    public int id;

    [Row("guide")] public int save_depended;
    [Text] public string en = "";
    public string desc = "";
    [OneOf("0", "2", "3")] public int trigger_type;

    [Story(When = "trigger_type=2"), Place(When = "trigger_type=3")]
    public string trigger_param = "";

    public override int GetID() => id;
}
