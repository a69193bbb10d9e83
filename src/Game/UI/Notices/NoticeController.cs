using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.UI.Notices;

/// <summary>The notice by which the whole game tells and asks things.</summary>
public class NoticeController : UIWindowController
{
    private const string Panel = "notice";
    private const string Buttons = Panel + "/ButtonObject/";
    private const int HighSortingOrder = 940_000;

    private Action? _onCloseOver;
    private double _openedAt;

    /// <summary>Whether a notice keeps the back key from the main windows.</summary>
    public static bool IsLockSystemBack =>
        Manager<UIManager>.Instance.Stack.OfType<NoticeController>().Any(static notice => notice is { IsOpen: true, Data.IsLockSystemBack: true });

    /// <summary>Whether the player reads one now.</summary>
    public static bool IsAnyOpen => Opened is not null;

    /// <summary>The one that the player reads now.</summary>
    public static NoticeController? Opened => Manager<UIManager>.Instance.Stack.OfType<NoticeController>().FirstOrDefault(static notice => notice.IsOpen);

    /// <summary>What it says and offers.</summary>
    public NoticeUIData Data { get; private set; } = new();

    /// <param name="data">What it says and offers.</param>
    /// <param name="onCloseOver">Runs when it has closed.</param>
    public void SetData(NoticeUIData data, Action? onCloseOver)
    {
        Data = data;
        _onCloseOver = onCloseOver;
        ReloadUi();
    }

    /// <summary>
    /// The key stands for "no", or for the only answer that there is. It gives that one only once the notice can have been read: any sooner,
    /// it was meant for what lay there before.
    /// </summary>
    public override bool OnBack()
    {
        if (Data.HasCancelButton || Data.HasCloseButton)
            Close(Data.HasCancelButton ? Data.CancelCallback : null);
        else if (!Data.IsLockSystemBack && Stage.Time.RealNow >= _openedAt + TapShield.SecondsToRead)
            Close(Data.OKCallback);
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent(Panel + "/Title/close", _ => Close(null));
        BindEvent(Buttons + "MapButton", _ => Close(Data.CancelCallback));
        BindEvent(Buttons + "RetryButton", _ => Close(Data.OKCallback));
    }

    protected override void OnOpenWindow()
    {
        _openedAt = Stage.Time.RealNow;
        CommonUtils.TweenOpen(GetItem(Panel)!.Transform);
    }

    protected virtual void ReloadUi()
    {
        if (Data.IsHighSortingOrder)
            Object.Get<Canvas>()!.Order = HighSortingOrder;
        Object.Find(Panel + "/Title/Text")?.Get<Label>()?.Text = Data.Title;
        GetItem<Label>(Panel + "/Text/Text")!.Text = Data.DescString;
        GetItem(Panel + "/Title/close")!.SetActive(Data.HasCloseButton);
        GetItem(Buttons + "MapButton")!.SetActive(Data.HasCancelButton);
        GetItem<Label>(Buttons + "RetryButton/Text")!.Text = Data.OKButtonText ?? "&key.UI_button_ok";
        GetItem<Label>(Buttons + "MapButton/Text")!.Text = Data.CancelButtonText ?? "&key.UI_button_no";
    }

    protected void Close(Action? answer) => Leave(Data.NoTweenClose ? null : GetItem(Panel), answer, _onCloseOver);
}
