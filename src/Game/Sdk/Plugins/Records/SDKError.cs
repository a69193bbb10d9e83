namespace Quillo.Game.Sdk.Plugins.Records;

/// <summary>What became of a call to an outside service.</summary>
/// <param name="Err">The layer's own code.</param>
/// <param name="ChannelErrno">The service's code.</param>
/// <param name="ErrMsg">The reason, for the log.</param>
public sealed record SDKError(SDKErrorCode Err = SDKErrorCode.Success, int ChannelErrno = 0, string ErrMsg = "")
{
    public static SDKError None { get; } = new();

    public override string ToString() => $"[SDKPluginError err({(int)Err}), channelErrno({ChannelErrno}), errmsg({ErrMsg})]";
}
