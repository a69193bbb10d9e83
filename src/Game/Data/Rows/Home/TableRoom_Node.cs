namespace Quillo.Game.Data.Rows.Home;

/// <summary>A place in a room that the player furnishes.</summary>
public sealed class TableRoom_Node : TableBase
{
    public int id;

    public IReadOnlyList<int> Node_Next = [];

    /// <summary>Takes the place of <see cref="Node_Next"/> in rooms that follow plan B.</summary>
    public IReadOnlyList<int> Node_Next_B = [];

    public int Nod_Room_ID;
    public string Nod_Name = "";
    public int Nod_Type_ItemType;
    public int First_Finish_Dialog;
    public string Node_Cost = "";
    public string Node_Cost_B = "";
    public IReadOnlyList<string> Nod_Item_Res2D = [];
    public int ChangeType;
    public IReadOnlyList<int> Node_UnlockType = [];
    public IReadOnlyList<int> Node_UnlockCost = [];

    public override int GetID() => id;

    public string GetCost(bool isPlanB) => isPlanB ? Node_Cost_B : Node_Cost;
}
