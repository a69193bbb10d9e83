using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Events;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sounds;
using Quillo.Game.Store.Window;
using Quillo.Game.UI.CurrencyBar;
using Quillo.Game.UI.Effects;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;

namespace Quillo.Game.Store.Purchased;

/// <summary>Serves the gems that were bought. They are the player's already; the button flies them to the wallet.</summary>
public class shopPurchaseController : UIWindowController
{
    protected const string Main = "Main/";

    private const float SecondsOfFlight = 1.2f;

    private Action? _callback;
    private ShopConfig? _product;
    private int _gems;

    /// <summary>It stays until the player has seen it, whatever else closes; but it is no ground for others.</summary>
    public override bool IsGround => false;

    /// <summary>What flies, from where.</summary>
    protected List<(int RewardId, SceneObject From, int Count)> Rewards { get; } = [];

    /// <summary>Shows gems that the player has got, with the picture of what they have paid for.</summary>
    public static shopPurchaseController? Serve(ShopConfig product, int gems) =>
        Manager<UIManager>.Instance.OpenCookingWindow<shopPurchaseController>("Common/shopPurchase", UIWindowType.Fixed, window => window.Prepare(product, gems));

    /// <param name="product">What was paid for.</param>
    /// <param name="gems">How many gems it has brought.</param>
    public void Prepare(ShopConfig product, int gems = 0) => (_product, _gems) = (product, gems);

    /// <summary>Runs once: at the tap, or when the window goes in any other way.</summary>
    public void SetButtonCallback(Action callback) => _callback = callback;

    public override bool OnBack()
    {
        OnButtonButtonClick();
        return true;
    }

    protected override void PrivateAwake() => BindEvent(Main + "Button", _ => OnButtonButtonClick());

    /// <summary>Takes the product and, for gems, how many there are. What an open window showed before is not lost.</summary>
    protected override void OnOpenWindow()
    {
        RunCallback();
        if (_product is null)
            return;
        StoreWallet.Lift();
        if (_gems > 0)
        {
            Rewards.Add((RewardIds.Gems, GetItem(Main + "IconImage")!, _gems));
            GetItem<Label>(Main + "Text")!.Text = $"+{Utils.FormatNumber(_gems)}";
        }

        LoadUi(_product);
    }

    protected override void OnCloseWindow(bool destroy)
    {
        RunCallback();
        if (Manager<UIManager>.Instance.GetOpenedWindowByPath<StoreUIController>(StoreUIController.Path) is not { IsOpen: true })
            StoreWallet.Hide();
    }

    protected override void OpenWindowAudio() => Manager<AudioManager>.Instance.PlaySound(SfxNameConst.purchase_success);

    protected virtual void LoadUi(ShopConfig product) => ProductPicture.Show(GetItem<Image>(Main + "IconImage")!, product.Image, height: 240);

    private void OnButtonButtonClick() => Leave(GetItem("Main"), closed: () =>
    {
        Manager<StoreUIModel>.Instance.CheckVerifyUnfulfilledPayments();
        if (CurrencyUtils.InsUi is null)
        {
            TellOfGems();
            return;
        }

        foreach (var (rewardId, from, count) in Rewards)
            Manager<EffectManager>.Instance.FlyReward(rewardId, count, from.Transform.Position, SecondsOfFlight, TellOfGems);
    });

    private static void TellOfGems() =>
        Manager<EventDispatcher>.Instance.DispatchEvent(new DiamondChangedEventd(Manager<DiamondModel>.Instance.DiamondNumber, 1));

    private void RunCallback()
    {
        var callback = _callback;
        _callback = null;
        callback?.Invoke();
    }
}
