using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Data.Languages;
using Quillo.Game.Data.Rows;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.World.Places;

/// <summary>A restaurant is only reached with all keys of the one before it.</summary>
public sealed class UnlockFullKeyController : UIWindowController
{
    private const string Panel = "Unlock";

    public override bool OnBack()
    {
        Leave(GetItem(Panel));
        return true;
    }

    /// <param name="mapId">The restaurant that the player wants.</param>
    public void Init(int mapId)
    {
        var rows = GlobalSystem<DataVisiter>.Instance.GetCookingRoomConfigs();
        if (rows.FirstOrDefault(row => row.id == mapId - 1) is not { } before)
            return;
        GetItem<Image>(Panel + "/BoardHole_Big/Stage/Front/House")!.Sprite = Stage.Assets.Sprite("NewPlaceAtlas/" + before.IconPic, nameof(UnlockFullKeyController));
        GetItem<Label>(Panel + "/Text")!.Text = Texts.Get("&key.UI_Unlock_FullKey_Desc_text", Texts.Get(before.MapNameKey));
        ShowKeys(before.id);
    }

    protected override void PrivateAwake()
    {
        IsPlayDefaultOpenAudio = false;
        IsPlayDefaultCloseAudio = false;
        BindEvent(Panel + "/close", _ => Leave(GetItem(Panel)));
        BindEvent(Panel + "/Button", _ => Leave(GetItem(Panel), closed: static () =>
        {
            QuilloRestaurantListController.Opened?.CloseWindowWithinUIMgr(destroy: true);
            RestaurantUtils.FindKey();
        }));
    }

    protected override void OnOpenWindow(object[] arguments) => CommonUtils.TweenOpen(GetItem(Panel)!.Transform);

    /// <summary>How many of a restaurant's keys the player has found.</summary>
    private void ShowKeys(int mapId)
    {
        var world = Manager<ClientMgr>.Instance.GetWorldModel(CommonUtils.GetWorldIdByMapId(mapId));
        if (world?.Restaurants.FirstOrDefault(place => place.StaticData.MapId == mapId) is not { } restaurant)
            return;
        var earlier = CommonUtils.KeysProducedBeforeWorld(restaurant.WorldId) + restaurant.AllKeysRecord;
        var found = Math.Clamp(KeyModel.PlayerKeysRecord - earlier, 0, restaurant.KeysProduced);
        GetItem<ProgressBar>(Panel + "/Bar")!.Value = (float)found / Math.Max(1, restaurant.KeysProduced);
        GetItem<Label>(Panel + "/Keys")!.Text = $"{found}/{restaurant.KeysProduced}";
    }
}
