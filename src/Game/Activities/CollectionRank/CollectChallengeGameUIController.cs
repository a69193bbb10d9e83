using Quillo.Game.Activities.Windows;
using Quillo.Game.Level.Guests;
using Quillo.Game.Sounds;

namespace Quillo.Game.Activities.CollectionRank;

/// <summary>Counts the smiles of a level. They fly here from the orders of happy guests.</summary>
public sealed class CollectChallengeGameUIController : GatheredCounter
{
    protected override string Picture => CollectionRankActivityModel.Smile;

    protected override float Scale => 0.6f;

    /// <param name="customer">Who smiles.</param>
    /// <param name="count">All smiles of the level until now.</param>
    public void FlySmile(Customer customer, int count)
    {
        if (customer.OrderController.SmileTS is not { } smile)
            return;
        smile.SetActive(false);
        Fly(smile.Transform.Position, count);
    }

    protected override void Land(int count)
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.get_like);
        base.Land(count);
    }
}
