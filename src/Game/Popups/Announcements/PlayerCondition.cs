/*
 * Tests a JSON condition against the player's save, account and build. Fits parses the text and
 * asks Holds about one member after another until one fails. A member with an unknown name holds,
 * so it shuts nobody out, and an object without members fits everybody.
 */
using System.Globalization;
using System.Text.Json;
using Quillo.Engine;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Sdk.Core.Native;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Protocol;

namespace Quillo.Game.Popups.Announcements;

/// <summary>For whom an announcement is meant: an object whose members all have to fit the player.</summary>
public static class PlayerCondition
{
    private const Platform Build = Platform.Google;

    /// <summary>An empty text fits everybody. One that can't be read fits nobody.</summary>
    public static bool Fits(string json)
    {
        if (json.Length == 0)
            return true;
        try
        {
            using var condition = JsonDocument.Parse(json);
            // A root that is no object, or a value of the wrong kind, throws
            // InvalidOperationException, which ends below as a condition that fits nobody.
            return condition.RootElement.EnumerateObject().All(Holds);
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException or FormatException)
        {
            Stage.Current.Log.Warn($"The condition {json} can't be read: {failure.Message}");
            return false;
        }
    }

    /// <summary>
    /// Both ends of createdTimeRange count: [100, 200] takes in 100 and 200. For isPaid, the
    /// comparison with 0 is made before the one with the member's value.
    /// </summary>
    private static bool Holds(JsonProperty member)
    {
        var save = Manager<StorageManager>.Instance.GetStorage<StorageCommon>();
        return member.Name switch
        {
            "createdTimeRange" => member.Value[0].GetUInt64() <= save.InstalledAt && save.InstalledAt <= member.Value[1].GetUInt64(),
            "isFacebook" => member.Value.GetBoolean() == Manager<AccountManager>.Instance.HasBindFacebook,
            "isPaid" => member.Value.GetBoolean() == save.RevenueUSDCents > 0,
            "platform" => member.Value.GetInt32() == (int)Build,
            "maxNativeVersion" => IsOlder(member.Value),
            _ => true,
        };
    }

    /// <summary>The announcement tells of a newer version.</summary>
    private static bool IsOlder(JsonElement versions) =>
        !versions.TryGetProperty($"{(int)Build}", out var version)
        || OrvaneNativeBridge.VersionCode < long.Parse($"{version}", CultureInfo.InvariantCulture);
}
