using Quillo.Game.Analytics;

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
                room.GetUnGetDiamondItemCount()));
        }
    }
}
