namespace Quillo.Game.Popups;

/// <summary>What a prompt at home asks of the player.</summary>
public enum PopupType
{
    LikeUs,
    RateUs,
    BindFacebook,
}
