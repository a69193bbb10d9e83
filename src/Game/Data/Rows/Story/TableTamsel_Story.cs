namespace Quillo.Game.Data.Rows.Story;

/// <summary>A story and what sets it off.</summary>
public sealed class TableTamsel_Story : TableBase
{
    public int id;

    public int trigger_type;
    public string trigger_param = "";
    public int storyid;

    public override int GetID() => id;
}
