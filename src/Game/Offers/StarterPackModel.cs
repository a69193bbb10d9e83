namespace Quillo.Game.Offers;

/// <summary>The first offer that new players get. There is none yet, so it never stands in the way of others.</summary>
public sealed class StarterPackModel
{
    public bool IsDead => true;

    public bool CheckIfCanOpen(bool isAuto) => false;
}
