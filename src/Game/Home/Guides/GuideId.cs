namespace Quillo.Game.Home.Guides;

/// <summary>The guides that lead a new player through the first room, by their numbers in the save.</summary>
public enum GuideId
{
    None = 0,
    ForceEnterCooking = 1,
    FirstCleanClickBubble = 2,
    FirstShowBubble = 3,
    FirstClickBubble = 4,
    FirstDragBubble = 5,
    FirstClickGotoTinyGame = 6,
    SecondClickBubble = 7,
    SecondDragBubble = 8,
    FirstSelectItem = 9,
    ShowChapterEnterArrow = 10,
    FirstShowStarBubble = 11,
    FirstLackStar = 12,
    FinishLastRoomNode = 13,
}
