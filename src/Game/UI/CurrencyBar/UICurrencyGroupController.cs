/*
 * Fits the shared currency strip to the main game by adding a coin counter and using the star slot
 * for stars. The base class wires the buttons, gems and energy clock, so each override that
 * extends it must still call it.
 */
using Quillo.Engine.Drawing;
using Quillo.Game.Data;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Events;
using Quillo.Game.Wallets;

namespace Quillo.Game.UI.CurrencyBar;

/// <summary>The player's energy, coins, gems and stars.</summary>
public sealed class UICurrencyGroupController : UICurrencyGroupBaseController
{
    private const string CoinPart = "CoinButton/CoinBackground";

    public Image CoinImage => GetItem<Image>(CoinPart + "/CoinImage")!;

    protected override EnergyWallet Energy => Manager<EnergyModel>.Instance;

    protected override RewardType EnergyReward => RewardType.Energy;

    public override Image? ImageOf(RewardType type) => type switch
    {
        RewardType.Coin => CoinImage,
        RewardType.Star => StarImage,
        RewardType.Energy or RewardType.InfinityEnergy => EnergyImage,
        _ => base.ImageOf(type),
    };

    public override void Show(bool showEnergy, bool showCoin, bool showDiamond)
    {
        // Switched before the base call, because that ends by running the layout from which flying
        // rewards take their targets.
        GetItem("CoinButton")!.SetActive(showCoin);
        base.Show(showEnergy, showCoin, showDiamond);

        // Before the first level is won, the player has not heard of stars.
        if (IPlayerProgress.Current.MainMaxLevel == 0 && Manager<StarModel>.Instance.StarNumber == 0)
            GetItem("StarButton")!.SetActive(false);
    }

    public override void StaticUpdate()
    {
        base.StaticUpdate();
        // Jump asks RewardCounters, so with 120 coins held and 20 still flying in, the counter
        // shows 100.
        Jump(CoinPart, RewardType.Coin);
        Jump(StarPart, RewardType.Star);
    }

    protected override void PrivateAwake()
    {
        base.PrivateAwake();
        Object.Hear<EnergyChangedEvent>(OnEnergyChanged);
        Object.Hear<StarChangedEvent>(raised => Follow(StarPart, "MainUI_Top_coin", raised));
        Object.Hear<CoinChangedEvent>(OnCoinsChanged);
    }

    private void OnCoinsChanged(CoinChangedEvent raised)
    {
        // Without DisEvent the counter keeps its number until the next StaticUpdate, which comes
        // on opening or with HoldingsChangedEvent while open.
        if (raised.DisEvent)
            Follow(CoinPart, "MainUI_Top_coin", raised);
    }
}
