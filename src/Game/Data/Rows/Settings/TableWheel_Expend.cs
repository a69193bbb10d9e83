namespace Quillo.Game.Data.Rows.Settings;

/// <summary>What a turn of the wheel costs.</summary>
public sealed class TableWheel_Expend : TableBase
{
    public int id;

    public int Expend_Item_ID;
    public int Expend_Item_num;

    public override int GetID() => id;
}
