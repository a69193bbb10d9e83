namespace Quillo.Game.Data.Rows.Settings;

/// <summary>A step of what opens by itself at home. The rows stand in their order.</summary>
public sealed class TablePopUiSort : TableBase
{
    public int id;

    /// <summary>The class of the step, or the name that an event gives it.</summary>
    [PopStep] public string PopUiEnum = "";

    public PopKind Kind;

    /// <summary>What the player sees, for who reads the table.</summary>
    public string UIDes = "";

    public override int GetID() => id;
}
