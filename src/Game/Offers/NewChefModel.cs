namespace Quillo.Game.Offers;

/// <summary>More gems with the first purchase of each pack. There is no such offer yet.</summary>
public sealed class NewChefModel
{
    public bool IsDead => true;

    public bool CheckIfCanOpen() => false;
}
