namespace Quillo.Engine.Web;

/// <summary>A request ended without an answer, or in the middle of one.</summary>
public sealed class WebFailureException(WebFailure reason, string address, Exception cause)
    : Exception($"{reason} at {address}: {cause.Message}", cause)
{
    public WebFailure Reason { get; } = reason;
}
