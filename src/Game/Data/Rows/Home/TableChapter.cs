namespace Quillo.Game.Data.Rows.Home;

/// <summary>A chapter of the home: the rooms that belong together.</summary>
public sealed class TableChapter : TableBase
{
    public int id;

    public int Pre_id;
    public int Post_id;
    public string Name = "";
    public IReadOnlyList<int> Rooms = [];
    public IReadOnlyList<string> RoomsName = [];
    public int Chapter_Type;

    public override int GetID() => id;
}
