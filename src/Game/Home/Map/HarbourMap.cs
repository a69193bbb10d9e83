using Quillo.Engine.Objects;
using Quillo.Engine.UI;
using Quillo.Game.App.Utilities;
using Quillo.Game.World;
using Quillo.Game.World.Travel;

namespace Quillo.Game.Home.Map;

/// <summary>The harbour of the second town. Its bar is the player's.</summary>
internal sealed class HarbourMap : UISceneObjectWrapper
{
    private const string Houses = "Content/";

    /// <param name="harbour">Its object.</param>
    /// <param name="left">The player leaves the map.</param>
    public HarbourMap(SceneObject harbour, Action left)
        : base(harbour) => BindButton(Houses + "Bar", () =>
        {
            left();
            Journey.DoAtHome(static () => CookingDataUtils.OpenCookingStart(-1));
        });

    /// <summary>Goes to the station, where the player arrives.</summary>
    public void GoToStation() => GetItem<ScrollView>()!.ScrollTo(GetItem(Houses + "Station")!, 0);
}
