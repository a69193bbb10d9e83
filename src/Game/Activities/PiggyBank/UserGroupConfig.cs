using Quillo.Game.Offers.PaymentGroups;

namespace Quillo.Game.Activities.PiggyBank;

/// <summary>The chain of banks for players who have paid alike.</summary>
public sealed class UserGroupConfig : SaleUserGroupConfig
{
    /// <summary>The chain's first link.</summary>
    public int PiggyListId { get; set; }
}
