using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Events;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Effects;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;

namespace Quillo.Game.UI.CurrencyBar;

/// <summary>
/// The strip with what the player has. Its counters follow the wallets by themselves, also while it is hidden; the clock
/// of the energy runs every frame.
/// </summary>
public abstract class UICurrencyGroupBaseController : UIWindowController, IUpdate
{
    protected const string EnergyPart = "EnergyButton/EnergyBackground";
    protected const string DiamondPart = "DiamondButton/DiamondBackground";
    protected const string StarPart = "StarButton/StarBackground";

    private (int Count, long Seconds) _energyShown;
    private Tween? _energyRoll;
    private int _energyToCome;
    private bool _isRefillable = true;

    /// <summary>It came only for rewards to fly to, and goes with them.</summary>
    public bool IsGuest { get; set; }

    public Image EnergyImage => GetItem<Image>(EnergyPart + "/EnergyImage")!;

    public Image DiamondImage => GetItem<Image>(DiamondPart + "/DiamondImage")!;

    public Image StarImage => GetItem<Image>(StarPart + "/StarImage")!;

    /// <summary>The counters that belong to what the player sees. The store shows others for a while.</summary>
    internal (bool Energy, bool Coin, bool Diamond) Usual { get; set; }

    /// <summary>Where the bar lay before it was lifted above all windows; null while it lies there.</summary>
    internal int? UsualOffset { get; set; }

    protected abstract EnergyWallet Energy { get; }

    /// <summary>The reward that fills the energy counter.</summary>
    protected abstract RewardType EnergyReward { get; }

    /// <summary>Where a reward flies to; null for what the bar does not show.</summary>
    public virtual Image? ImageOf(RewardType type) => type == RewardType.Gem ? DiamondImage : null;

    /// <summary>Shows some counters; the money for the home goes with the coins.</summary>
    public virtual void Show(bool showEnergy, bool showCoin, bool showDiamond)
    {
        GetItem("EnergyButton")!.SetActive(showEnergy);
        GetItem("DiamondButton")!.SetActive(showDiamond);
        GetItem("StarButton")!.SetActive(showCoin);
        _energyShown = (-1, 0);

        // Rewards may set off in this frame, and must know where to.
        Stage.Layout.Run();
    }

    /// <summary>While rewards fly to the bar, it only counts them.</summary>
    public void SetButtonEnabled(bool enabled) => _isRefillable = enabled;

    /// <summary>Shows what the wallets hold, but for rewards that are still flying here.</summary>
    public virtual void StaticUpdate() => Jump(DiamondPart, RewardType.Gem);

    public void Update()
    {
        var canRefill = _isRefillable && Stage.Services.Find<IRefills>() is { AreOpen: true };
        GetItem(DiamondPart + "/TopDiamondsBT")!.SetActive(canRefill);
        var unlimited = Energy.EnergyUnlimitedLeftShowTime;
        GetItem(EnergyPart + "/Infinite")!.SetActive(unlimited > 0);
        GetItem(EnergyPart + "/TopEnergyBT")!.SetActive(canRefill && !Energy.IsEnergyUnlimited);

        // A count without a clock, the time left of unlimited energy, or the time until the next refill.
        var count = unlimited > 0 ? 0 : Manager<RewardCounters>.Instance.Shown(EnergyReward) - _energyToCome;
        var seconds = count > 0 ? 0 : (unlimited > 0 ? unlimited : Energy.LeftAutoAddEnergyTime) / 1000;
        if (_energyShown == (count, seconds))
            return;
        _energyShown = (count, seconds);
        GetItem<Label>(EnergyPart + "/EnergyCountText")!.Text = count > 0 ? $"{count}/{Energy.MaxEnergy}" : CommonUtils.ShortTimeText(seconds);
    }

    /// <summary>The back key is for what lies below.</summary>
    public override bool OnBack() => false;

    protected override void PrivateAwake()
    {
        IsPlayDefaultOpenAudio = false;
        IsPlayDefaultCloseAudio = false;
        BindEvent(EnergyPart + "/TopEnergyBT", _ => Stage.Services.Find<IRefills>()?.OpenEnergy(Energy));
        BindEvent(DiamondPart + "/TopDiamondsBT", _ => Stage.Services.Find<IRefills>()?.OpenGems());
        Object.Hear(OnHoldingsChanged, HoldingsChangedEvent.EventType);
        Object.Hear<DiamondChangedEventd>(raised => Follow(DiamondPart, "MainUI_Top_diamond", raised));
    }

    protected override void OnOpenWindow() => StaticUpdate();

    private void OnHoldingsChanged()
    {
        if (IsOpen)
            StaticUpdate();
    }

    protected void Jump(string part, RewardType type) =>
        GetItem<RollingNumber>(part)!.JumpTo(Manager<RewardCounters>.Instance.Shown(type));

    /// <summary>
    /// New energy counts up; the last of it, which fills the bar, shows at once. Nobody counts while it is unlimited.
    /// </summary>
    protected void OnEnergyChanged(WalletChangedEvent raised)
    {
        _energyRoll?.Stop();
        _energyToCome = 0;
        if (Energy.EnergyUnlimitedLeftShowTime > 0)
            return;
        if (raised.ChangedNumber > 0 && !Energy.IsEnergyFull)
        {
            _energyRoll = Stage.Tweens.Number(
                raised.ChangedNumber,
                0,
                FlyEffectManager.PlayNumberIncreaseDuration,
                left => _energyToCome = (int)MathF.Round(left),
                owner: Object);
        }

        Celebrate(EnergyPart, "MainUI_Top_energy", raised);
    }

    protected void Follow(string part, string celebration, WalletChangedEvent raised)
    {
        var number = GetItem<RollingNumber>(part)!;
        if (raised.ChangedNumber == 0)
            number.JumpTo(raised.CurrentNumber);
        else
            number.Value = raised.CurrentNumber;
        Celebrate(part, celebration, raised);
    }

    private void Celebrate(string part, string celebration, WalletChangedEvent raised)
    {
        if (!IsOpen || raised.ChangedNumber <= 0)
            return;
        GetItem<Animator>(part)!.Play(celebration);
        if (raised is DiamondChangedEventd)
            Manager<AudioManager>.Instance.PlaySound(SfxNameConst.gain_diamond);
    }
}
