namespace Quillo.Engine.Web;

/// <summary>Why a request has no answer, or only a part of one.</summary>
public enum WebFailure
{
    /// <summary>The server can't be reached, or the connection broke.</summary>
    Error,

    /// <summary>The caller, or the end of the game, stopped it.</summary>
    Aborted,

    /// <summary>No connection came about in time.</summary>
    ConnectionTimedOut,

    /// <summary>The whole exchange, the body included, took too long.</summary>
    TimedOut,
}
