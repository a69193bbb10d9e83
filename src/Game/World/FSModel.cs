using System.Globalization;
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Data.Languages;
using Quillo.Game.Data.Maps.Levels;
using Quillo.Game.Data.Rows;
using Quillo.Game.Data.Rows.FoodStreet;
using Quillo.Game.Data.Rows.Settings;
using Quillo.Game.Home;
using Quillo.Game.Home.Downloads;
using Quillo.Game.Home.Rooms;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Main;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;

namespace Quillo.Game.World;

/// <summary>
/// The Food Street: a home with restaurants of its own, in which wallets, keys and levels are others. Its chapters open
/// one after another as the player wins levels, each once and for some days; while one is open, its levels pay in full.
/// </summary>
public sealed class FSModel : IFoodStreet
{
    private const string AnnouncedMark = "PopedFSNewRestaurant_";

    /// <summary>The one chapter of older saves, which kept its time in a field of its own.</summary>
    private const string OldChapter = "9001";

    private const int MostLevels = 99999;

    /// <summary>For this many milliseconds the chapters of saves opened that do not say for how long.</summary>
    private const ulong OldLimitTime = 7 * 24 * 3600 * 1000;

    /// <summary>The home asks every second.</summary>
    private (int MainMaxLevel, string OwnedRooms) _lockState = (-1, "");
    private int _lockLevel;

    /// <summary>Whether the player is there.</summary>
    public bool IsInFSHome
    {
        get;
        set
        {
            field = value;
            InitFSEnergy();
        }
    }

    /// <summary>The player has won a level there since it opened.</summary>
    public bool IsUnderWay => Rooms.GetFsInfoData(GetOpenedFSChapter()) is { } info && Manager<ClientMgr>.Instance.GetFSMaxLevelByMapId(info.Cooking_Id) > 0;

    /// <summary>Its end was announced since the game was started.</summary>
    public bool IsPopedUpEndNotice { get; set; }

    /// <summary>For developers: nothing is open.</summary>
    public bool FSDebugLock { get; set; }

    /// <summary>The map opens at the chapter that follows the player's.</summary>
    public bool JumpToNewFS { get; set; }

    /// <summary>For how many milliseconds a chapter opens now.</summary>
    public double LimitTime
    {
        get
        {
            if (field <= 0)
                field = GlobalSystem<DataVisiter>.Instance.GetGlobalNumberConfig(ColorGlobalNumberConfigKey.FsContinueSecond) * 1000d;
            return field;
        }
    }

    /// <summary>Whether a part of the street pays in full now.</summary>
    public bool IsFSOpenNow => GetOpenedFSChapter() > 0;

    /// <summary>When that part opened, in milliseconds since 1970; 0 while none is open.</summary>
    public long OpenSince => (long)Save.FsOpenTimeData.GetValueOrDefault(Key(GetOpenedFSChapter()));

    /// <summary>A yard there is the player's already.</summary>
    public bool HasBeenOpen => !string.IsNullOrEmpty(Save.FsOwnedRooms);

    /// <summary>The chapter in which the player is, or else the one into which the street's button leads.</summary>
    public TableFs_Info? ShownFSInfo => GetCurrentFSInfo() ?? Rooms.GetFsInfoData(GetWayInChapter());

    /// <summary>Whether that is the part in which the player is.</summary>
    public bool IsCurrentFSOpenNow => IsInFSHome && GetOpenedFSChapter() is > 0 and var open && open == Rooms.GetChapterIdByRoomId(Rooms.CurrentInRoomId);

    /// <summary>The player can pay for all that the yard still lacks: whoever got more of its money could buy nothing with it.</summary>
    public bool IsMoneyLeftOver => Rooms.CurrentRoomLevel is { } yard && yard.CostOfRest <= FSCurrencyUtils.CurrencyNumber;

    private static LevelManager Rooms => GlobalSystem<LevelManager>.Instance;

    private static StorageHome Save => Manager<StorageManager>.Instance.GetStorage<StorageMain>().HomeData;

    /// <summary>The open chapter, or 0.</summary>
    public int GetOpenedFSChapter() => FindOpen().Chapter;

    /// <summary>
    /// Where the street's button leads: to a finished yard whose reward or photo still waits, or else into the open chapter,
    /// or into the player's newest one.
    /// </summary>
    public int GetWayInChapter()
    {
        if (Rooms.GetFsOwnedRooms().FirstOrDefault(static room => Rooms.GetRoomLevel(room) is { IsCelebrationDue: true }) is > 0 and var finished)
            return Rooms.GetChapterIdByRoomId(finished);
        if (GetOpenedFSChapter() is > 0 and var open)
            return open;
        return Rooms.GetFsOwnedRooms() is [.., var last]
            ? Rooms.GetChapterIdByRoomId(last)
            : Rooms.GetAllFsInfoDatas().Select(static info => info.id).FirstOrDefault();
    }

