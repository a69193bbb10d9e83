namespace Quillo.Game.Popups;

/// <summary>Shows, one after another, what opens by itself when the player has come home. Nothing does yet.</summary>
public sealed class PopUIManager
{
    /// <summary>The home has nothing more to show of its own.</summary>
    public void BindUiPop() => HasBegun = true;

    /// <summary>Whether the home has handed over to the windows that open by themselves.</summary>
    public bool HasBegun { get; private set; }
}
