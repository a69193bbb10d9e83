using Quillo.Engine.Text;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Languages;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.UI.Notices;

/// <summary>Tells what something does that is still locked, and which level opens it.</summary>
public sealed class Notice3Controller : UIWindowController
{
    private const string Panel = "Notice3";
    private (string Name, string Picture, string Opening, string Use) _thing = ("", "", "", "");

    public static void Open(BoostConfig boost) =>
        Open(boost.Name, "UIStore/" + boost.Image, Texts.Get("&key.UI_boost_opens", CommonUtils.GetDisplayIDByLevelId(boost.UnlockLevel)), boost.Use);

    /// <param name="name">What it is called.</param>
    /// <param name="picture">The path of its sprite.</param>
    /// <param name="opening">Which level opens it, as a sentence.</param>
    /// <param name="use">What it does, when the player can't know.</param>
    public static void Open(string name, string picture, string opening, string use = "") =>
        Manager<UIManager>.Instance.OpenWindowIn<Notice3Controller>("Common", UIWindowType.PopupTip, window => window._thing = (name, picture, opening, use));

    protected override void PrivateAwake()
    {
        BindEvent(Panel + "/close", _ => Leave(GetItem(Panel)));
        BindEvent(Panel + "/Button", _ => Leave(GetItem(Panel)));
    }

    protected override void OnOpenWindow()
    {
        CommonUtils.TweenOpen(GetItem(Panel)!.Transform);
        GetItem<Label>(Panel + "/Title/Text")!.Text = _thing.Name;
        UIUtils.SetImage(GetItem(Panel + "/Seal/Boost"), _thing.Picture);
        GetItem<Label>(Panel + "/Use")!.Text = _thing.Use;
        GetItem<Label>(Panel + "/Text1")!.Text = _thing.Opening;
    }
}
