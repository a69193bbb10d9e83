namespace Quillo.Game.Data.Rows.Story;

/// <summary>A figure of the story with its looks.</summary>
public sealed class TableStory_Role : TableBase
{
    public int id;

    public string name = "";
    public string look_1 = "";
    public string look_2 = "";
    public string look_3 = "";
    public string look_4 = "";
    public string desc = "";

    public override int GetID() => id;
}
