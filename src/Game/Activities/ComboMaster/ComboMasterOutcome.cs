namespace Quillo.Game.Activities.ComboMaster;

/// <summary>What a won level has brought for the event.</summary>
/// <param name="Target">The combo that wins a spoon; 0 when there was none to win.</param>
/// <param name="Combo">The longest one of the level.</param>
/// <param name="GotNewSpoon">It was long enough.</param>
/// <param name="Spoons">All that the player has now.</param>
/// <param name="Goal">The chest to which the spoon counts.</param>
/// <param name="Chest">The chest that has opened, which the player has not seen yet.</param>
public sealed record ComboMasterOutcome(
    int Target,
    int Combo,
    bool GotNewSpoon,
    int Spoons,
    ComboMasterActivityChestConfig Goal,
    ComboMasterActivityChestConfig? Chest);
