/*
 * Tells the player which earlier restaurant still hides keys, and takes them there. Init has to be
 * called with the wanted restaurant; it stores the place found by FindPlace and shows its name,
 * picture and key count. The button uses the stored place after the window has closed: it removes
 * the restaurant list if that is open, then travels to the place's town and looks for a key.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Data.Languages;
using Quillo.Game.Data.Rows;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;
using Quillo.Game.World.Restaurants;
using Quillo.Game.World.Travel;

namespace Quillo.Game.World.Places;

/// <summary>A restaurant is only reached with all keys of those before it: the window leads to where one is still hidden.</summary>
public sealed class UnlockFullKeyController : UIWindowController
{
    private const string Panel = "Unlock";

    private RestaurantModel? _place;

    public override bool OnBack()
    {
        Leave(GetItem(Panel));
        return true;
    }

    /// <param name="mapId">The restaurant that the player wants.</param>
    public void Init(int mapId)
    {
        _place = FindPlace(mapId);
        // With no earlier restaurant, or no row for it, the widgets are left as they are.
        if (_place is null || GlobalSystem<DataVisiter>.Instance.GetCookingRoomConfigs().FirstOrDefault(row => row.id == _place.StaticData.MapId) is not { } row)
            return;
        GetItem<Image>(Panel + "/BoardHole_Big/Stage/Front/House")!.Sprite = Stage.Assets.Sprite("NewPlaceAtlas/" + row.IconPic, nameof(UnlockFullKeyController));
        GetItem<Label>(Panel + "/Text")!.Text = Texts.Get("&key.UI_Unlock_FullKey_Desc_text", Texts.Get(row.MapNameKey));
        // The lower bound of 1 avoids dividing by zero when no keys are produced; 6 of 8 gives
        // 0.75.
        GetItem<ProgressBar>(Panel + "/Bar")!.Value = (float)_place.KeysFound / Math.Max(1, _place.KeysProduced);
        GetItem<Label>(Panel + "/Keys")!.Text = $"{_place.KeysFound}/{_place.KeysProduced}";
    }

    protected override void PrivateAwake()
    {
        IsPlayDefaultOpenAudio = false;
        IsPlayDefaultCloseAudio = false;
        BindEvent(Panel + "/close", _ => Leave(GetItem(Panel)));
        BindEvent(Panel + "/Button", _ => Leave(GetItem(Panel), closed: () =>
        {
            QuilloRestaurantListController.Opened?.CloseWindowWithinUIMgr(destroy: true);
            if (_place is not null)
                Journey.DoIn(_place.WorldId, "keys", RestaurantUtils.FindKey);
        }));
    }

    protected override void OnOpenWindow() => CommonUtils.TweenOpen(GetItem(Panel)!.Transform);

    /// <summary>The one before it; while that is locked as well, the one whose keys come first.</summary>
    private static RestaurantModel? FindPlace(int mapId)
    {
        var before = Manager<ClientMgr>.Instance.WorldModels.Values
            .SelectMany(static world => world.AllRestaurants)
            .Where(place => !place.StaticData.IsFs && place.StaticData.MapId < mapId)
            .ToList();
        // The first one with keys missing wins, in the order of the world models. With 8/8, 6/8
        // and 0/8 before the wanted restaurant, the second is chosen; if all are complete, the
        // last one is; with none before it, the result is null.
        return before.Find(static place => place.KeysFound < place.KeysProduced) ?? before.LastOrDefault();
    }
}
