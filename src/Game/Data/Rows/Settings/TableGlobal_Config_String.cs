namespace Quillo.Game.Data.Rows.Settings;

/// <summary>A text that features ask for by key.</summary>
public sealed class TableGlobal_Config_String : TableBase
{
    public int id;

    public string oldkey = "";
    public string key = "";
    public string value = "";
    public string desc = "";

    public override int GetID() => id;
}
