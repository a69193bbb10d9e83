using Quillo.Game.Data;
using Quillo.Game.Offers.PaymentGroups;

namespace Quillo.Game.Activities.PiggyBank;

/// <summary>The chain of banks for players who have paid alike.</summary>
public sealed class UserGroupConfig : SaleUserGroupConfig
{
    /// <summary>The chain's first link.</summary>
    [Row("piggylist")] public int PiggyListId { get; set; }
}
