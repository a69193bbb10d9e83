using Quillo.Engine.Objects;
using Quillo.Game.App.Root;
using Quillo.Game.App.States;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;
using Quillo.Game.World.CurrencyBar;

namespace Quillo.Game.Home;

/// <summary>The home's window: the room, and the ways to the street and into the next level.</summary>
public sealed class UIDecorationMainController : UIWindowController
{
    /// <summary>The home's window while it is open.</summary>
    public static UIDecorationMainController? Opened =>
        Manager<UIManager>.Instance.GetOpenedWindow<UIDecorationMainController>() is { IsOpen: true } home ? home : null;

    /// <summary>Where cupcakes are kept.</summary>
    public SceneObject CakeIcon => GetItem("CakeIcon")!;

    /// <summary>Where boosts are kept.</summary>
    public SceneObject ShopButton => GetItem("ShopButton")!;

    /// <summary>Windows over the room hide its buttons and counters, and show them again when they close.</summary>
    public void ShowRoomInfo(bool show, bool ignoreCurrency = false)
    {
        foreach (var button in new[] { "MapButton", "PlayButton", "CakeIcon", "ShopButton" })
            GetItem(button)!.SetActive(show);
        if (!ignoreCurrency)
            CurrencyUtils.Show(show, show, show);
    }

    /// <summary>There is nothing behind the home.</summary>
    public override bool OnBack() => false;

    protected override void PrivateAwake()
    {
        BindEvent("MapButton", static _ => Main.Game.ChangeState(StateChapterMap.Instance().SetFrom(1)));
        BindEvent("PlayButton", static _ => CookingDataUtils.OpenCookingStart(-1));
        BindEvent("CakeIcon", static _ => Manager<UIManager>.Instance.OpenHomeWindow(UINameConst.UIInDeveloping));
        BindEvent("ShopButton", static _ => Manager<UIManager>.Instance.OpenHomeWindow(UINameConst.UIInDeveloping));
    }

    protected override void OnOpenWindow(object[] arguments)
    {
        Manager<ClientMgr>.Instance.CreateWorldController();
        ShowRoomInfo(true);
    }

    protected override void OnCloseWindow(bool destroy) => CurrencyUtils.Close(destroy);
}
