namespace Quillo.Game.Data.Rows.Settings;

/// <summary>A field of the wheel of fortune.</summary>
public sealed class TableWheel : TableBase
{
    public int id;

    public int Item_ID;
    public int Item_num;
    public int Weights_f;
    public int Weight_p;
    public int Weights_free;

    public override int GetID() => id;
}
