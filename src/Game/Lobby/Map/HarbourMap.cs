using Quillo.Engine.Objects;
using Quillo.Engine.UI;
using Quillo.Game.Data;
using Quillo.Game.Home;
using Quillo.Game.States;
using Quillo.Game.UI.Common;
using Quillo.Game.Utilities;
using Quillo.Game.World;
using Quillo.Game.World.Downloads;
using Quillo.Game.World.Restaurants;
using Quillo.Game.World.Travel;

namespace Quillo.Game.Lobby.Map;

/// <summary>The harbour of the second town. Its bar is the player's, and one by one the restaurants beside it.</summary>
internal sealed class HarbourMap : UISceneObjectWrapper
{
    private const string Houses = "Content/";
    private const string Bar = "Bar";

    /// <summary>The restaurants that neighbours keep until the player opens them.</summary>
    private static readonly (string House, int Restaurant)[] Shops = [("IceCream", 5), ("FishGrill", 6)];

    private readonly Action _left;
    private readonly string _newest = Bar;

    /// <param name="harbour">Its object.</param>
    /// <param name="left">The player leaves the map.</param>
    public HarbourMap(SceneObject harbour, Action left)
        : base(harbour)
    {
        _left = left;
        harbour.Listen(Houses + Bar, () => Enter(FirstRestaurant));
        foreach (var (house, restaurant) in Shops)
        {
            if (!CookingDataUtils.IsQuilloMapUnlock(restaurant))
                continue;
            _newest = house;
            GetItem($"{Houses}{house}/Open")!.SetActive(true);
            GetItem($"{Houses}{house}/Closed")!.SetActive(false);
            GetItem($"{Houses}{house}/Shutters")!.SetActive(false);
            harbour.Listen($"{Houses}{house}/Open", () => Enter(restaurant));
        }
    }

    private static int FirstRestaurant => Shops[0].Restaurant - 1;

    /// <summary>Goes to a house, or else to the station, where the player arrives.</summary>
    public void GoTo(SceneObject? house) => GetItem<ScrollView>()!.ScrollTo(house ?? GetItem(Houses + "Station")!, 0);

    /// <summary>The pin shows where the player cooks now. There is only one of them: a house that waits for them comes first.</summary>
    public void PutPin(bool isInHouse)
    {
        var pin = GetItem(Houses + "Pin")!;
        pin.SetActive(!isInHouse);
        pin.Transform.AnchoredPosition = pin.Transform.AnchoredPosition with { X = GetItem(Houses + _newest)!.Transform.AnchoredPosition.X };
    }

    /// <summary>Whoever declines to download what is missing stays on the map.</summary>
    private void Enter(int restaurant)
    {
        if (RestaurantModel.IsResDownloaded(restaurant))
            GoIn(restaurant);
        else
            QuilloRestaurantDownloadController.ShowLackRes(restaurant, () => GoIn(restaurant));
    }

    private void GoIn(int restaurant)
    {
        _left();
        Journey.DoIn(CommonUtils.GetWorldIdByMapId(restaurant), "harbour", () => CookingDataUtils.OpenCookingStart(restaurant, ComeBack));
    }

    /// <summary>The levels are chosen at home, but whoever has only looked at them is on the map again.</summary>
    private static void ComeBack() => Main.Game.ChangeState(StateChapterMap.Instance());
}
