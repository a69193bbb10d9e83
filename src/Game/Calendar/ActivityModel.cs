using Quillo.Engine.Content;
using Quillo.Game.Data;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Events;
using Quillo.Game.Net;
using Quillo.Game.Sdk.Assets.Downloads;
using Quillo.Game.Sdk.Assets.Versions;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.UI.Common;
using Quillo.Protocol;

namespace Quillo.Game.Calendar;

/// <summary>Asks the game server which events there are, and gives each of them its part of the answer.</summary>
public sealed class ActivityModel() : ActivityResHotUpdate(ActivityResType.Activity)
{
    private readonly Dictionary<EActivityType, ActivityCheckData> _applied = [];
    private string _fetchedTime = "";
    private bool _isAsking;

    /// <summary>Whether the server has said which events there are.</summary>
    public bool HasList => _fetchedTime.Length > 0;

    /// <summary>
    /// Keeps the list of events up to date, and their files. The server is not asked again while its last answer is fresh.
    /// </summary>
    /// <param name="anew">Asks in any case.</param>
    /// <param name="ended">Hears whether the server has sent the list.</param>
    public void RequestActivityInfosFromServer(bool anew = false, Action<bool>? ended = null)
    {
        TryPullActivityRes();
        var coolDown = Manager<GameConfigManager>.Instance.GlobalConfig.SeverActivityDataFetchCD;
        if (_isAsking || !Manager<APIManager>.Instance.HasLogin || (!anew && CommonUtils.IsLocalConfigValid(_fetchedTime, coolDown)))
        {
            ended?.Invoke(false);
            return;
        }

        _isAsking = true;
        Manager<APIManager>.Instance.Send<CGetResActivities, SGetResActivities>(
            new CGetResActivities { Platform = Platform.Google, Version = (ulong)Manager<VersionManager>.Instance.GetVersionCode() },
            answer =>
            {
                OnAnswer(answer);
                ended?.Invoke(true);
            },
            (code, text, _) =>
            {
                _isAsking = false;
                Stage.Log.Warn($"The events could not be fetched: {code}, {text}");
                ended?.Invoke(false);
            });
    }

    /// <summary>Whether all conditions hold for the player.</summary>
    /// <param name="openTypes">
    /// 1 and 5 compare the highest level, 3 and 4 the seconds since the installation, 2 asks who pays, 6 wants the pack for
    /// beginners to be over.
    /// </param>
    /// <param name="openParams">A number for each condition.</param>
    public static bool CheckOpenType(IReadOnlyList<int> openTypes, IReadOnlyList<int> openParams)
    {
        for (var i = 0; i < openTypes.Count; i++)
        {
            if (!Holds(openTypes[i], openParams.ElementAtOrDefault(i)))
                return false;
        }

        return true;
    }

    /// <summary>The same for numbers in texts, such as "1,2". An empty text asks for nothing.</summary>
    public static bool CheckOpenType(string? openTypes, string? openParams) =>
        string.IsNullOrEmpty(openTypes)
        || string.IsNullOrEmpty(openParams)
        || CheckOpenType(CommonUtils.StringToIntList(openTypes), CommonUtils.StringToIntList(openParams));

    /// <summary>Takes a list of events. One that can't be read leaves the others alone, and is tried again with the next list.</summary>
    public void ParseActivityServerData(SGetResActivities list)
    {
        foreach (var record in list.Activities)
            Stage.Guard(record, Apply);
        CheckActivityResState();
        TryPullActivityRes();
    }

    private static bool Holds(int type, int number)
    {
        var common = Manager<StorageManager>.Instance.GetStorage<StorageCommon>();
        var highest = IPlayerProgress.Current.MainMaxLevel;
        var age = Clock.Since(common.InstalledAt) / 1000;
        return type switch
        {
            1 => highest >= number,
            2 => number is not (1 or 2) || common.RevenueUSDCents > 0 == (number == 1),
            3 => age >= number,
            4 => age <= number,
            5 => highest < number,
            6 => Engine.Stage.Current.Services.Find<IBeginnerOffers>() is not { IsStarterPackOpen: true },
            _ => true,
        };
    }

    /// <summary>Both become parts of paths, of files and of windows.</summary>
    private static void CheckName(string name)
    {
        if (name == ".." || name.AsSpan().ContainsAny('/', '\\'))
            throw new UnsafePathException(name);
    }

    private void OnAnswer(SGetResActivities answer)
    {
        _isAsking = false;
        ParseActivityServerData(answer);
        _fetchedTime = $"{Clock.DeviceNow / 1000}";
    }

    private void Apply(ResActivity record)
    {
        if (!Enum.GetNames<EActivityType>().Contains(record.ActivityType))
        {
            Stage.Log.Warn($"Parse activity type from server error, activity id : {record.ActivityId}, activity type : {record.ActivityType}");
            return;
        }

        var type = Enum.Parse<EActivityType>(record.ActivityType);
        var news = new ActivityCheckData(record.ActivityId, record.StartTime, record.EndTime, record.RewardEndTime, record.ManualEnd);
        if (_applied.GetValueOrDefault(type) == news)
            return;
        CheckName(record.ActivityId);
        CheckName(record.ActivitySubType);
        if (!record.ManualEnd)
            SetFiles(record.ActivityId, record.ResourcePath);
        Stage.Services.Find<IActivityReceiver>()?.Receive(type, record);
        _applied[type] = news;
        Manager<EventDispatcher>.Instance.DispatchEvent(new ActivityUpdateEvent());
    }

    /// <summary>What was last heard of a kind of event.</summary>
    private sealed record ActivityCheckData(string ActivityId, ulong StartTime, ulong EndTime, ulong RewardEndTime, bool ManualEnd);
}
