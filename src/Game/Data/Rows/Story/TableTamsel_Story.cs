namespace Quillo.Game.Data.Rows.Story;

/// <summary>A story and what sets it off.</summary>
public sealed class TableTamsel_Story : TableBase
{
    public int id;

    [OneOf("1", "2", "3", "4", "5")] public int trigger_type;

    [Level(When = "trigger_type=1,2"), Room(When = "trigger_type=5")]
    public string trigger_param = "";

    [Story] public int storyid;

    /// <summary>The story that has to be told before this one; 0 for none.</summary>
    [Story] public int after;

    public override int GetID() => id;
}
