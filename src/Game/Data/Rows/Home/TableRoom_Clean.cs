namespace Quillo.Game.Data.Rows.Home;

/// <summary>What cleaning up a room costs and tells.</summary>
public sealed class TableRoom_Clean : TableBase
{
    public int id;

    public string Clear_Room_Obj = "";
    public string Clear_Room_Cost = "";
    public int First_Finish_Dialog;
    public string Clear_Room_Name = "";

    public override int GetID() => id;
}
