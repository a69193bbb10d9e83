using System.Globalization;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Main;
using Quillo.Game.Systems;
using Quillo.Game.UI.Windows;
using Quillo.Game.Utilities;

namespace Quillo.Game.Popups;

/// <summary>Remembers in the save when each prompt may come again. Whoever says "later" is left in peace for a while.</summary>
public sealed class PopupSubSystem : GlobalSystem<PopupSubSystem>, IInitable
{
    private const string Format = "yyyy-MM-dd HH:mm:ss";
    private const int DaysOfPeace = 7;

    private static StorageCommonData Save => Manager<StorageManager>.Instance.GetStorage<StorageMain>().CommonData;

    /// <summary>The player's own time before which a prompt does not come again; null when it may come at once.</summary>
    public DateTime? GetNextPopupTime(PopupType type) =>
        DateTime.TryParseExact(Read(type), Format, CultureInfo.InvariantCulture, DateTimeStyles.None, out var time) ? time : null;

    public void SetNextPopupTime(PopupType type, DateTime time)
    {
        var text = time.ToString(Format, CultureInfo.InvariantCulture);
        switch (type)
        {
            case PopupType.LikeUs:
                Save.LastPopupLikeUs = text;
                break;
            case PopupType.RateUs:
                Save.LastPopupRateUs = text;
                break;
            case PopupType.BindFacebook:
                Save.LastPopupConnectFacebook = text;
                break;
        }
    }

    public bool IsDue(PopupType type) => GetNextPopupTime(type) is not { } time || time <= TimeUtils.LocalNow;

    /// <summary>A prompt that has just opened does not come again soon.</summary>
    /// <returns>Whether it has opened, for the step that has asked.</returns>
    internal bool PutOff(PopupType type, bool hasOpened)
    {
        if (hasOpened)
            SetNextPopupTime(type, TimeUtils.LocalNow.AddDays(DaysOfPeace));
        return hasOpened;
    }

    private static string? Read(PopupType type) => type switch
    {
        PopupType.LikeUs => Save.LastPopupLikeUs,
        PopupType.RateUs => Save.LastPopupRateUs,
        _ => Save.LastPopupConnectFacebook,
    };
}
