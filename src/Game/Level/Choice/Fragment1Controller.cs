/*
 * Pops up a count of the keys found against the keys a box needs, with a picture of what lies
 * behind the box. Open makes the window and passes both counts to Init, which writes the text and
 * the bar and leaves the picture to ShowBox. That method shows either a locked restaurant or a row
 * of key slots. Back, the close button and the find button leave through Leave, and the last of
 * them also hands over RestaurantUtils.FindKey to follow the closing.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Languages;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Views;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Level.Choice;

/// <summary>Shows how many keys a box still takes, and leads to a level that hides one.</summary>
public sealed class Fragment1Controller : UIWindowController
{
    private const string Panel = "Fragment1";
    private const string Button = Panel + "/Button";
    private const int KeysShown = 8;

    /// <param name="keys">The keys found in this world.</param>
    /// <param name="needed">The keys in this world that open the box.</param>
    public static void Open(int keys, int needed) =>
        (Manager<UIManager>.Instance.OpenCookingWindow(Fragment1View.AssetPath4UIWindow, UIWindowType.PopupTip) as Fragment1Controller)
            ?.Init(keys, needed);

    public override bool OnBack()
    {
        Leave(GetItem(Panel));
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent(Panel + "/close", _ => Leave(GetItem(Panel)));
        BindEvent(Button, _ => OnBtnFindKey());
    }

    protected override void OnOpenWindow()
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FIND_KEY_POP);
        CommonUtils.TweenOpen(GetItem(Panel)!.Transform);
    }

    private void Init(int keys, int needed)
    {
        GetItem<Label>(Panel + "/Text1")!.Text = $"{keys}/{needed}";
        // The cast keeps the fraction, so 3 of 12 keys give 0.25 rather than 0, and the lower
        // bound of 1 prevents a division by zero when no keys are needed.
        GetItem<ProgressBar>(Panel + "/Bar")!.Value = (float)keys / Math.Max(1, needed);
        ShowBox(keys, needed);
    }

    /// <summary>The box holds more levels of a restaurant, or the doors of the next one.</summary>
    private void ShowBox(int keys, int needed)
    {
        // The key count alone picks the restaurant: the first locked one whose AllKeysRecord
        // equals needed. With no match, or no world model yet, the result is null and the key
        // slots are shown instead.
        var restaurant = Manager<ClientMgr>.Instance.WorldModel?.Restaurants
            .FirstOrDefault(place => place.RestauState == RestaurantState.Locked && place.AllKeysRecord == needed);
        GetItem(Panel + "/Round")!.SetActive(restaurant is null);
        GetItem(Panel + "/Restaurant")!.SetActive(restaurant is not null);
        if (restaurant is not null)
            ShowRestaurant(restaurant);
        else
            ShowKeys(keys, needed);
    }

    private void ShowRestaurant(RestaurantModel restaurant)
    {
        GetItem<Label>(Panel + "/Title/Text")!.Text = restaurant.StaticData.MapName;
        GetItem<Image>(Panel + "/Restaurant/View/Stage/Front/House")!.Sprite =
            Stage.Assets.Sprite("UIReward/" + restaurant.StaticData.MapUnlockImage, nameof(Fragment1Controller));
        var before = Texts.Get(restaurant.PreRestaurant?.StaticData.MapName ?? "");
        GetItem<Label>(Panel + "/Restaurant/Left")!.Text =
            Texts.Get("&key.UI_Quillo_Restaurant_List_Unlock_Tips", before);
    }

    /// <summary>There is room for the last keys only.</summary>
    private void ShowKeys(int keys, int needed)
    {
        // With 10 of 12 keys, missing is 2 and all 8 slots show, of which the first 6 hold a key.
        // With 3 of 5, slots 6 to 8 are hidden and 1 to 3 are filled. If more keys are missing
        // than slots are shown, none is filled.
        var missing = Math.Max(0, needed - keys);
        var shown = Math.Min(KeysShown, needed);
        for (var i = 1; i <= KeysShown; i++)
        {
            var slot = GetItem($"{Panel}/Round/View/Keys/Key{i}")!;
            slot.SetActive(i <= shown);
            slot.Find("Key")!.SetActive(i <= shown - missing);
        }

        GetItem<Label>(Panel + "/Round/Left")!.Text =
            Texts.Get("&key.UI_levels_keys_left", missing);
    }

    private void OnBtnFindKey()
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FIND_KEY);
        Leave(GetItem(Panel), closed: RestaurantUtils.FindKey);
    }
}
