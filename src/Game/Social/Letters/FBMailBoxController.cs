/*
 * Shows two lists of letters, one from the street and one from neighbours, each behind an IMailTab
 * that supplies ids, rows, requests and change events. SelectTab sets TabType, and from then on
 * everything reads the chosen list through Tab. Changes arrive as events in OnChanged, which may
 * start an energy flight and then calls Refresh. Refresh compares the tab's ids with _rows and
 * either folds up what is gone or builds the list anew. Listeners are added in OnEnabled and
 * removed in OnDisabled, so the two must cover the same events.
 */
using System.Numerics;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Data;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Events;
using Quillo.Game.Social.Coupons;
using Quillo.Game.Social.Events;
using Quillo.Game.UI.Badges;
using Quillo.Game.UI.Effects;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Social.Letters;

/// <summary>The letter box, in which the player finds letters from the street and what neighbours have sent.</summary>
public sealed class FBMailBoxController : UIWindowController
{
    private const string Path = "Common/FBMailBox";
    private const string Board = "FBMailBox";
    private const string Head = Board + "/Head";
    private const float SecondsApart = 0.05f;
    private const float SlideSeconds = 0.2f;
    private const float FoldSeconds = 0.2f;

    /// <summary>The counters take the place of the window's title, and go again when the player has seen them rise.</summary>
    private const float CounterSeconds = 2;

    /// <summary>The slot of the letter box, as seen from a row.</summary>
    private static readonly Vector2 Slot = new(-360, 0);

    /// <summary>
    /// Panels that can stand in for the list. ShowPanels matches a tab's Substitute against these
    /// names, so a new substitute must be added here or nothing appears in the list's place.
    /// </summary>
    private static readonly string[] Substitutes = ["MidImage", "Offline", "Facebook"];

    private static readonly (MailType Type, string Button, string RedPoint)[] Tabs =
        [(MailType.System, "SystemButton", "menu.mailbox.system"), (MailType.Friend, "FriendButton", "menu.mailbox.friend")];

    private readonly IMailTab _street = new StreetMailTab();
    private readonly IMailTab _neighbours = new NeighbourMailTab();
    /// <summary>
    /// The rows on show, in the order of the tab's ids. A row leaves this list as soon as it starts
    /// to fold, while its object lives on until the fold ends.
    /// </summary>
    private List<(string Id, SceneObject Row)> _rows = [];
    /// <summary>
    /// Counter delays still running; the title returns when the last of them ends.
    /// </summary>
    private int _flights;
    private MailType _firstTab = MailType.System;

    public MailType TabType { get; private set; }

    private IMailTab Tab => TabType == MailType.Friend ? _neighbours : _street;

    /// <summary>
    /// The callback stores the tab in the window, and must do so before OnOpenWindow reads it.
    /// </summary>
    public static void Open(MailType tab = MailType.System) =>
        Manager<UIManager>.Instance.OpenCookingWindow<FBMailBoxController>(Path, UIWindowType.Normal, box => box._firstTab = tab);

    public override bool OnBack()
    {
        Leave(GetItem(Board));
        return true;
    }

    protected override void PrivateAwake()
    {
        foreach (var (type, button, redPoint) in Tabs)
        {
            BindEvent($"{Board}/{button}", _ => SelectTab(type));
            var dot = GetItem($"{Board}/{button}/SystemReminder")!;
            dot.Add<RedPointController>().SetData(redPoint, dot.GetInTree<Label>());
            dot.SetActive(true);
        }

        BindEvent(Board + "/Button", _ => OnBack());
        BindEvent(Board + "/Offline/RetryButton", _ => Tab.Request());
        BindEvent(Board + "/CodeButton", static _ => CouponCodeController.Open());
        BindEvent(Board + "/FBButton", static _ => FBLoginFirstController.Open("invite"));
    }

    protected override void OnOpenWindow()
    {
        IHomeWindow.Opened?.ShowRoomInfo(false);
        SelectTab(_firstTab);
    }

    /// <summary>The player comes back from a letter, which may be empty now, or from signing in.</summary>
    protected override void OnReloadWindow()
    {
        IHomeWindow.Opened?.ShowRoomInfo(false);
        // Catches up on changes that OnChanged ignored while another window was on top.
        Refresh();
        _neighbours.Request();
    }

    protected override void OnCloseWindow(bool destroy)
    {
        // FlyEnergy begins the reward flight without ending it, so closing the window does that.
        RewardFlight.End();
        IHomeWindow.Opened?.ShowRoomInfo(true);
    }

    protected override void OnEnabled()
    {
        // Both tabs are listened to whichever is chosen, so switching tabs needs no new listeners;
        // OnChanged sorts out the events that don't concern the current one.
        foreach (var type in _street.ChangedEvents.Concat(_neighbours.ChangedEvents))
            Manager<EventDispatcher>.Instance.AddEventListener(type, OnChanged);
    }

    protected override void OnDisabled()
    {
        foreach (var type in _street.ChangedEvents.Concat(_neighbours.ChangedEvents))
            Manager<EventDispatcher>.Instance.RemoveEventListener(type, OnChanged);
    }

