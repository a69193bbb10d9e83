using System.Security.Cryptography;
using Quillo.Engine.Preferences;
using Quillo.Game.Sdk.Core.Ciphers;
using Quillo.Game.Sdk.Core.Logging;

namespace Quillo.Game.Sdk.Core.Utilities;

public static partial class Utils
{
    /// <summary>Keeps a text on the device so that only this installation can read it.</summary>
    public static void SaveToLocal(string key, string data) => Manager<PreferenceStore>.Instance.SetString(
        key, Convert.ToBase64String(Manager<RijndaelManager>.Instance.EncryptStringToBytes(data)));

    /// <summary>What was kept under a key, or the fallback when nothing was or nobody can read it any more.</summary>
    public static string ReadFromLocal(string key, string defaultData = "")
    {
        var preferences = Manager<PreferenceStore>.Instance;
        if (!preferences.HasKey(key))
            return defaultData;
        try
        {
            return Manager<RijndaelManager>.Instance.DecryptStringFromBytes(Convert.FromBase64String(preferences.GetString(key)));
        }
        catch (Exception failure) when (failure is FormatException or CryptographicException or ArgumentException)
        {
            DebugUtil.LogError("The text kept as {0} can't be read: {1}", key, failure.Message);
            return defaultData;
        }
    }
}
