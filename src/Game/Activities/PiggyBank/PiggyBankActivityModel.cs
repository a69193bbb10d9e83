using Quillo.Engine;
using Quillo.Game.Analytics;
using Quillo.Game.Calendar;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Level;
using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Sdk.Storage.Records.Activities;
using Quillo.Game.UI.Sequence;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Activities.PiggyBank;

/// <summary>
/// The sugar piggy: won levels drop gems into him, and whoever cracks him gets them all. He stays for a while only; one that is not
/// cracked then begins anew. Behind a cracked one comes the next.
/// </summary>
[GameEvent(EActivityType.OPS_EVENT_TYPE_PIGGY_BANK, EActivityType.OPS_EVENT_TYPE_NEW_PIGGY_BANK, Turn = 20, HomeTurn = 30)]
public sealed partial class PiggyBankActivityModel() : SavedEventModel<StorageCookPiggyBankActivity>("PiggyBank", OpsEventType.PiggyBank)
{
    private const string MainWindow = "PiggyBankMainUI";

    /// <summary>What the bank had before the last win, and what that has dropped into it; null for nothing.</summary>
    private (int Before, int Gems)? _dropped;

    /// <summary>A bank that can be cracked may still be cracked for some days.</summary>
    public override bool IsActivityInReward => base.IsActivityInReward && Configs.All.Count > 0 && !Save.IsFinishAll && CanCrack;

    /// <inheritdoc/>
    public override IReadOnlyDictionary<string, PopMethod> Popups => field ??= new Dictionary<string, PopMethod>
    {
        ["CheckAutoOpenPiggyBank"] = new EventOffer(this, CheckActivityNoticePop),
    };

    /// <inheritdoc/>
    public override LobbyButton HomeButton => field ??= MakeHomeButton("LobbyAtlas/disc-pig", OpenFromHome) with
    {
        SecondsLeft = null,
        Waiting = () => IsFull ? 1 : 0,
        Fill = TakeFill,
        Made = ReportIcon,
    };

    /// <summary>That he is full is another thing to hear than that he has come.</summary>
    /// <inheritdoc/>
    public override string Subject => Told is not null && Configs.All.Count > 0 && (IsActivityOpened || IsActivityInReward) && IsFull ? Folder + "Full" : Folder;

    /// <summary>The bank that the player fills now.</summary>
    public PiggyBankActivityConfig Bank => Configs.Find(Save.NowDataId) ?? Configs.All[0];

    /// <summary>What the player has reached with it.</summary>
    public StorageCookPiggyBankOneData Data => GetOneData(Bank);

    public bool IsFull => Data.DiamondData >= Bank.RewardUp;

    public bool CanCrack => GetRewardDiamondNumber() > 0;

    private static PiggyBankActivityConfigManager Configs => Manager<PiggyBankActivityConfigManager>.Instance;

    /// <inheritdoc/>
    protected override StorageDictionary<string, StorageCookPiggyBankActivity> Rounds => SavedEvents.ActivityPiggyBank;

    protected override bool IsForPlayer =>
        Configs.GetChain(StorageKey) is [var first, ..] && Manager<ClientMgr>.Instance.MainMaxLevel >= first.UnlockLevel && !Save.IsFinishAll;

    /// <summary>The gems that the player would get now; 0 while the bank can't be cracked.</summary>
    public int GetRewardDiamondNumber() => Data.DiamondData >= Bank.RewardDown ? Data.DiamondData : 0;

    /// <summary>Milliseconds until the bank's time is over; below 0 afterwards.</summary>
    public long GetOneDataEndTime() => Data.EndTimestamp - Clock.ServerNow;

    /// <summary>Drops into the bank what a won level brings.</summary>
    /// <returns>The gems that had room.</returns>
    public int AddRandomDiamondData(int levelId)
    {
        var drop = Bank.RandomDropDiamond;
        var gems = Stage.Current.Random.Next(drop[0], Math.Max(drop[0] + 1, drop[1]));
        return Fill(gems, new ItemChangeReasonArgs(ItemChangeReason.PassLevel, $"{levelId}", Bank.Id));
    }

    /// <summary>The player has met the bank, and finds some gems in it.</summary>
    /// <returns>Those gems.</returns>
    public int GiveFreeDiamond()
    {
        if (Data.OldManOpenState)
            return 0;
        Data.OldManOpenState = true;
        return Fill(Bank.RewardBegin, new ItemChangeReasonArgs(ItemChangeReason.PiggyGet, Bank.Id));
    }

    /// <summary>The bank's time is over, and the player lets it go: it begins anew.</summary>
    public void RefreshNowPiggyBank()
    {
        var (bank, data) = (Bank, Data);
        var reason = new ItemChangeReasonArgs(ItemChangeReason.PiggyReset, bank.Id, ActivityId);
        QuilloBI.SendItemChangeEvent(Item.EventPiggyBankDiamond, bank.RewardBegin - data.DiamondData, data.DiamondData, reason);
        if (bank.IsTimeoutClear)
            data.LastDiamondData = data.DiamondData = bank.RewardBegin;
        data.EndTimestamp = EndOfLife(bank);
    }

