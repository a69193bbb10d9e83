namespace Quillo.Game.Data.Rows.Home;

/// <summary>A player level; ids run from 1 without gaps.</summary>
public sealed class TableUser_Level : TableBase
{
    public int id;

    public int SumExp;
    [Rewards] public string LevelReward = "";
    public string beizhu = "";

    public override int GetID() => id;
}
