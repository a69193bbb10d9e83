using Quillo.Game.Sdk.Plugins.Ads;

namespace Quillo.Game.Sdk.Plugins.Records.Messages;

/// <summary>Asks for an ad before it is needed.</summary>
public sealed record PreloadAdsParam(string Placement, AD_Type Type);
