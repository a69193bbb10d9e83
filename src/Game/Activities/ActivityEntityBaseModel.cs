using System.Text.Json;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Analytics;
using Quillo.Game.Calendar;
using Quillo.Game.Data;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Languages;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Level;
using Quillo.Game.Level.Activities;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Activities;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Sequence;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;
using Quillo.Protocol;

namespace Quillo.Game.Activities;

/// <summary>
/// An event that the game server lets come and go. It knows its times, and hears of all in which it may have a part: an
/// event overrides what concerns it.
/// </summary>
/// <param name="folder">Of its windows in UI/Cooking.</param>
/// <param name="reportType">As reports call the kind of event.</param>
public abstract class ActivityEntityBaseModel(string folder, OpsEventType reportType) : LevelActivity
{
    /// <summary>Until the curtain has cleared the kitchen, and something that shows there is seen.</summary>
    protected const float CurtainSeconds = 0.5f;

    private const long Day = 24 * 3600 * 1000;

    /// <summary>Nobody wins a level faster, in milliseconds.</summary>
    private const long QuickestLevel = 30 * 1000;

    /// <summary>The round as the server has told of it last; null until then.</summary>
    public ResActivity? Told { get; private set; }

    public string ActivityId { get; private set; } = "";

    /// <summary>Milliseconds since 1970 by the server's clock, like the other times.</summary>
    public long StartTime { get; private set; }

    /// <summary>From now on it can't be played any more.</summary>
    public long EndTime { get; private set; }

    /// <summary>From now on its rewards can't be fetched any more.</summary>
    public long RewardEndTime { get; private set; }

    /// <summary>It was ended early.</summary>
    public bool ManualEnd { get; private set; }

    /// <summary>Chooses between looks of the same event; mostly empty.</summary>
    public string SubActivityType { get; private set; } = "";

    /// <summary>What its record in the save is called. Each round begins with a new one.</summary>
    public string StorageKey { get; private set; } = "";

    /// <inheritdoc/>
    public override bool IsActivityOpened =>
        Told is not null && !Manager<FSModel>.Instance.IsInFSHome && IsComplete && StartTime < Clock.ServerNow && Clock.ServerNow < EndTime && IsForPlayer;

    /// <summary>It is over, but what it has brought can still be fetched.</summary>
    public virtual bool IsActivityInReward => Told is not null && IsComplete && EndTime < Clock.ServerNow && Clock.ServerNow < RewardEndTime;

    /// <summary>Its button at home, made once; null for an event without one.</summary>
    public virtual LobbyButton? HomeButton => null;

    /// <summary>What it may open by itself at home, by the names in content/tables/home/popups.sheet.</summary>
    public virtual IReadOnlyDictionary<string, PopMethod> Popups =>
        field ??= new Dictionary<string, PopMethod> { ["Check" + folder] = new EventPopup(this, CheckActivityNoticePop) };

    /// <summary>By what the save remembers that the player was told of it.</summary>
    public virtual string Subject => folder;

    /// <summary>Since when there is something new to tell of it, as the device's clock shows it.</summary>
    public virtual long NewSince => Clock.OnDevice(StartTime);

    /// <summary>The player has begun, and may have won something.</summary>
    public bool IsBegun => IsUnderWay;

    protected string Folder => folder;

    /// <summary>The records of all events.</summary>
    protected static StorageCookActivity SavedEvents => Manager<StorageManager>.Instance.GetStorage<StorageCook>().ActivityDataNew;

    /// <summary>For whom the event opens; null while nobody has said so.</summary>
    protected virtual IEventRule? Rule => null;

    /// <summary>The event is meant for the player.</summary>
    protected virtual bool IsForPlayer => Rule is { } rule && ActivityModel.CheckOpenType(rule.OpenType, rule.OpenTypeParam);

    /// <summary>The player has begun already.</summary>
    protected virtual bool IsUnderWay => false;

    /// <summary>Whether it announces itself.</summary>
    protected virtual bool NeedsInvitation => !IsUnderWay;

    /// <summary>Which round of the event the player takes part in, for events that report it.</summary>
    protected virtual uint Round => 0;

