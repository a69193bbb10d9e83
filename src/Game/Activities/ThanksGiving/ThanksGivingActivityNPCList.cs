namespace Quillo.Game.Activities.ThanksGiving;

/// <summary>A figure that comes with a basket of leaves.</summary>
public sealed class ThanksGivingActivityNPCList
{
    public string NpcNameList { get; set; } = "";
}
