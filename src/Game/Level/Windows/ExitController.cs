/*
 * Asks before a level is given up, and shows what that would cost. Open hands the level to Init,
 * which sets the title and the loss row. The close button, ExitButton and the back key all just
 * dismiss the question; only Buttons/Button leads to GiveUp. GiveUp is static and needs no window,
 * so other code can quit a level by the same path.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Systems;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;
using Quillo.Game.World;

namespace Quillo.Game.Level.Windows;

/// <summary>Asks whether the player really wants to give the level up.</summary>
public sealed class ExitController : UIWindowController
{
    private const string Panel = "Exit/";
    private const string Loss = Panel + "Words/Loss";

    private LevelCollection _level = null!;

    public static void Open(LevelCollection level) =>
        Manager<UIManager>.Instance.OpenCookingWindow<ExitController>("Common/Exit", UIWindowType.Normal)?.Init(level);

    public override bool OnBack()
    {
        Leave(GetItem("Exit"));
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent(Panel + "close", _ => OnBack());
        // In spite of its name, this button keeps the level going; the one bound next gives it up.
        BindEvent(Panel + "Buttons/ExitButton", _ => OnBack());
        BindEvent(Panel + "Buttons/Button", _ => OnClickExit());
    }

    private void Init(LevelCollection level)
    {
        _level = level;
        GetItem<Label>(Panel + "Ribbon/TitleText")!.Text = LevelTitle.Of(level);
        ShowLoss(level);
    }

    /// <summary>Names only what the player really has to lose.</summary>
    private void ShowLoss(LevelCollection level)
    {
        var street = Manager<FSModel>.Instance;
        // In the food street the loss is the pay set for this level; elsewhere it is what has been
        // earned so far.
        var coins = street.IsInFSHome ? street.PayOf(level.CopyConfig) : level.LevelResult.EarnedCoins;
        var costsEnergy = !EnergyUtils.IsEnergyUnlimited;
        // The whole block goes when nothing is at stake. With unlimited energy and 120 coins, only
        // the coin and its number stay; with unlimited energy and 0 coins, nothing does.
        GetItem(Loss)!.SetActive(costsEnergy || coins > 0);
        GetItem(Loss + "/Row/Bolt")!.SetActive(costsEnergy);
        GetItem(Loss + "/Row/Energy")!.SetActive(costsEnergy);
        GetItem(Loss + "/Row/Coin")!.SetActive(coins > 0);
        GetItem(Loss + "/Row/Coins")!.SetActive(coins > 0);
        GetItem<Label>(Loss + "/Row/Coins")!.Text = Utils.FormatNumber(coins);
        if (street.IsInFSHome)
            GetItem<Image>(Loss + "/Row/Coin")!.Sprite = GlobalSystem<UserData>.Instance.GetResourceIcon(street.GetCurrentFSCurrencyId(), isBig: true);
    }

    /// <summary>The player gives the level up.</summary>
    public static void GiveUp(LevelCollection level)
    {
        level.LevelResult.SendEvent(isFromQuit: true);
        LevelExit.GoHome(new EnterWorldParm());
    }

    private void OnClickExit() => Leave(part: null, answer: () => GiveUp(_level));
}
