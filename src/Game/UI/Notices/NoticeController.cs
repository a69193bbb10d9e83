using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.UI.Views;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.UI.Notices;

/// <summary>The notice by which the whole game tells and asks things.</summary>
public sealed class NoticeController : UIWindowController
{
    private const string Panel = "notice";
    private const string Buttons = Panel + "/ButtonObject/";
    private const int HighSortingOrder = 940_000;

    private NoticeUIData _data = new();
    private Action? _onCloseOver;

    /// <summary>Whether a notice keeps the back key from the main windows.</summary>
    public static bool IsLockSystemBack =>
        Manager<UIManager>.Instance.GetOpenedWindowByPath<NoticeController>(NoticeView.AssetPath4UIWindow)?._data.IsLockSystemBack == true;

    /// <param name="data">What it says and offers.</param>
    /// <param name="onCloseOver">Runs when it has closed.</param>
    public void SetData(NoticeUIData data, Action? onCloseOver)
    {
        _data = data;
        _onCloseOver = onCloseOver;
        ReloadUi();
    }

    /// <summary>The player can only leave the notice by a button that it has.</summary>
    public override bool OnBack() => !_data.HasCloseButton || base.OnBack();

    protected override void PrivateAwake()
    {
        BindEvent(Panel + "/Title/close", _ => Close(null));
        BindEvent(Buttons + "MapButton", _ => Close(_data.CancelCallback));
        BindEvent(Buttons + "RetryButton", _ => Close(_data.OKCallback));
    }

    protected override void OnOpenWindow(object[] arguments) => CommonUtils.TweenOpen(GetItem(Panel)!.Transform);

    private void ReloadUi()
    {
        if (_data.IsHighSortingOrder)
            Object.Get<Canvas>()!.Order = HighSortingOrder;
        GetItem<Label>(Panel + "/Text/Text")!.Text = _data.DescString;
        GetItem(Panel + "/Title/close")!.SetActive(_data.HasCloseButton);
        GetItem(Buttons + "MapButton")!.SetActive(_data.HasCancelButton);
        GetItem<Label>(Buttons + "RetryButton/Text")!.Text = _data.OKButtonText ?? "&key.UI_button_ok";
        GetItem<Label>(Buttons + "MapButton/Text")!.Text = _data.CancelButtonText ?? "&key.UI_button_no";
    }

    private void Close(Action? answer) => Leave(_data.NoTweenClose ? null : GetItem(Panel), answer, _onCloseOver);
}
