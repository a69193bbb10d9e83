namespace Quillo.Game.Ads;

/// <summary>Whether something speaks against an ad at a place now.</summary>
public delegate bool FailDelegate(string placementId);
