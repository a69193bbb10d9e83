namespace Quillo.Game.Data.Rows.Story;

/// <summary>One line of a story dialog.</summary>
public sealed class TableStory : TableBase
{
    public int id;

    public int next_id;
    public int role_id;
    public string look_id = "";
    public int position;
    public bool skip;
    public string en = "";
    public string desc = "";
    public bool hideforeground;
    public int background;
    public string phone_anim_state = "";
    public string phone_portrait = "";
    public string phone_name = "";
    public string sound = "";
    public bool sound_loop;
    public int sound_state;

    public override int GetID() => id;
}
