using Reason = Quillo.Game.Analytics.CommonMonetizationAdEventFailedReason;

namespace Quillo.Game.Ads.Rules;

/// <summary>What may speak against the ads of one kind, one check for each reason.</summary>
internal sealed class FailChecks
{
    private static readonly Reason[] Reasons = Enum.GetValues<Reason>();

    private readonly Dictionary<Reason, FailDelegate> _checks = [];

    /// <summary>The reason that is asked before all others, if any.</summary>
    public Reason First { get; init; }

    public void Register(Reason reason, FailDelegate fail) => _checks[reason] = fail;

    public bool Fails(Reason reason, string placementId) => _checks.TryGetValue(reason, out var fail) && fail(placementId);

    /// <summary>Asks in the order of the reasons and ends with the first that speaks against an ad; 0 when none does.</summary>
    public Reason FindReason(string placementId)
    {
        if (Fails(First, placementId))
            return First;
        foreach (var reason in Reasons)
        {
            if (reason != First && Fails(reason, placementId))
                return reason;
        }

        return Reason.COMMON_MONETIZATION_EVENT_REASON_AD_NONE;
    }
}
