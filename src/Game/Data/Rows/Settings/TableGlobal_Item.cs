namespace Quillo.Game.Data.Rows.Settings;

/// <summary>An item with its pictures.</summary>
public sealed class TableGlobal_Item : TableBase
{
    public int id;

    public string name = "";
    public string pic_res = "";
    public string pic_res_big = "";

    public override int GetID() => id;
}
