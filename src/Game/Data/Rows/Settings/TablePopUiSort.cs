namespace Quillo.Game.Data;

/// <summary>A window's place among the popups.</summary>
public sealed class TablePopUiSort : TableBase
{
    public int id;

    public string PopUiEnum = "";
    public string UIDes = "";

    public override int GetID() => id;
}
