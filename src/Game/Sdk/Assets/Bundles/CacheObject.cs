namespace Quillo.Game.Sdk.Assets.Bundles;

/// <param name="Asset">What was loaded.</param>
/// <param name="Time">When, in seconds of game time.</param>
internal readonly record struct CacheObject(object Asset, double Time);
