namespace Quillo.Game.Analytics;

/// <summary>The reason of a change with its details. Whoever grants or takes something fills it in.</summary>
public readonly record struct ItemChangeReasonArgs(
    ItemChangeReason Reason,
    string Data1 = "",
    string Data2 = "",
    string Data3 = "",
    uint BoostId = 0,
    ulong CardId = 0);
