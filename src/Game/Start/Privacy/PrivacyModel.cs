using Quillo.Engine.Preferences;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Start.Privacy;

/// <summary>Knows whether the player has agreed to the terms. This device and the save both remember it.</summary>
public sealed class PrivacyModel
{
    /// <summary>The preference that says so.</summary>
    public const string AgreedKey = "GDPR";

    private readonly PreferenceStore _preferences = Manager<PreferenceStore>.Instance;

    private static StorageCook Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    public bool ShouldShowPrivacy()
    {
        if (_preferences.HasKey(AgreedKey))
            return false;
        if (!Save.Privacy_agreed)
            return true;
        SetPrivacyAgreed(true);
        return false;
    }

    public void SetPrivacyAgreed(bool agreed)
    {
        _preferences.SetInt(AgreedKey, 1);
        Save.Privacy_agreed = agreed;
    }

    /// <summary>Asks a new player; false when there is nothing to ask.</summary>
    public bool TryToShowPrivacy()
    {
        if (!ShouldShowPrivacy())
            return false;
        Manager<UIManager>.Instance.OpenCookingWindow("Common/PrivacyPolicy", UIWindowType.Normal);
        return true;
    }
}
