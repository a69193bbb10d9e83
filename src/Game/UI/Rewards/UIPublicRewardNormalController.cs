namespace Quillo.Game.UI.Rewards;

/// <summary>The rewards with nothing but a button to collect them.</summary>
public sealed class UIPublicRewardNormalController : UIPublicRewardController
{
    protected override string Panel => "UIPublicRewardNormal";

    protected override string Buttons => ConfirmButton;

    protected override string ConfirmButton => Panel + "/ConfirmButton";
}