    /// <summary>He goes home with all that is in him, and does not come back in this round.</summary>
    /// <param name="closed">Runs when the player has read it.</param>
    public bool GoHome(Action? closed)
    {
        // Only one who can still be cracked is let go. Else the clock has ended his time, which may be wrong, or tell of the next round already.
        if (IsActivityInReward)
            Save.IsFinishAll = true;
        return OpenLead(PiggyBankLeadType.EndActivity, closed);
    }

    /// <summary>In each round, the cook introduces him first. Who comes after its end does so to be cracked.</summary>
    /// <inheritdoc/>
    public override bool CheckActivityNoticePop(Action? closed) => IsActivityOpened && !IsFull && !Save.IsOpenFirstOldMan
        ? OpenLead(PiggyBankLeadType.FirstOpen, closed)
        : (IsActivityOpened || (IsActivityInReward && IsFull)) && OpenMain(isAuto: true, closed);

    /// <inheritdoc/>
    public override void OnLevelStart(int levelId) => _dropped = null;

    /// <summary>The gems are in the bank, and saved with the win, before the player sees them fall.</summary>
    /// <inheritdoc/>
    public override void OnLevelWon(LevelCollection level)
    {
        if (IsActivityOpened && !IsFull)
            _dropped = (Data.DiamondData, AddRandomDiamondData(level.LevelId));
    }

    /// <inheritdoc/>
    public override UIWindow? OpenResult(LevelCollection level) =>
        _dropped is var (before, gems) ? OpenWindow<PiggyBankRewardAniController>(window => (window.Before, window.Gems) = (before, gems)) : null;

    /// <param name="isAuto">Whether no tap has caused it.</param>
    /// <param name="closed">Runs when the player is done with it.</param>
    public bool OpenMain(bool isAuto, Action? closed = null)
    {
        if (!OpenWindow(MainWindow, closed))
            return false;
        Save.IsOpenFirstOldMan = true;
        ReportBank(OpsEventAction.PopMain, isAuto);
        return true;
    }

    /// <summary>Lets the cook say something about the bank. She does not interrupt herself.</summary>
    public bool OpenLead(PiggyBankLeadType page, Action? closed = null)
    {
        if (Manager<UIManager>.Instance.FindWindow<PiggyBankLeadController>("PiggyBank") is { IsLeaving: false } || OpenWindow<PiggyBankLeadController>(window => window.Page = page) is not { } lead)
            return false;
        lead.Closed = closed;
        return true;
    }

    public void ReportBank(OpsEventAction action, bool isAuto = false) => Report(action, Bank.Id, $"{Data.DiamondData}", isAuto);

    protected override void ReadConfig(string json) => Configs.InitConfigs(json);

    /// <summary>Which banks are open for the player is decided now, once.</summary>
    protected override StorageCookPiggyBankActivity BeginRound()
    {
        var save = new StorageCookPiggyBankActivity();
        foreach (var bank in Configs.GetChain(StorageKey))
        {
            if (ActivityModel.CheckOpenType(bank.OpenType, bank.OpenTypeParam))
                save.OpenState[bank.Id] = true;
        }

        SelectNextConfigId(save);
        return save;
    }

    protected override bool HasBegun(StorageCookPiggyBankActivity save) => save is not { NowDataId: "", IsFinishAll: false };

    /// <summary>Goes on to the next bank that is open for the player. Behind the last one, the event is over for them.</summary>
    private void SelectNextConfigId(StorageCookPiggyBankActivity save)
    {
        var ids = Configs.GetIds(StorageKey).ToList();
        var next = ids.Skip(ids.IndexOf(save.NowDataId) + 1).FirstOrDefault(id => save.OpenState.GetValueOrDefault(id));
        if (next is null)
            save.IsFinishAll = true;
        else
            save.NowDataId = next;
    }

    private StorageCookPiggyBankOneData GetOneData(PiggyBankActivityConfig bank)
    {
        var banks = Save.AllPiggyBankData;
        if (!banks.TryGetValue(bank.Id, out var data))
            banks[bank.Id] = data = new StorageCookPiggyBankOneData { EndTimestamp = EndOfLife(bank) };
        return data;
    }

    private long EndOfLife(PiggyBankActivityConfig bank) => Math.Min(Clock.ServerNow + (bank.LiveTime * 1000), EndTime);

    private int Fill(int gems, ItemChangeReasonArgs reason)
    {
        var data = Data;
        var before = data.DiamondData;
        data.DiamondData = Math.Max(before, Math.Min(before + gems, Bank.RewardUp));
        QuilloBI.SendItemChangeEvent(Item.EventPiggyBankDiamond, data.DiamondData - before, before, reason);
        return data.DiamondData - before;
    }

    /// <summary>How full he is. New gems show a moment later, so that the player sees them arrive.</summary>
    private (int Has, int Of) TakeFill()
    {
        var data = Data;
        var seen = data.LastDiamondData;
        data.LastDiamondData = data.DiamondData;
        return (seen, Bank.RewardUp);
    }

    private void ReportIcon()
    {
        if (IsActivityOpened)
            Report(OpsEventAction.ShowIcon, "lobby");
    }

    private void OpenFromHome() => OpenMain(isAuto: false);
}
