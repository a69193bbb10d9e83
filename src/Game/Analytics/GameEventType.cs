namespace Quillo.Game.Analytics;

/// <summary>The game events that analytics counts, by their numbers in its messages.</summary>
public enum GameEventType
{
    GAME_EVENT_FTE_ENTER_ROOM = 36,
    GAME_EVENT_LOADING_PROGRESS_LEVEL = 42,
    GAME_EVENT_FTE_FIRST_ENTER_LEVEL_1_1 = 45,
    GAME_EVENT_FTE_ENTER_LEVEL_1_1 = 50,
    GAME_EVENT_LOADING_PROGRESS_BACKROOM = 68,
    GAME_EVENT_FTE_BLUE_PRINT_START = 89,
    GAME_EVENT_FTE_ENTER_LEVEL_2_1 = 107,
    GAME_EVENT_ENTER_NEW_ROOM = 217,
    GAME_EVENT_PHONE_LEVEL = 312,
}
