/*
 * Carries plain texts about one furniture type, which DataVisiter hands out singly by id or as the
 * whole map.
 */
namespace Quillo.Game.Data.Rows.Home;

/// <summary>A kind of furniture.</summary>
public sealed class TableRoom_ItemType : TableBase
{
    public int id;

    public string Item_Attribute = "";
    public string Item_TypeName = "";
    public string Item_RoomRes = "";
    public string beizhu = "";
    public string beizhu2 = "";
    public string beizhu3 = "";

    public override int GetID() => id;
}
