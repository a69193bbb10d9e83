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
        BindEvent(Panel + "Buttons/ExitButton", _ => OnBack());
        BindEvent(Panel + "Buttons/Button", _ => OnClickExit());
    }

    private void Init(LevelCollection level)
    {
        _level = level;
        GetItem<Label>(Panel + "Ribbon/TitleText")!.Text = LevelTitle.Of(level);
        var street = Manager<FSModel>.Instance;
        var loss = street.IsInFSHome ? street.PayOf(level.CopyConfig) : level.LevelResult.EarnedCoins;
        GetItem<Label>(Panel + "Loss/Row/Coins")!.Text = Utils.FormatNumber(loss);
        GetItem(Panel + "Loss/Row/Bolt")!.SetActive(!EnergyUtils.IsEnergyUnlimited);
        GetItem(Panel + "Loss/Row/Energy")!.SetActive(!EnergyUtils.IsEnergyUnlimited);
        if (street.IsInFSHome)
            GetItem<Image>(Panel + "Loss/Row/Coin")!.Sprite = GlobalSystem<UserData>.Instance.GetResourceIcon(street.GetCurrentFSCurrencyId(), isBig: true);
    }

    /// <summary>The player gives the level up.</summary>
    public static void GiveUp(LevelCollection level)
    {
        level.LevelResult.SendEvent(isFromQuit: true);
        LevelExit.GoHome(new EnterWorldParm());
    }

    private void OnClickExit() => Leave(part: null, answer: () => GiveUp(_level));
}
