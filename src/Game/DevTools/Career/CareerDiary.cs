/*
 * Keeps the record of a simulated player over several days and prints it as a table.
 * CareerCommands writes the head once, then for each day calls BeginDay, EndSitting after each
 * sitting, and Write at the end. During play, Look notices tries at levels and See notices
 * windows; EndSitting then reads what the player owns and compares it with the sitting before.
 * Today starts afresh each day, while the private fields run through the whole career.
 */
using System.Globalization;
using Quillo.Game.Data.Maps;
using Quillo.Game.Gallery;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Home;
using Quillo.Game.Level;
using Quillo.Game.Level.Host;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.States;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.Wallets;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.DevTools.Career;

/// <summary>Counts what a player does and owns, day by day.</summary>
internal sealed class CareerDiary
{
    /// <summary>
    /// Numbers pads each value to the width of its heading here, with two spaces between, so a
    /// column must be changed in both places.
    /// </summary>
    private const string Head = "day  minutes  levels  tries  worst  coins  gems  stars  keys  waits  places  rooms  street  restaurants  upgrades  cards  pages  dull";

    /// <summary>Windows of events that hand something over.</summary>
    private static readonly string[] Prizes = ["Reward", "Award", "DailyBox"];

    private readonly CareerLedger _ledger = new();
    /// <summary>
    /// Windows met since the career began; _newWindows holds only those first met in the current
    /// sitting.
    /// </summary>
    private readonly HashSet<string> _windows = [];
    private readonly List<string> _newWindows = [];
    /// <summary>
    /// The last count of each thing by name. A missing name counts as 0, so the first sitting
    /// reports all that the player already owned as growth.
    /// </summary>
    private readonly Dictionary<string, int> _known = [];
    /// <summary>
    /// Tries over all days, unlike Today.Tries. A level tried 3 times yesterday and once today has
    /// 4 here and 1 there.
    /// </summary>
    private readonly Dictionary<int, int> _tries = [];
    private LevelCollection? _level;
    private string _front = "";
    private int _prizes;

    /// <summary>
    /// Day 0 stands in until BeginDay is called, so Today is never null.
    /// </summary>
    public CareerDay Today { get; private set; } = new(0);

    /// <summary>Changes whenever something was won, spent or begun.</summary>
    public string Summary => string.Join(
        ' ', Today.Tries.Values.Sum(), Manager<CoinModel>.Instance.CoinNumber, Manager<DiamondModel>.Instance.DiamondNumber, Manager<StarModel>.Instance.StarNumber);

    /// <summary>The level that the player works on.</summary>
    public int Level { get; private set; }

    /// <summary>How often the player has lost it.</summary>
    public int Losses => CommonUtils.IsPassedLevel(Level) ? 0 : CountTries(Level);

    /// <summary>The player needs help with the level that they work on.</summary>
    public bool IsLevelHard => Losses > 1;

    /// <summary>
    /// Counts such as coins stay 0 until the first EndSitting of the day fills them in.
    /// </summary>
    public void BeginDay(int number) => Today = new CareerDay(number);

    public int CountTries(int level) => _tries.GetValueOrDefault(level);

    /// <summary>Looks what was earned and paid, and whether another level has begun that was not won before.</summary>
    public void Look()
    {
        _ledger.Look();
        var level = Main.Game.GetTinyGame().LvCollection;
        // A try counts once however often Look is called, because the same level object is not new
        // the second time. Levels already passed are left out, so replaying them adds no tries.
        var isNew = level is { IsMainKind: true } && level != _level && !CommonUtils.IsPassedLevel(level.LevelId);
        // Remembered even when it is null or not counted; otherwise the next comparison would be
        // with an outdated level.
        _level = level;
        if (!isNew)
            return;
        Level = level!.LevelId;
        Today.Tries[Level] = Today.Tries.GetValueOrDefault(Level) + 1;
        _tries[Level] = _tries.GetValueOrDefault(Level) + 1;
    }

    /// <summary>What lies in front now.</summary>
    public void See(string window)
    {
        // A window that stays in front is seen once. An empty name leaves _front as it was, so a
        // window that vanishes briefly and returns is not counted again.
        if (window is "" || window == _front)
            return;
        _front = window;
        if (_windows.Add(window))
            _newWindows.Add(window);
        // Counts each time such a window comes to the front, not just the first: with another
        // window in between, the same one counts twice.
        if (!window.StartsWith("Common/", StringComparison.Ordinal) && Prizes.Any(window.Contains))
            _prizes++;
    }

    public void EndSitting(double minutes)
    {
        Today.Minutes += minutes;
        // Must come before Things is read, which would otherwise show the values of the sitting
        // before.
        Count();
        // The list is built at once because TellGrowth overwrites the known counts; running the
        // query a second time would find no growth.
        var news = Today.Things.Select(TellGrowth).OfType<string>().ToList();
        if (news.Count == 0)
            Today.DullSittings++;
        // Added after the test for dullness, so a sitting that brought only passed levels still
        // counts as dull.
        if (TellGrowth(("levels", Today.LevelsPassed)) is { } levels)
            news.Insert(0, levels);
        Today.News.Add($"{(news.Count == 0 ? "nothing" : string.Join(", ", news))} {string.Join(' ', _newWindows)}".TrimEnd());
        _newWindows.Clear();
    }

