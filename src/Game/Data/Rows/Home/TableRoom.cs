/*
 * Carries the settings of one room, which DataVisiter.GetRoomCfg finds by the id that GetID
 * returns. Columns with an attribute name other content, such as stories, places and texts; the
 * rest are plain values.
 */
namespace Quillo.Game.Data.Rows.Home;

/// <summary>A room of the home.</summary>
public sealed class TableRoom : TableBase
{
    public int id;

    public int RoomRes_id;
    [Text] public string Room_Name = "";
    [Sprite("MapAtlas/*")] public string Room_PicRes = "";
    public string Photo_light = "";
    /// <summary>
    /// RoomRes_id, not id, picks the folder: with RoomRes_id 7 and the cell "A", the whole name is
    /// RoomRes/Prefabs/Room/Room7/A.
    /// </summary>
    [Template("RoomRes/Prefabs/Room/Room{RoomRes_id}/*")] public string Room_Mod_Res = "";
    [Story] public int First_Enter_Dialog;
    [Story] public int First_Enter_Blueprint;
    [Story] public int First_Finish_Dialog;
    [Story] public int First_After_Replay_Dialog;
    public string Room_Camera1 = "";
    public string Room_Camera2 = "";
    public string Room_Camera3 = "";
    public int Env_LightingSource;
    public string Intensity_Multiplier = "";
    public string Room_ActType = "";
    [Rewards] public string Room_RewardBasic = "";
    [Place] public int Start_Node;

    /// <summary>First node of a room that follows plan B.</summary>
    [Place] public int Start_Node_B;

    public override int GetID() => id;
}
