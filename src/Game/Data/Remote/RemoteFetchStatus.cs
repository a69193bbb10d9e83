namespace Quillo.Game.Data.Remote;

public enum RemoteFetchStatus
{
    Success,

    /// <summary>An earlier request is still on its way.</summary>
    Pending,

    /// <summary>The service wants fewer requests.</summary>
    Throttled,

    Failed,
}