    /// <summary>How long it stays open, or 0.</summary>
    public double GetTotalLastTimeMillSeconds() => FindOpen().Left;

    public string GetTotalLastTimeString() => TimeText(FindOpen().Left);

    /// <summary>The same for the chapter in which the player is.</summary>
    public string GetCurrentLastTimeString() => TimeText(IsCurrentFSOpenNow ? FindOpen().Left : 0);

    /// <summary>What a closed yard has to say: cooking goes on, but money is left over once everything is bought.</summary>
    public string GetEndText() => Rooms.CurrentRoomLevel is { IsFinished: true }
        ? "&key.UI_street_money_left"
        : "&key.FS_UI_event_end_text";

    /// <summary>Opens the next chapter when none is open and the player has come far enough.</summary>
    /// <returns>Whether one is open now.</returns>
    public bool TryOpenFS()
    {
        ConvertOldTime();
        if (IsFSOpenNow)
            return true;
        var reached = Manager<ClientMgr>.Instance.MainMaxLevel;
        if (Rooms.GetAllFsInfoDatas().FirstOrDefault(info => GetFSOpenCountByCookingId(info.Cooking_Id) <= 0 && reached >= GetFSOpenLevelByChapterId(info.id)) is not { } next)
            return false;

        InitFSEnergy();
        Save.FsPromisedTimeData[Key(next.id)] = (ulong)LimitTime;
        Save.FsOpenTimeData[Key(next.id)] = (ulong)Clock.DeviceNow;
        Rooms.OnFSOpen(next);
        SetFSOpenCountByCookingId(next.Cooking_Id, 1);
        IsPopedUpEndNotice = false;
        return true;
    }

    public void FetchAhead()
    {
        if (Rooms.GetFsInfoData(GetOpenedFSChapter()) is { } open)
            Manager<AutoResDownloader>.Instance.TryRoomEnterQueue(Rooms.GetFirstRoomId(open.id), open.Cooking_Id);
    }

    /// <summary>The next level that opens the street for a player who has never been there, or -1.</summary>
    public int GetMinLockLevel()
    {
        var state = (Manager<ClientMgr>.Instance.MainMaxLevel, Save.FsOwnedRooms ?? "");
        if (state != _lockState)
            (_lockState, _lockLevel) = (state, FindMinLockLevel(state.MainMaxLevel));
        return _lockLevel;
    }

    /// <summary>The level that opens a chapter; 0 for one that is not in the street.</summary>
    public int GetFSOpenLevelByChapterId(int chapterId) =>
        Rooms.GetChapterData(chapterId) is { Chapter_Type: (int)RoomType.FoodStreet } ? Rooms.GetFsInfoData(chapterId)?.Open_Level ?? 0 : 0;

    /// <summary>How often a restaurant of the street was opened.</summary>
    public int GetFSOpenCountByCookingId(int cookingId) => Save.FsOpenCountData.GetValueOrDefault(Key(cookingId));

    public void SetFSOpenCountByCookingId(int cookingId, int count) => Save.FsOpenCountData[Key(cookingId)] = count;

    /// <summary>The restaurant of the room in which the player is, or null.</summary>
    public TableFs_Info? GetCurrentFSInfo() => Rooms.GetFsInfoData(Rooms.GetChapterIdByRoomId(Rooms.CurrentInRoomId));

    /// <summary>The resource that pays for things in the player's room.</summary>
    public int GetCurrentFSCurrencyId() => GetCurrentFSInfo()?.Currency_Id ?? 0;

    /// <summary>What a win of a level brings of the street's money now; less when its time is over.</summary>
    public int PayOf(CopyConfig level) => IsCurrentFSOpenNow ? level.BonusFsStar : UsualPayOf(level);

    /// <summary>The same without the lanterns, which double it.</summary>
    public int UsualPayOf(CopyConfig level) => (int)(level.BonusFsStar * (GetCurrentFSInfo()?.Currency_Ratio ?? 1));

    /// <summary>
    /// Where the street goes on behind a finished yard: the next one that is still to be furnished, be it an earlier one that
    /// was left behind. Null when all are done.
    /// </summary>
    public TableFs_Info? FindNextToFurnish(int chapterId)
    {
        var all = Rooms.GetAllFsInfoDatas();
        return all.SkipWhile(info => info.id != chapterId).Concat(all).FirstOrDefault(static info => Rooms.GetRoomLevel(Rooms.GetFirstRoomId(info.id)) is { IsFinished: false });
    }

    /// <summary>
    /// What is said when a yard is done. Its own words lead on to the next yard, so they are only said when that is what
    /// follows; those of the last one praise the whole street, whichever yard completes it. 0 for nothing.
    /// </summary>
    public int GetFarewellDialog(int chapterId)
    {
        var all = Rooms.GetAllFsInfoDatas();
        var next = FindNextToFurnish(chapterId);
        if (next is null)
            return DialogOf(all[^1].id);
        return all.SkipWhile(info => info.id != chapterId).ElementAtOrDefault(1) == next ? DialogOf(chapterId) : 0;

        static int DialogOf(int chapter) => Rooms.GetRoomLevel(Rooms.GetFirstRoomId(chapter))?.FirstAfterShowDialog ?? 0;
    }

