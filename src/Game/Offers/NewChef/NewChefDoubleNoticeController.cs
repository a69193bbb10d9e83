namespace Quillo.Game.Offers.NewChef;

/// <summary>The first purchase of each pack brings twice the gems.</summary>
public sealed class NewChefDoubleNoticeController : NewChefNoticeController
{
    protected override void Fill()
    {
    }
}