    private bool IsComplete => !ManualEnd && Manager<ActivityModel>.Instance.IsActivityResourcesDownloaded(ActivityId);

    /// <summary>Takes what the server says of it. When its table can't be read, all stays as it was.</summary>
    public void InitFromServerData(ResActivity record)
    {
        ReadConfig(record.Config);
        AddTexts(record.Config);
        ActivityId = record.ActivityId;
        StorageKey = StorageKeyOf(ActivityId);
        ActivityType = Enum.Parse<EActivityType>(record.ActivityType);
        StartTime = (long)record.StartTime;
        EndTime = (long)record.EndTime;
        RewardEndTime = (long)record.RewardEndTime;
        ManualEnd = record.ManualEnd;
        SubActivityType = record.ActivitySubType;
        Told = record;
    }

    /// <summary>Goes back to another round for a moment, such as to pay what that still owes.</summary>
    internal void Revisit(ResActivity round, Action what)
    {
        var present = Told;
        if (present?.ActivityId == round.ActivityId)
        {
            what();
            return;
        }

        try
        {
            InitFromServerData(round);
            what();
        }
        finally
        {
            if (present is null)
                Forget();
            else
                InitFromServerData(present);
        }
    }

    /// <summary>Milliseconds until it ends; 0 afterwards.</summary>
    public long GetActivityLeftTime() => LeftUntil(EndTime);

    /// <summary>Milliseconds until its rewards are gone; 0 afterwards.</summary>
    public long GetActivityRewardLeftTime() => LeftUntil(RewardEndTime);

    public string GetActivityLeftTimeString() => CommonUtils.FormatLongToTimeStr(GetActivityLeftTime());

    public string GetActivityRewardLeftTimeString() => CommonUtils.FormatLongToTimeStr(GetActivityRewardLeftTime());

    /// <summary>The day of the event, counted from 0.</summary>
    /// <param name="timeStamp">Milliseconds by the server's clock; 0 for now.</param>
    public int GetDayNum(long timeStamp = 0) => (int)(((timeStamp <= 0 ? Clock.ServerNow : timeStamp) - StartTime) / Day);

    public string GetResFolder() => folder + SubActivityType;

    /// <summary>Opens one of its windows, or gives null when that is missing.</summary>
    /// <param name="name">Its name in the event's folder.</param>
    public UIWindow? OpenWindow(string name) => OpenWindow<UIWindow>(name, prepare: null);

    /// <summary>Opens the one of a controller class.</summary>
    /// <param name="prepare">Gives it what it shows, before it opens.</param>
    public T? OpenWindow<T>(Action<T> prepare)
        where T : UIWindow => Manager<UIManager>.Instance.OpenWindowIn(GetResFolder(), UIWindowType.PopupTip, prepare);

    /// <summary>The same; false when the window is missing.</summary>
    /// <param name="name">Its name in the event's folder.</param>
    /// <param name="closed">Runs when the player is done with the window.</param>
    public bool OpenWindow(string name, Action? closed) => OpenWindow<EventWindow>(name, window => window.Closed = closed) is not null;

    public virtual void Report(OpsEventAction action, string data1 = "", string data2 = "", bool isAuto = false, string data3 = "") =>
        QuilloBI.SendEvent(new OpsEvent(ActivityId, reportType, action, isAuto, Round, data1, data2, data3));

    /// <summary>The player has come home, and nothing else wants to be seen: opens what the event has to say there.</summary>
    /// <param name="closed">Runs when that has closed.</param>
    /// <returns>False when there is nothing to say: then the caller goes on.</returns>
    public virtual bool CheckActivityNoticePop(Action? closed) => false;

    /// <summary>Shows the scene that the event has of its own. False when there is none.</summary>
    /// <param name="recommendLevel">The player wants to play on at once.</param>
    public virtual bool OpenScene(bool recommendLevel) => false;

    /// <summary>What the record of a round is called in the save.</summary>
    protected static string StorageKeyOf(string activityId) => "Activity_" + activityId;

