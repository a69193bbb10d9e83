namespace Quillo.Game.Data.Rows.Settings;

/// <summary>A number that features ask for by key.</summary>
public sealed class TableGlobal_Config_Number : TableBase
{
    public int id;

    public string oldkey = "";
    [OneOf(typeof(ColorGlobalNumberConfigKey))] public string key = "";
    public float value;
    public string desc = "";

    public override int GetID() => id;
}
