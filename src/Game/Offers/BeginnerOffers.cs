/*
 * Sums up two offer models for beginners: AreOver holds only when both are dead and neither can
 * open, so a dead offer that could open still counts as running.
 */
using Quillo.Game.Calendar;
using Quillo.Game.Offers.NewChef;
using Quillo.Game.Offers.Starter;

namespace Quillo.Game.Offers;

/// <inheritdoc/>
public sealed class BeginnerOffers : IBeginnerOffers
{
    private static StarterPackModel Starter => Manager<StarterPackModel>.Instance;

    private static NewChefModel NewChef => Manager<NewChefModel>.Instance;

    public bool IsStarterPackOpen => Starter.CheckIfCanOpen(isAuto: false);

    public bool AreOver => Starter.IsDead && !IsStarterPackOpen && NewChef.IsDead && !NewChef.CheckIfCanOpen();
}
