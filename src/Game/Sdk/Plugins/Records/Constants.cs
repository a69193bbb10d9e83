namespace Quillo.Game.Sdk.Plugins.Records;

/// <summary>Fixed values of the layer.</summary>
public static class Constants
{
    /// <summary>Stands between the fields of a record that travels as a text.</summary>
    public const char StructDelimiter = '\u0001';

    /// <summary>Stands between the parts of a message of a plug-in.</summary>
    public const char EngineSendMessageDelimiter = '\u0002';

    public const string EventTypePurchase = "inAppPurchase";
    public const string EventTypeLogin = "login";
    public const string EventTypeLaunch = "launchApp";

    /// <summary>So many seconds a provider rests between two requests for ads.</summary>
    public const float GlobalAdRequestCD = 30;

    /// <summary>On the way to a level, and after a lost one.</summary>
    public static IReadOnlyList<string> Placements { get; } = ["InTheMap", "GameFailed"];
}
