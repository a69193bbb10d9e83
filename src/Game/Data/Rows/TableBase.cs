namespace Quillo.Game.Data.Rows;

/// <summary>
/// A row of the small tables in "configs/home". Its fields are named exactly like the members of the file.
/// Rows are shared: nobody changes them.
/// </summary>
public abstract class TableBase
{
    public virtual int GetID() => 0;
}
