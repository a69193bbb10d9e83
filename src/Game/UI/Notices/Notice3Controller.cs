using Quillo.Engine.Text;
using Quillo.Game.Data.Languages;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.UI.Notices;

/// <summary>Tells which level opens something. It is opened with that level's id.</summary>
public sealed class Notice3Controller : UIWindowController
{
    private const string Panel = "Notice3";

    protected override void PrivateAwake()
    {
        BindEvent(Panel + "/close", _ => Leave(GetItem(Panel)));
        BindEvent(Panel + "/Button", _ => Leave(GetItem(Panel)));
    }

    protected override void OnOpenWindow(object[] arguments)
    {
        CommonUtils.TweenOpen(GetItem(Panel)!.Transform);
        if (arguments is [int levelId, ..] && CommonUtils.GetLevelCfgByLevelId(levelId) is { } level)
        {
            var word = Texts.Get("&key.UI_common_text_LevelLabel");
            GetItem<Label>(Panel + "/Text1")!.Text = $"{word} {level.DisplayID}";
        }
    }
}
