/*
 * Tells listeners of CheckUpdateEvent whether the check has started, finished or failed.
 */
namespace Quillo.Game.Sdk.Core.Events.Services;

public enum CheckUpdateEventType
{
    CHECK_UPDATE_EVENT_TYPE_START = 0,
    CHECK_UPDATE_EVENT_TYPE_FINISH = 1,
    CHECK_UPDATE_EVENT_TYPE_FAILURE = 2,
}
