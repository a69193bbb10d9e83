using Quillo.Engine.Text;
using Quillo.Game.Data.Languages;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.UI.Notices;

/// <summary>Tells which level opens something.</summary>
public sealed class Notice3Controller : UIWindowController
{
    private const string Panel = "Notice3";
    private int _levelId;

    /// <param name="levelId">The level that opens what is still locked.</param>
    public static void Open(int levelId) =>
        Manager<UIManager>.Instance.OpenWindowIn<Notice3Controller>("Common", UIWindowType.PopupTip, window => window._levelId = levelId);

    protected override void PrivateAwake()
    {
        BindEvent(Panel + "/close", _ => Leave(GetItem(Panel)));
        BindEvent(Panel + "/Button", _ => Leave(GetItem(Panel)));
    }

    protected override void OnOpenWindow()
    {
        CommonUtils.TweenOpen(GetItem(Panel)!.Transform);
        if (CommonUtils.GetLevelCfgByLevelId(_levelId) is { } level)
        {
            var word = Texts.Get("&key.UI_common_text_LevelLabel");
            GetItem<Label>(Panel + "/Text1")!.Text = $"{word} {level.DisplayID}";
        }
    }
}
