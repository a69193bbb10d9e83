namespace Quillo.Game.Data.Rows.Home;

/// <summary>A restaurant as the home shows it; the id is the map id.</summary>
public sealed class TableCooking_Room : TableBase
{
    public int id;

    public string BgPic = "";
    [Sprite("NewPlaceAtlas/*")] public string IconPic = "";
    [Text] public string MapNameKey = "";
    public bool IsOpen;

    public override int GetID() => id;
}
