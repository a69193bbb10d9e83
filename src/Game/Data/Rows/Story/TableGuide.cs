namespace Quillo.Game.Data.Rows.Story;

/// <summary>A guide and what sets it off.</summary>
public sealed class TableGuide : TableBase
{
    public int id;

    public int save_depended;
    public string en = "";
    public string desc = "";
    public int trigger_type;
    public string trigger_param = "";

    public override int GetID() => id;
}
