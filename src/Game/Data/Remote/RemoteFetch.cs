namespace Quillo.Game.Data.Remote;

/// <summary>How a request for fresh values ended.</summary>
/// <param name="Status">What came of it.</param>
/// <param name="Time">When the values came, or when a throttled service answers again.</param>
/// <param name="Reason">Why it failed, when that is known.</param>
public readonly record struct RemoteFetch(RemoteFetchStatus Status, DateTimeOffset Time = default, string Reason = "");
