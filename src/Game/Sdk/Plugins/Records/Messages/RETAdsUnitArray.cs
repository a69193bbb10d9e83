using Quillo.Game.Sdk.Plugins.Ads;

namespace Quillo.Game.Sdk.Plugins.Records.Messages;

/// <summary>All ads that are there.</summary>
public sealed record RETAdsUnitArray(IReadOnlyList<AdsUnitDefine> Units);
