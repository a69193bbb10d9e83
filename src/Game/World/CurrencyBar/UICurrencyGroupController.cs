/*
 * Wallet events drive the coin, gem and star counters, while energy is polled in Update, because
 * its text also depends on clocks that raise no event here. PrivateAwake subscribes and
 * OnDestroyed unsubscribes, so the listeners still run while the bar is closed. Follow moves a
 * counter to the number in the event, and StaticUpdate sets the three counters afresh on opening.
 * For energy, OnEnergyChanged only sets how much is still to be counted up, and Update subtracts
 * that from the shown amount.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.App.Audio;
using Quillo.Game.App.Events;
using Quillo.Game.Data;
using Quillo.Game.UI;
using Quillo.Game.UI.Effects;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Windows;
using Quillo.Game.World.Wallets;

namespace Quillo.Game.World.CurrencyBar;

/// <summary>The strip with the player's energy, coins, gems and stars. It follows the wallets by itself.</summary>
public sealed class UICurrencyGroupController : UIWindowController, IUpdate
{
    /// <summary>
    /// The three paths below name objects that carry both a RollingNumber and an Animator. This one
    /// needs an Animator too, but its number is a plain Label that Update writes.
    /// </summary>
    private const string EnergyPart = "EnergyButton/EnergyBackground";
    private const string CoinPart = "CoinButton/CoinBackground";
    private const string DiamondPart = "DiamondButton/DiamondBackground";
    private const string StarPart = "StarButton/StarBackground";

    /// <summary>
    /// Kept so that OnDestroyed can remove the same delegates that were added; a lambda written
    /// anew there would not match.
    /// </summary>
    private (string Type, Action<BaseEvent> Listener)[] _listeners = [];
    /// <summary>
    /// What the energy label last showed. Update compares against it and leaves the text alone
    /// while nothing has changed.
    /// </summary>
    private (int Count, long Seconds) _energyShown;
    private Tween? _energyRoll;
    /// <summary>
    /// The part of the latest energy gain that the label still holds back; 0 when no count is
    /// running.
    /// </summary>
    private int _energyToCome;

    public Image EnergyImage => GetItem<Image>(EnergyPart + "/EnergyImage")!;

    public Image CoinImage => GetItem<Image>(CoinPart + "/CoinImage")!;

    public Image DiamondImage => GetItem<Image>(DiamondPart + "/DiamondImage")!;

    public Image StarImage => GetItem<Image>(StarPart + "/StarImage")!;

    /// <summary>Where a reward flies to; null for what the bar does not show.</summary>
    public Image? ImageOf(RewardType type) => type switch
    {
        RewardType.Gem => DiamondImage,
        RewardType.Coin => CoinImage,
        RewardType.Energy or RewardType.InfinityEnergy => EnergyImage,
        RewardType.Star => StarImage,
        _ => null,
    };

    /// <summary>Shows some counters; stars go with the coins.</summary>
    public void Show(bool showEnergy, bool showCoin, bool showDiamond)
    {
        GetItem("EnergyButton")!.SetActive(showEnergy);
        GetItem("CoinButton")!.SetActive(showCoin);
        GetItem("DiamondButton")!.SetActive(showDiamond);
        GetItem("StarButton")!.SetActive(showCoin);
        // A count of -1 with no seconds differs from the usual states, so the next Update writes
        // the label again.
        _energyShown = (-1, 0);

        // Rewards may set off in this frame, and must know where to.
        Stage.Layout.Run();
    }

    public void SetButtonEnabled(bool enabled)
    {
        foreach (var path in new[] { EnergyPart + "/TopEnergyBT", DiamondPart + "/TopDiamondsBT", "CoinButton", "StarButton" })
            GetItem<Button>(path)!.Interactable = enabled;
    }

    /// <summary>Shows what the wallets hold, but for rewards that are still flying here.</summary>
    public void StaticUpdate()
    {
        Jump(CoinPart, RewardType.Coin);
        Jump(DiamondPart, RewardType.Gem);
        Jump(StarPart, RewardType.Star);
    }

    public void Update()
    {
        var energy = Manager<EnergyModel>.Instance;
        var unlimited = energy.EnergyUnlimitedLeftShowTime;
        GetItem(EnergyPart + "/Infinite")!.SetActive(unlimited > 0);
        GetItem(EnergyPart + "/TopEnergyBT")!.SetActive(unlimited <= 0);

        // A count without a clock, the time left of unlimited energy, or the time until the next refill.
        var count = unlimited > 0 ? 0 : Manager<RewardCounters>.Instance.Shown(RewardType.Energy) - _energyToCome;
        // The clocks are in milliseconds. With 90500 left and a count of 0, this gives 90 seconds,
        // shown as 01:30. With energy in hand the seconds stay 0, so a ticking refill clock does
        // not cause the label to be rewritten.
        var seconds = count > 0 ? 0 : (unlimited > 0 ? unlimited : energy.LeftAutoAddEnergyTime) / 1000;
        if (_energyShown == (count, seconds))
            return;
        _energyShown = (count, seconds);
        // Minutes are not split into hours: 3600 seconds read 60:00.
        GetItem<Label>(EnergyPart + "/EnergyCountText")!.Text = count > 0 ? $"{count}/{energy.MaxEnergy}" : $"{seconds / 60:00}:{seconds % 60:00}";
    }

    /// <summary>The back key is for what lies below.</summary>
    public override bool OnBack() => false;

    protected override void PrivateAwake()
    {
        IsPlayDefaultOpenAudio = false;
        IsPlayDefaultCloseAudio = false;
        BindEvent(EnergyPart + "/TopEnergyBT", _ => OnEnergyButton());
        _listeners =
        [
            (CoinChangedEvent.EventType, raised => OnCoinsChanged((CoinChangedEvent)raised)),
            (DiamondChangedEventd.EventType, raised => Follow(DiamondPart, "MainUI_Top_diamond", (WalletChangedEvent)raised)),
            (StarChangedEvent.EventType, raised => Follow(StarPart, "MainUI_Top_coin", (WalletChangedEvent)raised)),
            (EnergyChangedEvent.EventType, raised => OnEnergyChanged((WalletChangedEvent)raised)),
        ];
        foreach (var (type, listener) in _listeners)
            Manager<EventDispatcher>.Instance.AddEventListener(type, listener);
    }

    protected override void OnOpenWindow(object[] arguments) => StaticUpdate();

    protected override void OnDestroyed()
    {
        foreach (var (type, listener) in _listeners)
            Manager<EventDispatcher>.Instance.RemoveEventListener(type, listener);
    }

    private static void OnEnergyButton()
    {
        if (Manager<EnergyModel>.Instance.IsEnergyFull)
            CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "&key.UI_energy_full_and_no_need_buy_text" });
    }

    /// <summary>
    /// Reads the reward counters rather than an event, and sets the number without going through
    /// Value as Follow does.
    /// </summary>
    private void Jump(string part, RewardType type) =>
        GetItem<RollingNumber>(part)!.JumpTo(Manager<RewardCounters>.Instance.Shown(type));

    private void OnCoinsChanged(CoinChangedEvent raised)
    {
        // Coin changes without DisEvent leave the counter as it is until a later event or
        // StaticUpdate brings it up to date.
        if (raised.DisEvent)
            Follow(CoinPart, "MainUI_Top_coin", raised);
    }

    /// <summary>New energy counts up; the last of it, which fills the bar, shows at once.</summary>
    private void OnEnergyChanged(WalletChangedEvent raised)
    {
        // The old count must stop before the reset, or its next step would write its own remainder
        // over the new one.
        _energyRoll?.Stop();
        _energyToCome = 0;
        if (raised.ChangedNumber > 0 && !Manager<EnergyModel>.Instance.IsEnergyFull)
        {
            // Runs from the gain down to 0. If 5 arrive and the shown amount becomes 8, the label
            // starts at 3 and reaches 8 as the remainder falls to 0. Spending energy skips this
            // and shows at once.
            _energyRoll = Stage.Tweens.Number(
                raised.ChangedNumber,
                0,
                FlyEffectManager.PlayNumberIncreaseDuration,
                left => _energyToCome = (int)MathF.Round(left),
                owner: Object);
        }

        Celebrate(EnergyPart, "MainUI_Top_energy", raised);
    }

    private void Follow(string part, string celebration, WalletChangedEvent raised)
    {
        var number = GetItem<RollingNumber>(part)!;
        // An event that reports no difference only corrects the number; gains and losses both go
        // through Value.
        if (raised.ChangedNumber == 0)
            number.JumpTo(raised.CurrentNumber);
        else
            number.Value = raised.CurrentNumber;
        Celebrate(part, celebration, raised);
    }

    private void Celebrate(string part, string celebration, WalletChangedEvent raised)
    {
        // Events also reach a closed bar. Its numbers are kept current, but only a gain on an open
        // bar is animated.
        if (!IsOpen || raised.ChangedNumber <= 0)
            return;
        GetItem<Animator>(part)!.Play(celebration);
        if (raised is DiamondChangedEventd)
            Manager<AudioManager>.Instance.PlaySound(SfxNameConst.gain_diamond);
    }
}