    public bool IsLastFSChapter(int chapterId) => Rooms.GetAllFsInfoDatas() is [.., var last] && last.id == chapterId;

    /// <summary>The street has a currency bar of its own.</summary>
    public string GetFSWindowName(string name) => IsInFSHome && name == UINameConst.UICurrencyGroup ? UINameConst.FS_UICurrencyGroup : name;

    /// <summary>Some windows look like the night in the street, and each chapter announces itself in its own way.</summary>
    public string GetFSObjName(string name)
    {
        if (name is UINameConst.FS_PopUp or UINameConst.FS_NewRestaurant
            && Rooms.GetFsOwnedRooms() is [.., var newest]
            && Rooms.GetFsInfoData(Rooms.GetChapterIdByRoomId(newest)) is { } info)
            return name == UINameConst.FS_PopUp ? info.Pop_Name : info.NewRestaurant_Name;
        if (!IsInFSHome)
            return name;
        return name switch
        {
            "Common/BuyEnergy" => UINameConst.FS_BuyEnergy,
            "Common/Exit" => UINameConst.FS_Exit,
            "Common/LevelProperty" => UINameConst.FS_LevelProperty,
            _ => name,
        };
    }

    /// <summary>The restaurant of a room was announced.</summary>
    public void SetPopedFSNewRestaurant(int roomId) => CookingDataUtils.SetStorageExtensionData(AnnouncedMark + Key(roomId), "true");

    public bool GetPopedFSNewRestaurant(int roomId) => CookingDataUtils.GetStorageExtensionData(AnnouncedMark + Key(roomId)) is not ("" or "false");

    /// <summary>Fills the energy of the street for a new player, and once more for those who came before it was full.</summary>
    public void InitFSEnergy()
    {
        if (IsFirst(ColorExtensionDataKey.FSEnergyInit))
        {
            var filled = Manager<FSEnergyModel>.Instance;
            filled.AddEnergy(filled.MaxEnergy, new ItemChangeReasonArgs(ItemChangeReason.CreateProfile));
        }

        if (IsFirst(ColorExtensionDataKey.FSEnergyFix) && Manager<FSEnergyModel>.Instance is { IsEnergyFull: false } energy)
            energy.SetEnergy(energy.MaxEnergy);
    }

    private int FindMinLockLevel(int reached)
    {
        if (Rooms.GetFsOwnedRooms().Count > 0)
            return DataUtils.GetInvalId();
        var next = Rooms.GetAllFsInfoDatas()
            .Where(info => GetFSOpenCountByCookingId(info.Cooking_Id) <= 0)
            .Select(info => GetFSOpenLevelByChapterId(info.id))
            .Where(level => level > reached)
            .DefaultIfEmpty(MostLevels)
            .Min();
        return next < MostLevels ? next : DataUtils.GetInvalId();
    }

    private static string Key(int id) => id.ToString(CultureInfo.InvariantCulture);

    private static bool IsFirst(string mark)
    {
        if (CookingDataUtils.GetStorageExtensionData(mark).Length > 0)
            return false;
        CookingDataUtils.SetStorageExtensionData(mark, "true");
        return true;
    }

    private static string TimeText(double milliseconds) => milliseconds > 0
        ? CommonUtils.FormatLongToTimeStr((long)milliseconds)
        : Texts.Get("&key.UI_Food_Street_Ended");

    private static void ConvertOldTime()
    {
        if (Save.LastFsOpenTime != 0 && !Save.FsOpenTimeData.ContainsKey(OldChapter))
            Save.FsOpenTimeData[OldChapter] = Save.LastFsOpenTime;

        // Only the newest chapter can still be open.
        if (Save.FsOpenTimeData.Keys.LastOrDefault() is { } newest && !Save.FsPromisedTimeData.ContainsKey(newest))
            Save.FsPromisedTimeData[newest] = OldLimitTime;
    }

    /// <summary>A chapter is open until the time it opened for is over or its first room is furnished. A clock that was set back ends it.</summary>
    private (int Chapter, double Left) FindOpen()
    {
        if (FSDebugLock)
            return default;
        foreach (var (key, opened) in Save.FsOpenTimeData)
        {
            var left = Save.FsPromisedTimeData.GetValueOrDefault(key) - (double)unchecked((ulong)Clock.DeviceNow - opened);
            if (left > 0
                && int.TryParse(key, CultureInfo.InvariantCulture, out var chapter)
                && Rooms.GetRoomLevel(Rooms.GetFirstRoomId(chapter)) is { IsFinished: false })
                return (chapter, left);
        }

        return default;
    }
}
