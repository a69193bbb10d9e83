/*
 * Shows the message box's info in another layout, with a picture and no separate cancel button.
 * Popup opens its own window and calls the SetInfo here, while closing, answers and the back key
 * rule are inherited. The home window's room info is hidden on opening and shown again on closing.
 */
using Quillo.Engine.Drawing;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.UI.Notices;

/// <summary>A message with a title and a picture.</summary>
public class UIMsgBoxWithTextureController : UIMsgBoxController
{
    private const string Panel = "BaseBoard";

    public static new void Popup(PopupInfo info) =>
        (Manager<UIManager>.Instance.OpenHomeWindow(UINameConst.UIMsgBoxWithTexture) as UIMsgBoxWithTextureController)?.SetInfo(info);

    /// <summary>
    /// The base is not called, here or in SetInfo, because its paths start at its own private
    /// Panel, which differs from this one.
    /// </summary>
    protected override void PrivateAwake()
    {
        BindEvent(Panel + "/ButtonGroup/ConfirmButton", _ => Close(Info.OnButtonOk));
        BindEvent(Panel + "/CloseButton", _ => Close(Info.OnButtonCancel));
    }

    protected override void OnOpenWindow() => IHomeWindow.Opened?.ShowRoomInfo(false);

    protected override void OnCloseWindow(bool destroy) => IHomeWindow.Opened?.ShowRoomInfo(true);

    protected override void SetInfo(PopupInfo info)
    {
        Info = info;
        SetText(Panel + "/TitleText", info.Title);
        SetText(Panel + "/DescriptionText", info.Content);
        SetText(Panel + "/ButtonGroup/ConfirmButton/Text", info.TxtOk);
        GetItem(Panel + "/CloseButton")?.SetActive(info.ShowClose);

        var picture = GetItem<Image>(Panel + "/Icons/Golds");
        // A path of its own wins over the atlas. The atlas needs both names: with AtlasName alone,
        // neither branch runs and the picture stays as it was.
        if (!string.IsNullOrEmpty(info.ImgPath))
            UIUtils.SetImage(picture, info.ImgPath);
        else if (!string.IsNullOrEmpty(info.AtlasName) && !string.IsNullOrEmpty(info.ImgName))
            UIUtils.SetAtlasImage(picture, info.AtlasName, info.ImgName);
    }
}
