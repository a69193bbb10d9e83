namespace Quillo.Game.Data.Rows.Home;

/// <summary>A room of the home.</summary>
public sealed class TableRoom : TableBase
{
    public int id;

    public int RoomRes_id;
    public string Room_Name = "";
    public string Room_PicRes = "";
    public string Photo_light = "";
    public string Room_Mod_Res = "";
    public int First_Enter_Dialog;
    public int First_Enter_Blueprint;
    public int First_Finish_Dialog;
    public int First_After_Replay_Dialog;
    public string Room_Camera1 = "";
    public string Room_Camera2 = "";
    public string Room_Camera3 = "";
    public int Env_LightingSource;
    public string Intensity_Multiplier = "";
    public string Room_ActType = "";
    public string Room_RewardBasic = "";
    public int Start_Node;

    /// <summary>First node of a room that follows plan B.</summary>
    public int Start_Node_B;

    public override int GetID() => id;
}
