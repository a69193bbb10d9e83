using Quillo.Game.Data;

namespace Quillo.Game.Activities.ThanksGiving;

/// <summary>A figure that comes with a basket of leaves.</summary>
public sealed class ThanksGivingActivityNPCList
{
    [Guest] public string NpcNameList { get; set; } = "";
}
