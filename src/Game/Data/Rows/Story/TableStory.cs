/*
 * Holds one dialog line as plain data. Its next_id is marked as the id of a story, so lines are
 * linked by id rather than by their order in the table.
 */
namespace Quillo.Game.Data.Rows.Story;

/// <summary>One line of a story dialog.</summary>
public sealed class TableStory : TableBase
{
    public int id;

    [Story] public int next_id;
    [Row("story_role")] public int role_id;
    [Look] public string look_id = "";
    public int position;
    public bool skip;
    [Text] public string en = "";
    public string desc = "";
    public bool hideforeground;
    public int background;
    [OneOf("ring", "talk")] public string phone_anim_state = "";
    [Look] public string phone_portrait = "";
    [Text] public string phone_name = "";
    [Sound] public string sound = "";
    public bool sound_loop;
    public int sound_state;

    public override int GetID() => id;
}
