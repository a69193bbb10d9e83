/*
 * Popup opens the window by name and hands it a PopupInfo, from which SetInfo fills the labels and
 * shows or hides the buttons. Taps go through Close, which takes the matching answer from the same
 * info. Derived boxes can bring their own layout and still use SetText and Close.
 */
using Quillo.Engine.Text;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.UI.Notices;

/// <summary>A message with OK, and "cancel" when there is a choice.</summary>
public partial class UIMsgBoxController : UIWindowController
{
    private const string Panel = "GeneralPopupContent";

    /// <summary>
    /// Starts as an empty info, so the back key and the buttons have something to read before
    /// SetInfo has run.
    /// </summary>
    protected PopupInfo Info { get; set; } = new();

    public static void Popup(PopupInfo info) =>
        (Manager<UIManager>.Instance.OpenHomeWindow(UINameConst.UIMsgBox) as UIMsgBoxController)?.SetInfo(info);

    /// <summary>
    /// When the info forbids it, this returns true without reaching the base, so the box stays and
    /// no answer runs.
    /// </summary>
    public override bool OnBack() => !Info.CanBackClose || base.OnBack();

    protected override void PrivateAwake()
    {
        // The answers are looked up at the tap, not at binding, so they come from the info set
        // last.
        BindEvent(Panel + "/ButtonGroup/ButtonOK", _ => Close(Info.OnButtonOk));
        BindEvent(Panel + "/ButtonGroup/ButtonCancel", _ => Close(Info.OnButtonCancel));
        BindEvent(Panel + "/Top/Btnclose", _ => Close(Info.OnButtonCancel));
    }

    protected virtual void SetInfo(PopupInfo info)
    {
        Info = info;
        if (info.Title is { } title && Object.Find(Panel + "/Top/Text")?.Get<Label>() is { } heading)
            heading.Text = title;
        Object.Find("Beside")?.SetActive(!info.IsGoodNews);
        SetText(Panel + "/Text", info.Content);
        SetText(Panel + "/ButtonGroup/ButtonOK/Text", info.TxtOk);
        SetText(Panel + "/ButtonGroup/ButtonCancel/Text", info.TxtCancel);
        GetItem(Panel + "/ButtonGroup/ButtonCancel")?.SetActive(info.ShowCancel);
        GetItem(Panel + "/Top/Btnclose")?.SetActive(info.ShowClose);
    }

    protected void SetText(string path, string? text)
    {
        // Only null leaves the template's text; an empty string is written and blanks the label.
        if (text is not null && GetItem<Label>(path) is { } label)
            label.Text = text;
    }

    /// <summary>The box is gone before its answer runs, which may open the next one.</summary>
    protected void Close(Action? answer)
    {
        CloseWindowWithinUIMgr(destroy: true);
        answer?.Invoke();
    }
}