    public static void WriteHead(TextWriter output) => output.WriteLine(Head);

    /// <summary>A row of numbers, a line for what each sitting has brought, one for the lost levels, and one for each kind of money.</summary>
    public void Write(TextWriter output)
    {
        output.WriteLine(Numbers());
        foreach (var news in Today.News)
            output.WriteLine("     + " + news);
        if (TellLosses() is not "" and var losses)
            output.WriteLine("     + lost " + losses);
        foreach (var money in _ledger.TurnPage())
            output.WriteLine("     + " + money);
    }

    /// <summary>
    /// DefaultIfEmpty gives 0 for a day without tries, where Average and Max would throw. Tries of
    /// 1 and 3 print as 2.0 and 3. The invariant culture keeps the decimal point on every machine.
    /// </summary>
    private string Numbers() => string.Create(
        CultureInfo.InvariantCulture,
        $"{Today.Number,3}  {Today.Minutes,7:0}  {Today.LevelsPassed,6}  {Today.Tries.Values.DefaultIfEmpty().Average(),5:0.0}  {Today.Tries.Values.DefaultIfEmpty().Max(),5}  {Today.Coins,5}  {Today.Gems,4}  {Today.Stars,5}  {Today.Keys,4}  {Today.EnergyWaits,5}  {Today.Places,6}  {Today.Rooms,5}  {Today.Street,6}  {Today.Restaurants,11}  {Today.Upgrades,8}  {Today.Cards,5}  {Today.Pages,5}  {Today.DullSittings,4}");

    /// <summary>Such as "1051 x 3, 1052 x 1".</summary>
    private string TellLosses() => string.Join(", ", Today.Tries
        .Select(static level => (Id: level.Key, Losses: CommonUtils.IsPassedLevel(level.Key) ? level.Value - 1 : level.Value))
        .Where(static level => level.Losses > 0)
        .Select(static level => $"{level.Id} x {level.Losses}"));

    /// <summary>
    /// Also stores the new count, so each call compares with the one before. A fall is not reported
    /// but lowers the base: 5, 3, 4 tells of 1 on the last step.
    /// </summary>
    private string? TellGrowth((string Name, int Count) thing)
    {
        var growth = thing.Count - _known.GetValueOrDefault(thing.Name);
        _known[thing.Name] = thing.Count;
        return growth > 0 ? $"{growth} {thing.Name}" : null;
    }

    /// <summary>Writes down what the player owns now.</summary>
    private void Count()
    {
        var save = Manager<StorageManager>.Instance.GetStorage<StorageCook>();
        var rooms = GlobalSystem<LevelManager>.Instance;
        var ownRooms = rooms.GetAllChapterDatas().SelectMany(chapter => rooms.GetAllRoomLevels(chapter.id)).Where(static room => room.IsOpen).ToList();
        // One number of passed levels for each restaurant: 5, 0 and 2 make 7 levels passed and 2
        // restaurants, since one without a passed level is not counted.
        var kitchens = Manager<MapConfigManager>.Instance.MapConfigDict.Values
            .Select(static map => map.CopyConfigs.Count(static level => CommonUtils.IsPassedLevel(level.LevelId)))
            .ToList();
        // These are totals, not gains, and each sitting overwrites them, so the day keeps those of
        // its last sitting.
        Today.LevelsPassed = kitchens.Sum();
        Today.Restaurants = kitchens.Count(static passed => passed > 0);
        Today.Coins = Manager<CoinModel>.Instance.CoinNumber;
        Today.Gems = Manager<DiamondModel>.Instance.DiamondNumber;
        Today.Stars = Manager<StarModel>.Instance.StarNumber;
        Today.Keys = KeyModel.TotalKeyCount;
        // Finished places are the difference between all nodes and the unfinished ones, in open
        // rooms only.
        Today.Places = ownRooms.Sum(static room => room.MaxNodeCount - room.GetUnFinishedNodeCount());
        Today.Rooms = ownRooms.Count(static room => room.IsFinished);
        Today.Street = rooms.GetFsOwnedRooms().Count;
        Today.Upgrades = save.UpgradeData.MapUpgradeData.Values.Sum(static kitchen => kitchen.UpgradeLevels.Values.Sum());
        Today.Windows = _windows.Count;
        Today.Prizes = _prizes;
        Today.Cards = save.Gallery.CardsDict.Count;
        var album = Manager<GalleryModelManager>.Instance;
        // A page counts once its cards reach the first target.
        Today.Pages = Manager<GalleryConfigManager>.Instance.RewardConfigs.Count(page => album.CurrentCards(page) >= page.Target1);
    }
}
