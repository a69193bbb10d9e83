namespace Quillo.Game.Home;

/// <summary>How the player comes to own a style of furniture.</summary>
public enum ItemUnlockType
{
    Common = 0,
    Diamond = 1,
    Video = 2,
}
