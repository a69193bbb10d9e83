namespace Quillo.Game.States;

/// <summary>Where the player is while a state lasts. The curtains and many features go by it.</summary>
public enum GamePlace
{
    None,
    Login,
    Home,
    Map,
    Kitchen,

    /// <summary>Nowhere, while the home changes as a whole.</summary>
    Between,
}
