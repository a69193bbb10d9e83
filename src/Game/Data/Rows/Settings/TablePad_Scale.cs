namespace Quillo.Game.Data.Rows.Settings;

/// <summary>The scale of a window template on tablet-shaped screens.</summary>
public sealed class TablePad_Scale : TableBase
{
    public int id;

    [Window] public string Prefab_Name = "";
    public float Prefab_Scale;

    public override int GetID() => id;
}
