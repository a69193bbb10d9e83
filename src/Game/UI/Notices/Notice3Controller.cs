using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Languages;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.UI.Notices;

/// <summary>Tells what a boost does that is still locked, and which level opens it.</summary>
public sealed class Notice3Controller : UIWindowController
{
    private const string Panel = "Notice3";
    private BoostConfig? _boost;

    public static void Open(BoostConfig boost) =>
        Manager<UIManager>.Instance.OpenWindowIn<Notice3Controller>("Common", UIWindowType.PopupTip, window => window._boost = boost);

    protected override void PrivateAwake()
    {
        BindEvent(Panel + "/close", _ => Leave(GetItem(Panel)));
        BindEvent(Panel + "/Button", _ => Leave(GetItem(Panel)));
    }

    protected override void OnOpenWindow()
    {
        CommonUtils.TweenOpen(GetItem(Panel)!.Transform);
        if (_boost is not { } boost)
            return;
        GetItem<Label>(Panel + "/Title/Text")!.Text = boost.Name;
        GetItem<Image>(Panel + "/Seal/Boost")!.Sprite = Stage.Assets.Sprite("UIStore/" + boost.Image, nameof(Notice3Controller));
        GetItem<Label>(Panel + "/Use")!.Text = boost.Use;
        GetItem<Label>(Panel + "/Text1")!.Text = Texts.Get("&key.UI_boost_opens", CommonUtils.GetDisplayIDByLevelId(boost.UnlockLevel));
    }
}
