/*
 * Checks the steps of the guides one by one, without regard to their neighbours. OtherTables hands
 * Check to the reader when it reads the guides.
 */
using Quillo.Game.Data.Rules;
using Quillo.Game.Level.Guides;

namespace Quillo.ContentBuild.Checking.Tables;

/// <summary>Guides of levels forgive every tap: none passes unheeded, and none holds the player for ever.</summary>
internal static class LessonRules
{
    /// <summary>
    /// The message in FindFault lists these as numbers, so both must change together.
    /// </summary>
    private static readonly GGEventTypeEnum[] Deeds =
    [
        GGEventTypeEnum.DropFood, GGEventTypeEnum.TouchSmallFoodButton, GGEventTypeEnum.TouchBigFoodButton, GGEventTypeEnum.TouchArea, GGEventTypeEnum.ProvideFood,
    ];

    public static IEnumerable<TableFault> Check(GGTables tables) =>
        from step in tables.Step
        let fault = FindFault(step)
        where fault is not null
        select new TableFault("step", $"StepId {step.StepId}", fault);

    /// <summary>
    /// The first arm that fits wins, so a step shows one fault at a time and the next only once
    /// that is mended. Steps with a hand come first; the last rule therefore only meets steps with
    /// neither hand nor mask. Such a step passes with a DelayEndTime above 0, or without one if it
    /// finishes Immediately.
    /// </summary>
    private static string? FindFault(GGStep step) => step switch
    {
        { Asks: true, HasMask: false } or { Asks: true, HoleBindType: GGHoleBindTypeEnum.None } => "a hand must show something: it needs HasMask and HoleBindType",
        { Asks: true } when !Deeds.Contains(step.FinishType) => "what a hand asks for must end it, so FinishType is 33, 43, 44, 45 or 49",
        { Asks: true, DelayEndTime: > 0 } => "what a hand asks for ends when it is done, so there is no DelayEndTime",
        { Asks: false, HasMask: true } when step.FinishType != GGEventTypeEnum.TouchAny => "without a hand, a tap anywhere must go on, so FinishType is 42",
        { Asks: false, HasMask: true, DelayEndTime: > 0 } => "who reads slowly must not lose the words, so there is no DelayEndTime",
        { HasMask: false, DelayEndTime: <= 0 } when step.FinishType != GGEventTypeEnum.Immediately => "what only waits must end by itself at last, so it needs DelayEndTime",
        _ => null,
    };
}
