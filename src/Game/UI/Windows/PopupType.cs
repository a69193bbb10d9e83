namespace Quillo.Game.UI.Windows;

/// <summary>What a prompt at home asks of the player.</summary>
public enum PopupType
{
    LikeUs,
    RateUs,
    BindFacebook,
}
