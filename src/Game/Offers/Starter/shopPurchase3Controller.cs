using Quillo.Game.Store.Packs;

namespace Quillo.Game.Offers.Starter;

/// <summary>The basket tips, and all flies out.</summary>
public sealed class shopPurchase3Controller : PackRewardController;
