/*
 * Carries the cleaning data of one room; its id is itself a room id, so
 * DataVisiter.GetRoomCleanCfg is asked with the room.
 */
namespace Quillo.Game.Data.Rows.Home;

/// <summary>What cleaning up a room costs and tells.</summary>
public sealed class TableRoom_Clean : TableBase
{
    [Room] public int id;

    /// <summary>
    /// The row's own id picks the folder here: id 3 looks under Room3.
    /// </summary>
    [Template("RoomRes/Prefabs/Room/Room{id}/*")] public string Clear_Room_Obj = "";
    [Price] public string Clear_Room_Cost = "";
    [Story] public int First_Finish_Dialog;
    [Text] public string Clear_Room_Name = "";

    public override int GetID() => id;
}
