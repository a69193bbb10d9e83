/*
 * Fills a bubble beside a reward with the ticket's description, and leads from its button to the
 * purchase panel of the same restaurant.
 */
using System.Numerics;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.UI.Tips;

namespace Quillo.Game.Offers.CookingFund;

/// <summary>A bubble that tells what a golden reward takes.</summary>
public sealed class CookingFundTipController : TipWindow
{
    private int _mapId;

    protected override string Back => "Root/Input";

    public void ShowTipMsg(SceneObject node, int mapId)
    {
        // The button's handler reads this field when the bubble has closed, so it must be set
        // before the player can press.
        _mapId = mapId;
        GetItem<Label>(TextBack + "/DescText")!.Text =
            Manager<CFConfigManager>.Instance.FindTab(mapId) is { } tab ? Manager<CookingFundModel>.Instance.DescribeTicket(tab, tab.TipText) : "";
        Place(node, Vector2.Zero);
    }

    protected override void PrivateAwake()
    {
        base.PrivateAwake();
        BindEvent(TextBack + "/Button", _ => Leave(part: null, closed: () => GoldTicketPurchasePanelController.Open(_mapId)));
    }
}
