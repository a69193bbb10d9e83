namespace Quillo.Game.UI.Rewards;

/// <summary>What the public reward window shows. The player holds the rewards already.</summary>
public readonly record struct RewardWindowData(RewardViewType ViewType, IReadOnlyList<FlyAnimationData> Rewards)
{
    /// <summary>The currency bar goes when all has landed.</summary>
    public bool HideCurrencyFinish { get; init; }

    /// <summary>The window below stays open. It has hidden the home's buttons, and shows them again itself.</summary>
    public bool LiesOverWindow { get; init; }

    public bool FromAddEnergyAlert { get; init; }

    public bool FromHomeFreeDiamondsClaimPopup { get; init; }

    public bool FromStarterOrDailyPackGuide { get; init; }
}
