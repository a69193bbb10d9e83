using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Quillo.Engine;
using Quillo.Game.Sdk.Core.Ciphers;
using Quillo.Game.Sdk.Core.Logging;

namespace Quillo.Game.Sdk.Core.Settings;

/// <summary>
/// Reads the settings that came with the program. What a file leaves out has its usual value; only properties that can be
/// set keep theirs when they are read.
/// </summary>
public static class SettingsFile
{
    public static string PathOf(string name) => $"Settings/{name}.json";

    /// <summary>The settings of a class, from the file of the same name.</summary>
    public static T Read<T>(JsonTypeInfo<T> type)
        where T : class, new()
    {
        try
        {
            return Stage.Current.Assets.ReadText(PathOf(typeof(T).Name)) is { } text && JsonSerializer.Deserialize(text, type) is { } settings
                ? settings
                : new T();
        }
        catch (JsonException failure)
        {
            DebugUtil.LogError("The settings {0} can't be read: {1}", typeof(T).Name, failure.Message);
            return new T();
        }
    }

    /// <summary>A text that ships enciphered; null when there is none or it can't be deciphered.</summary>
    public static string? ReadEnciphered(string name)
    {
        try
        {
            return Manager<EncryptDecrypt>.Instance.Decrypt(Stage.Current.Assets.ReadText(EncipheredPathOf(name)));
        }
        catch (Exception failure) when (failure is FormatException or System.Security.Cryptography.CryptographicException)
        {
            DebugUtil.LogError("The settings {0} can't be deciphered: {1}", name, failure.Message);
            return null;
        }
    }

    public static string EncipheredPathOf(string name) => $"Settings/{name}.txt";
}
