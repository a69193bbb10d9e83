/*
 * Shows an icon, a title and an amount, which SetData writes into the panel. The button and the
 * back key both end in Confirm, which may send the icon flying to a shelf in the home window and
 * then leaves with the stored callback.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Effects;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.UI.Notices;

/// <summary>Tells that the player has received an item.</summary>
public sealed class Notice4Controller : UIWindowController
{
    private const string Panel = "Notice4";

    private Action? _okCallback;
    private BoostTypeEnum _itemId;

    public void SetData(Sprite? icon, int itemNum, string title, Action? okCallback = null, BoostTypeEnum itemId = BoostTypeEnum.E_None)
    {
        // Leaving out the callback keeps the one from an earlier call, while the item id is
        // overwritten each time, with E_None by default.
        _okCallback = okCallback ?? _okCallback;
        _itemId = itemId;
        GetItem<Label>(Panel + "/Title")!.Text = title;
        GetItem<Label>(Panel + "/TextNumber")!.Text = Utils.FormatTimes(itemNum);
        if (icon is not null)
            GetItem<Image>(Panel + "/coin")!.Sprite = icon;
    }

    /// <summary>The key takes it, as it does wherever rewards show.</summary>
    public override bool OnBack()
    {
        Confirm();
        return true;
    }

    protected override void PrivateAwake()
    {
        GetItem(Panel + "/close")?.SetActive(false);
        BindEvent(Panel + "/Button", _ => Confirm());
    }

    protected override void OnOpenWindow() => CommonUtils.TweenOpen(GetItem(Panel)!.Transform);

    private void Confirm()
    {
        // The flight takes its sprite and starting place from the panel's icon, so it is started
        // before the panel leaves.
        if (_itemId == BoostTypeEnum.E_SmallFood)
            FlyToMachine();
        Leave(GetItem(Panel), _okCallback);
    }

    private void FlyToMachine()
    {
        // Without an open home window, or a shelf for the item, the flight is skipped; Confirm
        // still closes the notice and passes on the callback.
        if (IHomeWindow.Opened?.ShelfOf(_itemId) is not { } target)
            return;
        var icon = GetItem<Image>(Panel + "/coin")!;
        Manager<EffectManager>.Instance.FlySprite(
            icon.Sprite, icon.Transform.Position, target, time: 1.2f, objNum: 1, scale: 0.8f, adjustEffectNum: true);
    }
}
