/*
 * Labels background work for its reader; AsyncTaskManager's first-in, first-out queue never
 * consults it.
 */
namespace Quillo.Game.Sdk.Core.Timers;

public enum Priority
{
    Low = 0,
    Normal = 1,
    High = 2,
}
