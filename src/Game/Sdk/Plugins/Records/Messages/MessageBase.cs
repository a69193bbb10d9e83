namespace Quillo.Game.Sdk.Plugins.Records.Messages;

/// <summary>What a plug-in tells the game.</summary>
public class MessageBase
{
    public MessageType Msg { get; set; }

    public string PluginId { get; set; } = "";

    /// <summary>What whoever asked has given along.</summary>
    public string Context { get; set; } = "";

    public SDKError? Error { get; set; }

    public void Clear() => (Msg, PluginId, Context, Error) = (MessageType.None, "", "", null);
}
