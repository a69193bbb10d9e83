/*
 * Runs the window of the cupcake machine, where the player collects, pays to skip the wait, or
 * upgrades. Refresh draws what depends on the level, and Tick what depends on time; both end by
 * drawing the stock. Opening draws the level and lets Tick follow the second clock. After a
 * purchase or a reload both must run, since either price may need a new colour. All rules and
 * saved values stay in HourlyBonusModel.
 */
using Microsoft.Xna.Framework;
using Quillo.Engine.Animation;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sounds;
using Quillo.Game.Store.Window;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.CurrencyBar;
using Quillo.Game.UI.Effects;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Views;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;

namespace Quillo.Game.Activities.HourlyBonus;

/// <summary>The cupcake machine from close by: when it is ready, what it costs not to wait, and how it gets better.</summary>
public sealed class HourlyBonusController : UIWindowController
{
    /// <summary>
    /// The number of markers and filled steps that the scene must have, named from 1 to 7. It is
    /// not the number of rows in the table, which Model.GetMaxLevel gives.
    /// </summary>
    private const int Levels = 7;
    private const float FlySeconds = 0.8f;
    private const float FlyScale = 0.8f;

    private readonly HourlyBonusView _view = new();
    private readonly SceneObject[] _placeholders = new SceneObject[Levels];
    private readonly SceneObject[] _levels = new SceneObject[Levels];
    private Color _priceColor;

    private static HourlyBonusModel Model => Manager<HourlyBonusModel>.Instance;

    private static int Gems => Manager<DiamondModel>.Instance.DiamondNumber;

    private SceneObject Root => GetItem("HourlyBonus")!;

    public override bool OnBack()
    {
        Leave(Root);
        return true;
    }

    protected override void PrivateAwake()
    {
        _view.FindChildren(Object);
        const string Schedule = "HourlyBonus/RightGroup/ScheduleGroup/";
        for (var level = 1; level <= Levels; level++)
        {
            _placeholders[level - 1] = GetItem($"{Schedule}LevelNoticeInstancePointGroup/__FillLevelPositionPoint_{level}")!;
            _levels[level - 1] = GetItem($"{Schedule}LevelShedule/HorzontalLayoutGroup/__FillLevel_{level}")!;
        }

        // Must be read before ShowPrice first colours this label, or the warning colour could be
        // kept as the normal one. The upgrade price uses it too.
        _priceColor = _view.__GetItNowNumberLabel.Color;
        BindEvent("HourlyBonus/__CloseButton", _ => OnBack());
        BindEvent("HourlyBonus/LeftGroup/__GetItNowButton", _ => OnGetItNow(), playSound: false);
        BindEvent("HourlyBonus/LeftGroup/__GetItNowButtonDisabled", _ => OnGetItNow());
        BindEvent("HourlyBonus/RightGroup/__UpgradeButton", _ => OnUpgrade(), playSound: false);
    }

    protected override void OnOpenWindow()
    {
        CommonUtils.TweenOpen(Root.Transform);
        Refresh();
        Manager<SecondClock>.Instance.Follow(Object, Tick);
        IHomeWindow.Opened?.ShowRoomInfo(false);
        CurrencyUtils.Show(showEnergy: false, showCoin: false, showDiamond: true);
    }

    /// <summary>The player may have bought gems.</summary>
    protected override void OnReloadWindow()
    {
        Refresh();
        Tick();
    }

    /// <summary>
    /// Brings back the room info that OnOpenWindow has hidden.
    /// </summary>
    protected override void OnCloseWindow(bool destroy) => IHomeWindow.Opened?.ShowRoomInfo(true);

    private void Refresh()
    {
        var level = Model.GetHourlyBonusLevel();
        var isBest = level == Model.GetMaxLevel();
        // The best level has no next row, and the model would give an empty one with zeros. The
        // current row takes its place; the button and the next values are hidden then.
        var next = isBest ? Model.CurrentConfig : Model.GetNextLevelConfig();
        _view.__UpgradeButton.SetActive(!isBest);
        _view.__LevelMaxButton.SetActive(isBest);
        ShowPrice(_view.__UpgradeNumberLabel, next.CostDiamond);
        ShowAttribute("QuantityGroup", Model.CurrentConfig.ProduceCount, next.ProduceCount, isBest);
        ShowAttribute("CapacityGroup", Model.SmallMagicFoodMaxCount, next.SmallMagicFoodMaxCount, isBest);
        _view.__CurrentLevelTextLabel.Text = Texts.Get("&key.UI_kitchen_step", level);
        // The clamp keeps the index within the markers: level 0, from an empty table, uses the
        // first one, and level 9 would use the seventh.
        _view.__LevelNotice.Transform.Position = _placeholders[Math.Clamp(level, 1, Levels) - 1].Transform.Position;
        for (var i = 0; i < Levels; i++)
            _levels[i].SetActive(i < level);
        ShowStock();
    }

