using System.Globalization;
using Quillo.Game.Data;
using Quillo.Game.Gallery;
using Quillo.Game.Home;
using Quillo.Game.Level;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.States;
using Quillo.Game.Systems;
using Quillo.Game.UI;
using Quillo.Game.Wallets;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.DevTools.Career;

/// <summary>Counts what a player does and owns, day by day.</summary>
internal sealed class CareerDiary
{
    private const string Head = "day  minutes  levels  tries  worst  coins  gems  stars  keys  waits  places  rooms  street  restaurants  upgrades  cards  pages  dull";

    private readonly HashSet<string> _windows = [];
    private LevelCollection? _level;
    private int _things;

    public CareerDay Today { get; private set; } = new(0);

    /// <summary>Changes whenever something was won, spent or begun.</summary>
    public string Summary => string.Join(
        ' ', Today.Tries.Values.Sum(), Manager<CoinModel>.Instance.CoinNumber, Manager<DiamondModel>.Instance.DiamondNumber, Manager<StarModel>.Instance.StarNumber);

    public void BeginDay(int number) => Today = new CareerDay(number);

    /// <summary>Looks whether another level has begun that was not won before.</summary>
    public void Look()
    {
        var level = Main.Game.GetTinyGame().LvCollection;
        if (level is not null && level != _level && !CommonUtils.IsPassedLevel(level.LevelId))
            Today.Tries[level.LevelId] = Today.Tries.GetValueOrDefault(level.LevelId) + 1;
        _level = level;
    }

    public void See(string window) => _windows.Add(window);

    public void EndSitting(double minutes)
    {
        Today.Minutes += minutes;
        Count();
        if (Today.Things == _things)
            Today.DullSittings++;
        _things = Today.Things;
    }

    public static void WriteHead(TextWriter output) => output.WriteLine(Head);

    public void Write(TextWriter output) => output.WriteLine(string.Create(
        CultureInfo.InvariantCulture,
        $"{Today.Number,3}  {Today.Minutes,7:0}  {Today.LevelsPassed,6}  {Today.Tries.Values.DefaultIfEmpty().Average(),5:0.0}  {Today.Tries.Values.DefaultIfEmpty().Max(),5}  {Today.Coins,5}  {Today.Gems,4}  {Today.Stars,5}  {Today.Keys,4}  {Today.EnergyWaits,5}  {Today.Places,6}  {Today.Rooms,5}  {Today.Street,6}  {Today.Restaurants,11}  {Today.Upgrades,8}  {Today.Cards,5}  {Today.Pages,5}  {Today.DullSittings,4}"));

    /// <summary>Writes down what the player owns now.</summary>
    private void Count()
    {
        var save = Manager<StorageManager>.Instance.GetStorage<StorageCook>();
        var rooms = GlobalSystem<LevelManager>.Instance;
        var ownRooms = rooms.GetAllChapterDatas().SelectMany(chapter => rooms.GetAllRoomLevels(chapter.id)).Where(static room => room.IsOpen).ToList();
        var kitchens = Manager<MapConfigManager>.Instance.MapConfigDict.Values
            .Select(static map => map.CopyConfigs.Count(static level => CommonUtils.IsPassedLevel(level.LevelId)))
            .ToList();
        Today.LevelsPassed = kitchens.Sum();
        Today.Restaurants = kitchens.Count(static passed => passed > 0);
        Today.Coins = Manager<CoinModel>.Instance.CoinNumber;
        Today.Gems = Manager<DiamondModel>.Instance.DiamondNumber;
        Today.Stars = Manager<StarModel>.Instance.StarNumber;
        Today.Keys = KeyModel.TotalKeyCount;
        Today.Places = ownRooms.Sum(static room => room.MaxNodeCount - room.GetUnFinishedNodeCount());
        Today.Rooms = ownRooms.Count(static room => room.IsFinished);
        Today.Street = rooms.GetFsOwnedRooms().Count;
        Today.Upgrades = save.UpgradeData.MapUpgradeData.Values.Sum(static kitchen => kitchen.UpgradeLevels.Values.Sum());
        Today.Windows = _windows.Count;
        Today.Cards = save.Gallery.CardsDict.Count;
        var album = Manager<GalleryModelManager>.Instance;
        Today.Pages = Manager<GalleryConfigManager>.Instance.RewardConfigs.Count(page => album.CurrentCards(page) >= page.Target1);
    }
}
