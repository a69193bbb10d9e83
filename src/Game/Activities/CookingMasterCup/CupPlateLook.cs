namespace Quillo.Game.Activities.CookingMasterCup;

/// <summary>How a level of the cup stands.</summary>
internal enum CupPlateLook
{
    Locked = 0,
    Next = 1,
    Won = 2,
}
