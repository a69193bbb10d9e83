namespace Quillo.Game.Data.Rows.Settings;

/// <summary>A reward for turning the wheel often.</summary>
public sealed class TableWheelProgress_Reward : TableBase
{
    public int id;

    public int Open_Required_Count;
    public string Reward_Item_ID = "";

    public override int GetID() => id;
}