    private void SelectTab(MailType type)
    {
        if (type == TabType)
            return;
        // Must be set before Refresh, which reads the ids through Tab and would otherwise draw the
        // previous list.
        TabType = type;
        Refresh();
        foreach (var (tab, button, _) in Tabs)
        {
            var isChosen = tab == type;
            GetItem<Image>($"{Board}/{button}")!.Sprite = Stage.Assets.Sprite(isChosen ? "UICommon/tab-on" : "UICommon/tab-off", nameof(FBMailBoxController));
            GetItem($"{Board}/{button}/Text1")!.SetActive(isChosen);
            GetItem($"{Board}/{button}/Text2")!.SetActive(!isChosen);
        }

        // Comes after drawing, so the player sees what is already known without waiting for the
        // request.
        Tab.Request();
    }

    /// <summary>What lies behind another window stays as it is until the player sees it again.</summary>
    private void OnChanged(BaseEvent raised)
    {
        if (!Tab.ChangedEvents.Contains(raised.Type) || Manager<UIManager>.Instance.Stack[^1] != this)
            return;
        // The flight starts at the row's bolt, so it must come before Refresh, which may fold that
        // row up or destroy it.
        if (raised is ClaimedFriendGiftEvent claimed)
            FlyEnergy(claimed.GiftId);
        Refresh();
    }

    /// <summary>The player holds it already; now they see it.</summary>
    private void FlyEnergy(string giftId)
    {
        // If no row has this id, Find returns a default tuple whose Row is null, and the flight is
        // left out.
        if (_rows.Find(row => row.Id == giftId).Row?.Find("Row/Diamond") is not { } bolt)
            return;
        RewardFlight.Begin();
        var type = IFoodStreet.Current is { IsInFSHome: true } ? RewardType.FsEnergy : RewardType.Energy;
        Manager<EffectManager>.Instance.FlyReward(type, 1, bolt.Transform.Position, RewardFlight.Seconds);
        _flights++;
        GetItem(Head)!.FadeTo(0, FoldSeconds);
        Object.After(CounterSeconds, () =>
        {
            // With gifts claimed at 0 and 1 seconds, the first delay ends at 2 and lowers the
            // count from 2 to 1, so the counters stay. The second ends at 3, reaches 0 and brings
            // the title back.
            if (--_flights > 0)
                return;
            IHomeWindow.Opened?.ShowRoomInfo(false);
            GetItem(Head)!.FadeTo(1, FoldSeconds);
        });
    }

    /// <summary>Rows whose things are gone fold up. When there is anything new, all rows come out of the slot.</summary>
    private void Refresh()
    {
        var ids = Tab.Ids;
        var left = _rows.Where(row => ids.Contains(row.Id)).ToList();
        // Rows a, b, c with ids a, c leave a, c, which matches, so only b folds. With ids a, c, d
        // the rest still lacks d, so the list is rebuilt. A changed order also rebuilds it, and
        // unchanged ids touch no row.
        if (left.Select(static row => row.Id).SequenceEqual(ids))
        {
            foreach (var (_, row) in _rows.Except(left))
                FoldUp(row);
            _rows = left;
        }
        else
        {
            FillList(ids);
        }

        ShowPanels(ids.Count > 0 ? null : Tab.Substitute);
    }

    private void FillList(IReadOnlyList<string> ids)
    {
        var list = GetItem(Board + "/Scroll View/Viewport/Content")!;
        list.DestroyChildren();
        _rows = [.. ids.Select(id => (id, Tab.AddRow(list, id)))];
        // Starts are staggered from the top: the third row sets off after 0.1 seconds and arrives
        // at 0.3.
        for (var i = 0; i < _rows.Count; i++)
            SlideIn(_rows[i].Row.Find("Row")!, i * SecondsApart);
    }

    private static void SlideIn(SceneObject row, float delay)
    {
        // Read before the row is moved, because this is where the slide has to end. Until its
        // delay is over the row waits at the slot, fully transparent.
        var place = row.Transform.AnchoredPosition;
        row.Transform.AnchoredPosition = place + Slot;
        row.Alpha = 0;
        row.After(delay, () =>
        {
            row.Transform.MoveAnchoredTo(place, SlideSeconds);
            row.FadeTo(1, SlideSeconds);
        });
    }

    private static void FoldUp(SceneObject row)
    {
        // The inner row is squashed while the outer one gives up its height, so the gap closes
        // along with the picture. Destroying waits for the height, as doing it sooner would cut
        // the fold short.
        row.Find("Row")!.Transform.ScaleTo(new Vector2(1, 0), FoldSeconds);
        row.Transform.SizeTo(new Vector2(row.Transform.Size.X, 0), FoldSeconds).Then(row.Destroy);
    }

    /// <param name="substitute">What the list's place is taken by, if anything.</param>
    private void ShowPanels(string? substitute)
    {
        // Null means there are letters to list; any name hides the list and shows the panel so
        // called.
        GetItem(Board + "/Scroll View")!.SetActive(substitute is null);
        foreach (var name in Substitutes)
            GetItem($"{Board}/{name}")!.SetActive(name == substitute);
        GetItem(Board + "/FBButton")!.SetActive(substitute == "Facebook");

        // Without letters the pigeon has come down to say so.
        GetItem(Board + "/Pigeon")!.SetActive(substitute != "MidImage");
    }
}
