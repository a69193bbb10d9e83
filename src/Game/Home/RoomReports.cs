using System.Globalization;
using Quillo.Game.Analytics;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Sdk.Storage.Records.Main;

namespace Quillo.Game.Home;

/// <summary>Reports what players do at home.</summary>
public static class RoomReports
{
    extension(QuilloBI)
    {
        /// <summary>Reports what a player did to a room.</summary>
        /// <param name="feature">"enter_room", "change_style", "complete_room" and so on.</param>
        /// <param name="room">The room; nothing is reported without one.</param>
        /// <param name="itemId">The place, or 0.</param>
        /// <param name="styleId">The style that was chosen.</param>
        /// <param name="decisionTime">Seconds that the choice took.</param>
        /// <param name="starOffset">Star places that count as open although they were just furnished.</param>
        /// <param name="coinOffset">The same for the others.</param>
        /// <param name="isFromPlan">The place was chosen in the drawing of the room.</param>
        public static void SendDecoEvent(
            string feature,
            RoomLevel? room,
            int itemId = 0,
            int styleId = 0,
            int decisionTime = 0,
            int starOffset = 0,
            int coinOffset = 0,
            bool isFromPlan = false)
        {
            if (room is null)
                return;
            var starPlaces = room.GetUnFinishedStarNodeCount();
            QuilloBI.SendEvent(new Decoration(
                feature,
                room.GetID(),
                itemId,
                styleId,
                decisionTime,
                isFromPlan ? 2 : 1,
                coinOffset + room.GetUnFinishedNodeCount() - starPlaces,
                starOffset + starPlaces,
                room.GetUnGetVrItemCount(),
                room.GetUnGetDiamondItemCount(),
                CountAfterFinished(feature, room, itemId)));
        }
    }

    /// <summary>Counts in the save what players still do in a room in which nothing is left to furnish.</summary>
    private static int CountAfterFinished(string feature, RoomLevel room, int itemId)
    {
        if (!room.IsFinished)
            return 0;
        var save = Manager<StorageManager>.Instance.GetStorage<StorageMain>().Bi;
        return feature switch
        {
            "enter_room" => CountOn(save.EnterRoomCountAfterFinished, room.GetID()),
            "change_style" => CountOn(save.ChangeNodeCountAfterFinished, itemId),
            _ => 0,
        };
    }

    private static int CountOn(StorageDictionary<string, int> counts, int id)
    {
        var key = id.ToString(CultureInfo.InvariantCulture);
        return counts[key] = counts.GetValueOrDefault(key) + 1;
    }
}
