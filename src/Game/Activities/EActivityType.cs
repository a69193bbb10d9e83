namespace Quillo.Game.Activities;

/// <summary>The kinds of activities that a level can be played for.</summary>
public enum EActivityType
{
    NONE = 0,
    OPS_EVENT_TYPE_NO_DIE_CHALLENGE = 3,
    OPS_EVENT_TYPE_ENDLESS = 9,
    OPS_EVENT_TYPE_WIN_STREAK = 11,
    OPS_EVENT_TYPE_COLLECTION_RANK = 12,
    OPS_EVENT_TYPE_MYSTERY_BOX = 25,
    OPS_EVENT_TYPE_MASTER_CUP = 30,
}