    /// <summary>Makes one of its templates that are no windows; null when it is missing.</summary>
    protected SceneObject? MakeWidget(string name, SceneObject parent) =>
        parent.Stage.Templates.Make($"UI/Cooking/{GetResFolder()}/{name}", parent);

    /// <summary>Makes a small counter for the window of a level. It is called like the event's folder, with "GameUI" behind it.</summary>
    /// <param name="counters">Where it stands.</param>
    /// <param name="picture">What it counts.</param>
    protected SceneObject MakeCounter(SceneObject counters, string picture)
    {
        var counter = counters.Stage.Templates.Make("UI/Cooking/Common/EventCounter", counters)!;
        counter.Name = folder + "GameUI";
        counter.Find("Icon")!.Get<Image>()!.Sprite = counters.Stage.Assets.Sprite(picture, counter.Name);
        counter.Find("NumberText")!.Get<Label>()!.Text = "0";
        return counter;
    }

    /// <summary>Opens a window that shows what the player would lose by giving up. False when it is missing.</summary>
    /// <param name="name">Its name in the event's folder.</param>
    /// <param name="level">The level that still runs.</param>
    /// <param name="goBack">The player would rather go on.</param>
    /// <param name="giveUp">The player gives up all the same.</param>
    /// <param name="loss">What reports call it.</param>
    /// <param name="isAuto">No tap has caused it, as reports see it.</param>
    protected bool OpenWarning(string name, LevelCollection level, Action? goBack, Action giveUp, string loss, bool isAuto = false)
    {
        if (OpenWindow<EventWarningWindow>(name, window => window.Prepare(goBack, giveUp, level, loss)) is null)
            return false;
        Report(OpsEventAction.QuitPopup, $"{level.LevelId}", loss, isAuto);
        return true;
    }

    /// <summary>Whether the player can win so many more levels before it ends. The one that runs may end after it.</summary>
    protected bool HasTimeFor(int levels) => levels == 0 || (IsActivityOpened && GetActivityLeftTime() > levels * QuickestLevel);

    /// <summary>Tells of the event by itself, but only to players who need that.</summary>
    /// <param name="window">Its name in the event's folder.</param>
    /// <param name="closed">Runs when the player is done with it.</param>
    /// <param name="report">What reports call it.</param>
    protected bool Announce(string window, Action? closed, OpsEventAction report = OpsEventAction.PopEventPromotion)
    {
        if (!IsActivityOpened || !NeedsInvitation || !OpenWindow(window, closed))
            return false;
        Report(report, "lobby", isAuto: true);
        return true;
    }

    /// <summary>Reads the event's rows as the server sends them.</summary>
    /// <exception cref="System.Text.Json.JsonException">They can't be read.</exception>
    protected abstract void ReadConfig(string json);

    /// <summary>A button that stands at home while the event runs, and tells how long.</summary>
    protected LobbyButton MakeHomeButton(string picture, Action open) => new(folder + "Button", LobbyPlace.Event, picture, open)
    {
        Window = folder,
        Subject = () => Subject,
        IsShown = () => IsActivityOpened || IsActivityInReward,
        SecondsLeft = () => (IsActivityInReward ? GetActivityRewardLeftTime() : GetActivityLeftTime()) / 1000,
        Round = () => ActivityId,
    };

    private T? OpenWindow<T>(string name, Action<T>? prepare)
        where T : UIWindow => Manager<UIManager>.Instance.OpenCookingWindow($"{GetResFolder()}/{name}", UIWindowType.PopupTip, prepare);

    /// <summary>The server may send words that the game does not know yet.</summary>
    private static void AddTexts(string config)
    {
        using var json = JsonDocument.Parse(config);
        if (json.RootElement.TryGetProperty("i18n", out var rows))
            Manager<ReplaceLocalConfigManager>.Instance.AddedI18nConfigs(rows.Deserialize(TableSetJson.Default.ListAddedI18nConfig)!);
    }

    /// <summary>As before the server has told of it.</summary>
    private void Forget()
    {
        Told = null;
        ActivityId = StorageKey = SubActivityType = "";
        StartTime = EndTime = RewardEndTime = 0;
    }

    private static long LeftUntil(long time) => Math.Max(0, time - Clock.ServerNow);
}
