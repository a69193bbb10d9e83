namespace Quillo.Game.Data.Rows.Home;

/// <summary>A chapter of the home: the rooms that belong together.</summary>
public sealed class TableChapter : TableBase
{
    public int id;

    [Row("chapter")] public int Pre_id;
    [Row("chapter")] public int Post_id;
    [Text] public string Name = "";
    [Room] public IReadOnlyList<int> Rooms = [];
    [Text] public IReadOnlyList<string> RoomsName = [];
    [OneOf("1", "2")] public int Chapter_Type;

    public override int GetID() => id;
}
