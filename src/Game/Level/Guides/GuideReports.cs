/*
 * Turns progress through level guides into analytics events by looking ids up in three fixed
 * tables. SendBegun and SendDone share Send, which searches the table it is handed for the step's
 * id and sends the event found there; SendEnded searches by the id of the whole group instead. An
 * id without an entry sends nothing, so a new guide stays unreported until it is entered here. The
 * tables are only read after they are built, and no call depends on an earlier one.
 */
using System.Globalization;
using Quillo.Game.Analytics;

namespace Quillo.Game.Level.Guides;

/// <summary>Tells the record of events how far players follow the guides of levels.</summary>
internal static class GuideReports
{
    /// <summary>
    /// Chooses what goes along with an event. The two food kinds include the level as well: step
    /// 901 sends level and dropped food, step 301 the level alone, step 103 neither.
    /// </summary>
    private enum Facts
    {
        None,
        Level,
        DroppedFood,
        BurntFood,
    }

    /// <summary>
    /// Keyed by step id. Steps 272 and 4107 share one event type and send no facts, so their
    /// reports can't be told apart. A repeated key would not throw here: the later entry would
    /// silently replace the earlier one.
    /// </summary>
    private static readonly Dictionary<int, (GameEventType Type, Facts Facts)> Begun = new()
    {
        [103] = (GameEventType.GAME_EVENT_FTE_POP_DRUMSTICK, Facts.None),
        [105] = (GameEventType.GAME_EVENT_FTE_DRUMSTICK_DONE, Facts.None),
        [106] = (GameEventType.GAME_EVENT_FTE_POP_VEGE, Facts.None),
        [107] = (GameEventType.GAME_EVENT_FTE_DRUMSTICK_VEGE_READY, Facts.None),
        [111] = (GameEventType.GAME_EVENT_FTE_POP_COKE_READY, Facts.None),
        [201] = (GameEventType.GAME_EVENT_TIME_MODE_TUTORIAL_6_1, Facts.None),
        [272] = (GameEventType.GAME_EVENT_FTE_COMBO_START_8_1, Facts.None),
        [301] = (GameEventType.GAME_EVENT_FTE_FAIL_THROW_FOOD, Facts.Level),
        [401] = (GameEventType.GAME_EVENT_FTE_FAIL_BURN_FOOD, Facts.Level),
        [502] = (GameEventType.GAME_EVENT_FTE_FAIL_CUSTOMER_LEAVE, Facts.Level),
        [601] = (GameEventType.GAME_EVENT_LIKE_GOAL_TUTORIAL_7_1, Facts.None),
        [901] = (GameEventType.GAME_EVENT_FTE_POP_DOUBLE_CLICK_FOOD, Facts.DroppedFood),
        [1001] = (GameEventType.GAME_EVENT_FTE_POP_BURN_FOOD, Facts.BurntFood),
        [1101] = (GameEventType.GAME_EVENT_FTE_POP_CANDY_TUTORIAL, Facts.None),
        [1105] = (GameEventType.GAME_EVENT_FTE_POP_USE_CANDY_TUTORIAL, Facts.None),
        [1107] = (GameEventType.GAME_EVENT_FTE_POP_AUTO_USE_CANDY, Facts.None),
        [1201] = (GameEventType.GAME_EVENT_FTE_POP_CAKE_TUTORIAL, Facts.None),
        [4107] = (GameEventType.GAME_EVENT_FTE_COMBO_START_8_1, Facts.None),
        [4113] = (GameEventType.GAME_EVENT_FTE_COMBO_HIGHLIGHT_DISH1_8_1, Facts.None),
        [4114] = (GameEventType.GAME_EVENT_FTE_COMBO_HIGHLIGHT_DISH2_8_1, Facts.None),
        [4115] = (GameEventType.GAME_EVENT_FTE_COMBO_HIGHLIGHT_DISH3_8_1, Facts.None),
    };

    /// <summary>
    /// Separate from the table of begun steps because one id may report both moments, as 103 does,
    /// or only one: 201 is reported when it begins, 903 when it is done.
    /// </summary>
    private static readonly Dictionary<int, (GameEventType Type, Facts Facts)> Done = new()
    {
        [103] = (GameEventType.GAME_EVENT_FTE_TAP_DRUMSTICK, Facts.None),
        [105] = (GameEventType.GAME_EVENT_FTE_TAP_DRUMSTICK_READY, Facts.None),
        [106] = (GameEventType.GAME_EVENT_FTE_TAP_VEGE, Facts.None),
        [107] = (GameEventType.GAME_EVENT_FTE_SERVE_DRUMSTICK_VEGE, Facts.None),
        [111] = (GameEventType.GAME_EVENT_FTE_TAP_SERVE_COKE, Facts.None),
        [903] = (GameEventType.GAME_EVENT_FTE_THROW_FOOD, Facts.DroppedFood),
        [1003] = (GameEventType.GAME_EVENT_FTE_THROW_BURNED_FOOD, Facts.BurntFood),
        [1106] = (GameEventType.GAME_EVENT_FTE_TAP_USE_CANDY, Facts.None),
        [1506] = (GameEventType.GAME_EVENT_FTE_COMPLETE_TUTORIAL_9_1, Facts.None),
        [4113] = (GameEventType.GAME_EVENT_FTE_COMBO_TAP_DISH1_8_1, Facts.None),
        [4114] = (GameEventType.GAME_EVENT_FTE_COMBO_TAP_DISH2_8_1, Facts.None),
        [4115] = (GameEventType.GAME_EVENT_FTE_COMBO_TAP_DISH3_8_1, Facts.None),
        [4116] = (GameEventType.GAME_EVENT_FTE_COMBO_END_8_1, Facts.None),
        [4201] = (GameEventType.GAME_EVENT_FTE_TAP_EGG_LEVEL_2_1, Facts.None),
    };

    /// <summary>
    /// Keyed by group id, not step id. Group 11 sends the same event type as step 1106 does when
    /// done.
    /// </summary>
    private static readonly Dictionary<int, GameEventType> Ended = new()
    {
        [11] = GameEventType.GAME_EVENT_FTE_TAP_USE_CANDY,
        [12] = GameEventType.GAME_EVENT_FTE_TAP_USE_CAKE,
        [13] = GameEventType.GAME_EVENT_COMPLETE_TUTORIAL_16_1,
        [14] = GameEventType.GAME_EVENT_COMPLETE_TUTORIAL_5_1,
    };

    public static void SendBegun(GGStep step, int levelId, GuideGameEvent trigger) => Send(Begun, step, levelId, trigger);

    public static void SendDone(GGStep step, int levelId, GuideGameEvent trigger) => Send(Done, step, levelId, trigger);

    public static void SendEnded(GGGroup group)
    {
        if (Ended.TryGetValue(group.Id, out var type))
            QuilloBI.SendGameEvent(type);
    }

    private static void Send(Dictionary<int, (GameEventType Type, Facts Facts)> reports, GGStep step, int levelId, GuideGameEvent trigger)
    {
        if (!reports.TryGetValue(step.StepId, out var report))
            return;
        var food = report.Facts switch
        {
            Facts.DroppedFood => Text(trigger.DropFoodId),
            Facts.BurntFood => Text(trigger.BurnFoodId),
            _ => null,
        };
        // The food id comes from the event that triggered the step. If that event never set it,
        // the id is 0 and "0" is sent, not null; null means that the entry asks for no food.
        QuilloBI.SendGameEvent(report.Type, report.Facts == Facts.None ? null : Text(levelId), food);
    }

    /// <summary>
    /// The invariant culture keeps the text the same whatever the language of the device.
    /// </summary>
    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
