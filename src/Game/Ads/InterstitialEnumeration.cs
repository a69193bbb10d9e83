namespace Quillo.Game.Ads;

/// <summary>Where in the game a clip may show that the player did not ask for.</summary>
public enum InterstitialEnumeration
{
    E_EnterGame = 0,

    /// <summary>The player comes back to the game.</summary>
    E_Background = 1,

    /// <summary>The player comes back to the home after a level.</summary>
    E_ReturnChooseScene = 2,
    E_DailyTaskReward = 3,
    E_PopupClose = 4,
}
