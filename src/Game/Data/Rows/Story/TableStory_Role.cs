namespace Quillo.Game.Data.Rows.Story;

/// <summary>A figure of the story with its looks.</summary>
public sealed class TableStory_Role : TableBase
{
    public int id;

    [Text] public string name = "";
    [Look] public string look_1 = "";
    [Look] public string look_2 = "";
    [Look] public string look_3 = "";
    [Look] public string look_4 = "";
    public string desc = "";

    public override int GetID() => id;
}
