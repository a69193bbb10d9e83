using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Engine.UI.Looks;
using Quillo.Game.Events;
using Quillo.Game.Store.Packs;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Offers;

/// <summary>
/// Offers something: what is in it, what it costs, how long it lasts, and "no, thanks". It closes by itself when its time
/// is over; whoever is paying at that moment gets what they pay for.
/// </summary>
/// <param name="root">What pops away when the window closes.</param>
/// <param name="closeButton">Below the root.</param>
/// <param name="buyButton">Below the root.</param>
public abstract class OfferWindow(string root = "SpecialOffer", string closeButton = "close", string buyButton = "Button") : UIWindowController, IUpdate
{
    private const string Clock = "Text";
    private const string NoButton = "NoButton";

    private long _shownSeconds = -1;

    protected string Root => root;

    /// <summary>Runs when the player has closed it.</summary>
    protected Action? OnCloseOver { get; set; }

    /// <param name="path">Of the window.</param>
    /// <param name="type">What happens to the window below.</param>
    /// <param name="onCloseOver">Runs when the player has closed it.</param>
    public static bool Open(string path, UIWindowType type, Action? onCloseOver) =>
        Manager<UIManager>.Instance.OpenCookingWindow<OfferWindow>(path, type, window => window.OnCloseOver = onCloseOver) is not null;

    /// <summary>Below 0 when the offer is over; null for one that has no clock.</summary>
    protected abstract long? SecondsLeft { get; }

    public void Update()
    {
        if (IsLeaving || SecondsLeft is not { } left || left == _shownSeconds)
            return;
        _shownSeconds = left;
        if (left < 0)
            Close();
        else
            GetItem<Label>($"{root}/{Clock}/Text")!.Text = TimeText(left);
    }

    public override bool OnBack()
    {
        Decline();
        return true;
    }

    /// <summary>The player has got what they paid for.</summary>
    public void Close() => Leave(GetItem(root), closed: EndVisit);

    protected override void OnEnabled()
    {
        Manager<EventDispatcher>.Instance.AddEventListener(PackRewardController.Served, MakeRoom);
        Manager<EventDispatcher>.Instance.AddEventListener(PackRewardController.Taken, ComeBack);
    }

    protected override void OnDisabled()
    {
        Manager<EventDispatcher>.Instance.RemoveEventListener(PackRewardController.Served, MakeRoom);
        Manager<EventDispatcher>.Instance.RemoveEventListener(PackRewardController.Taken, ComeBack);
    }

    protected override void PrivateAwake()
    {
        BindEvent($"{root}/{closeButton}", _ => Decline());
        BindEvent($"{root}/{buyButton}", _ => Buy());
        BindEvent($"{root}/{NoButton}", _ => Decline());
    }

    protected override void OnOpenWindow()
    {
        Fill();
    }

    /// <summary>Shows what is in it.</summary>
    protected abstract void Fill();

    protected abstract void Buy();

    protected virtual void Decline() => Close();

    /// <summary>Hours, minutes and seconds.</summary>
    protected virtual string TimeText(long seconds) =>
        $"{CommonUtils.ConvertDateNumber((int)(seconds / 3600))}:{CommonUtils.ConvertDateNumber((int)(seconds % 3600 / 60))}:{CommonUtils.ConvertDateNumber((int)(seconds % 60))}";

    /// <summary>What runs next is no longer the window's to run.</summary>
    protected Action? TakeContinuation()
    {
        var next = OnCloseOver;
        OnCloseOver = null;
        return next;
    }

    protected void ShowPrice(string price, string usualPrice, string discount) => ShowPrice($"{root}/{buyButton}", price, usualPrice, discount);

    /// <param name="button">With which the player pays it.</param>
    /// <param name="price">Now.</param>
    /// <param name="usualPrice">Without the discount; empty when nobody knows.</param>
    /// <param name="discount">How much less that is.</param>
    protected void ShowPrice(string button, string price, string usualPrice, string discount)
    {
        GetItem<Label>($"{button}/Text")!.Text = price;
        GetItem($"{button}/Was")!.SetActive(usualPrice.Length > 0);
        GetItem<Label>($"{button}/Was/Text")!.Text = usualPrice;
        GetItem<Label>($"{button}/discount/Text")!.Text = discount;
    }

    /// <summary>The first thing stands out; the others share a row. A thing that is tapped hops, and says what it is for.</summary>
    protected void ShowGoods(IReadOnlyList<(int RewardId, int Count)> goods, string first, params string[] others)
    {
        ShowThing(first, goods, 0);
        for (var i = 0; i < others.Length; i++)
            ShowThing(others[i], goods, i + 1);
    }

    private void ShowThing(string path, IReadOnlyList<(int RewardId, int Count)> goods, int index)
    {
        var cell = GetItem($"{root}/{path}")!;
        PackCell.Show(cell, goods, index);
        if (index < goods.Count)
            cell.Get<Button>()?.SetListener(() => PackCell.Explain(cell, goods[index].RewardId));
    }

    private void MakeRoom(BaseEvent raised) => Object.Get<WindowMotion>()!.Hide();

    /// <summary>What was served came from elsewhere: a payment that had been on its way.</summary>
    private void ComeBack(BaseEvent raised)
    {
        if (!IsLeaving)
            Object.Alpha = 1;
    }

    private void EndVisit() => TakeContinuation()?.Invoke();
}