    private void ShowAttribute(string group, int now, int next, bool isBest)
    {
        var data = GetItem($"HourlyBonus/RightGroup/LevelAttributeGroup/{group}/DataGroup")!;
        data.Find("CurrentGroup/Text")!.Get<Label>()!.Text = $"{now}";
        data.Find("ToImage")!.SetActive(!isBest);
        data.Find("NextGroup")!.SetActive(!isBest);
        data.Find("NextGroup/Text")!.Get<Label>()!.Text = $"{next}";
    }

    private void ShowPrice(Label label, int price)
    {
        label.Text = $"{price}";
        // A price equal to the player's gems is still affordable, by the same comparison as in
        // OnGetItNow.
        label.Color = price > Gems ? EColor.NOT_HAS_COINS : _priceColor;
    }

    private void ShowStock()
    {
        _view.__CandyNumberTextLabel.Text = $"{Model.Stock}/{Model.SmallMagicFoodMaxCount}";
        // The machine also looks full when a batch is ready, even if the player's stock has room
        // left.
        var look = Model.IsFull || Model.CanCollect ? "full" : "half";
        _view.__MachineImage.Sprite = Stage.Assets.Sprite("MachineAtlas/machine-" + look, Name);
    }

    private void Tick()
    {
        var left = Model.GetRefreshTime();
        // A full stock comes before the clock: it hides the wait even if time is left. Under a
        // second still counts as waiting, so 500 ms show as 00:00:00 with a price of 0.
        var isWaiting = !Model.IsFull && left > 0;
        _view.__TimerTextLabel.Text = Model.IsFull ? "&key.UI_hourlybonus_full_text"
            : isWaiting ? Utils.GetTimeString("%hh:%mm:%ss", (int)(left / 1000))
            : "&key.UI_machine_ready";
        _view.__GetItNowButton.SetActive(!Model.IsFull);
        _view.__GetItNowButtonDisabled.SetActive(Model.IsFull);
        _view.__Icon.SetActive(isWaiting);
        _view.__GetItNowNumber.SetActive(isWaiting);
        _view.__GetItNowWordLabel.Text = isWaiting ? "&key.UI_machine_now" : "&key.UI_machine_empty";
        ShowPrice(_view.__GetItNowNumberLabel, Model.GetItNowDiamondNumber(left));
        ShowStock();
    }

    /// <summary>Takes cupcakes that are ready, or pays for those that are not.</summary>
    private void OnGetItNow()
    {
        if (Model.IsFull)
        {
            CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "&key.UI_hourlybonus_full_tip", HasCloseButton = false });
            return;
        }

        // Worked out anew at the tap, since the label may be up to a second old. It is 0 when
        // cupcakes are ready, so collecting takes the same path as paying. A wait outside the
        // price table costs int.MaxValue, which leads to the store.
        var price = Model.GetItNowDiamondNumber(Model.GetRefreshTime());
        if (price > Gems)
        {
            OpenStore(MonetizationIAPEventPlacement.PLACEMENT_CANDY_INSTANT_DONE);
            return;
        }

        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.purchase_success);
        Manager<DiamondModel>.Instance.CostDiamond(price, new ItemChangeReasonArgs(ItemChangeReason.HourlyBonus));
        // The price is settled above, so the model must skip its check of the wait. It adds the
        // cupcakes and starts the next wait, which is why Refresh and Tick come after it.
        Model.GetReward(useDiamond: true);
        Refresh();
        Tick();
        GetItem<Animator>("HourlyBonus/Machine")!.Play("crank");
        // Only for show: the cupcakes are already in the stock when the sprite flies.
        Manager<EffectManager>.Instance.FlySprite(
            Stage.Assets.Sprite("UIStore/icon_boost_cupcake", Name),
            _view.__StartFly.Transform.Position,
            _view.__EndFly.Transform.Position,
            FlySeconds,
            objNum: 1,
            scale: FlyScale,
            adjustEffectNum: true);
    }

    private void OnUpgrade()
    {
        // UpLevel takes the gems and raises the level itself. When it returns false the level has
        // not changed, and the store opens instead.
        if (!Model.UpLevel())
        {
            OpenStore(MonetizationIAPEventPlacement.PLACEMENT_UPGRADE_CANDY);
            return;
        }

        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.purchase_success);
        GetItem<Animator>("HourlyBonus/Machine")!.Play("hop");
        Refresh();
        Tick();
    }

    /// <summary>
    /// The level goes along in the report, as it is when the store opens.
    /// </summary>
    private static void OpenStore(MonetizationIAPEventPlacement placement) => StoreUIController.Open(
        StoreUIController.StoreType.Purchase,
        new BIIAPExtra { Placement = placement, Data1 = $"{Model.GetHourlyBonusLevel()}" },
        StoreUIController.Position.candy);
}
