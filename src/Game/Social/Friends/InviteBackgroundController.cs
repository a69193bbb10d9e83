/*
 * Runs the friends window with its tabs for sending, asking and inviting. SelectTab stores the
 * tab, and Refresh rebuilds the rows and picks the panel from what FBModel knows. Taps go to
 * FBModel, and its events come back: a new list leads to Refresh, a finished send or ask leads
 * through Finish, SayGoodbye and Remove. These steps share _rows, which can hold friends who have
 * left the model's lists but not yet the screen, so the two must not be taken for equal.
 */
using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Ads;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Languages;
using Quillo.Game.Events;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Sdk.Core.Native;
using Quillo.Game.Sharing;
using Quillo.Game.Social.Events;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Windows;
using Quillo.Protocol;

namespace Quillo.Game.Social.Friends;

/// <summary>The house of the neighbours: here the player sends energy to friends, asks them for some and invites new ones.</summary>
public sealed class InviteBackgroundController : UIWindowController, IApplicationListener
{
    public const string Path = "Common/InviteBackground";

    private const string House = "Store/Image/";
    private const string Reward = House + "InviteItem1/Reward/";
    private const string Buttons = House + "LayoutButton/";
    /// <summary>
    /// Columns and SeenRows must match the scroll view's layout: OnScrolled works out from them how
    /// many friends lie below.
    /// </summary>
    private const int Columns = 4;
    private const int SeenRows = 2;
    private const float RowDelay = 0.06f;
    private const float GiftDelay = 0.08f;
    private const float SecondsOfThanks = 1;
    private const float SecondsToFade = 0.2f;

    /// <summary>
    /// The button names do not tell the tab: StorButton is Send and DiamondButton is Ask.
    /// PrivateAwake binds the same pairs.
    /// </summary>
    private static readonly (TabType Type, string Button)[] Tabs =
        [(TabType.Send, "StorButton"), (TabType.Ask, "DiamondButton"), (TabType.Invite, "InviteButton")];

    private readonly Dictionary<string, InviteItem> _rows = [];
    private TabType _selectTabType;
    private bool _inviteMessagerSuccess;
    private int? _below;
    /// <summary>
    /// The next step of the farewell, either SayGoodbye or Remove. Finish stops it and starts over.
    /// </summary>
    private Tween? _goodbye;

    public enum TabType
    {
        /// <summary>
        /// Counts from 1, so the 0 in a new window's _selectTabType is no tab and the first
        /// SelectTab is not taken for a repeat.
        /// </summary>
        Send = 1,
        Ask = 2,
        Invite = 3,
    }

    private static FBModel Friends => Manager<FBModel>.Instance;

    private static GlobalConfig Settings => Manager<GameConfigManager>.Instance.GlobalConfig;

    private static bool IsSignedIn => Friends.IsSignedIn;
    private TabType _firstTab = TabType.Send;

    /// <summary>Those who can still be sent energy today, or asked for some.</summary>
    private IReadOnlyDictionary<string, FBModel.FacebookFriend> LeftToday =>
        _selectTabType == TabType.Send ? Friends.FBFriendsSendingTo : Friends.FBFriendsAskingFor;

    private static string HowTo => Texts.Get(
        "&key.UI_social_invite_howto_msg", CommonUtils.GetDisplayIDByLevelId(Settings.InviteRewardLevel));

    /// <param name="tab">What to show first.</param>
    /// <param name="entrance">From where the player comes, for the record of events.</param>
    public static void Open(TabType tab, string entrance, UIWindowType type = UIWindowType.Normal)
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_SOCIAL_POP, entrance);
        Manager<UIManager>.Instance.OpenCookingWindow<InviteBackgroundController>(Path, type, house => house._firstTab = tab);
    }

    public static void OpenFromMenu() => Open(TabType.Send, "menu");

    public override bool OnBack()
    {
        Leave(GetItem("Store"));
        return true;
    }

    /// <summary>Whoever comes back from sending an invitation learns what it is good for.</summary>
    public void OnPause(bool paused)
    {
        // The pause itself does nothing; the return does. The mark is cleared first, so one
        // invitation brings one message.
        if (paused || !_inviteMessagerSuccess)
            return;
        _inviteMessagerSuccess = false;
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = HowTo });
    }

    protected override void PrivateAwake()
    {
        BindEvent(House + "StorButton", _ => SelectTab(TabType.Send));
        BindEvent(House + "DiamondButton", _ => SelectTab(TabType.Ask));
        BindEvent(House + "InviteButton", _ => GoToInvite());
        BindEvent(House + "close", _ => OnBack());
        BindEvent(Reward + "CopyButton", _ => CopyInvitation());
        BindEvent(Buttons + "SendallButton", _ => ActOnAll());
        BindEvent(Buttons + "InviteButton", _ => GoToInvite());
        BindEvent(Buttons + "InviteButton2", _ => SendInvitation());
        BindEvent(Buttons + "LoginButton", static _ => GlobalSystem<FaceBookSubSystem>.Instance.Login("invite"));
        BindEvent(Buttons + "RetryButton", _ => StartRoutine(Retry()));
        GetItem<ScrollView>(House + "Scroll View")!.Scrolled += OnScrolled;
        Object.Hear(Refresh, RefreshFacebookFriendsEvent.EventType);
        Object.Hear<SenttoFriendGiftEvent>(OnSent);
        Object.Hear<AskedforFriendGiftEvent>(OnAsked);
        Object.Hear(OnSignedIn, AccountManager.LoginStateChanged);

        GetItem(House + "InviteItem1/Reward")!.SetActive(ShareModel.InvitationPays);
        GetItem(House + "InviteItem1/Plain")!.SetActive(!ShareModel.InvitationPays);
        GetItem<Label>(Reward + "Text2")!.Text = $"+{Settings.InviteRewardDiamond}";
        GetItem<Label>(Reward + "Text")!.Text = Texts.Get("&key.UI_social_invite_reward_msg", Settings.InviteRewardDiamond);
        GetItem<Label>(Reward + "InviteItemText")!.Text = HowTo;
        GetItem<Label>(Reward + "Code")!.Text = InvitationCard.Make(ShareModel.InviteCode);
    }

    protected override void OnOpenWindow()
    {
        IHomeWindow.Opened?.ShowRoomInfo(false);
        // HasBindFacebook is less strict than IsSignedIn: a player whose token is no longer active
        // still gets the wanted tab, and Refresh shows the request to sign in there.
        SelectTab(!Manager<AccountManager>.Instance.HasBindFacebook ? TabType.Invite : _firstTab);
    }

    protected override void OnCloseWindow(bool destroy) => IHomeWindow.Opened?.ShowRoomInfo(true);

    private void SelectTab(TabType tab)
    {
        if (_selectTabType == tab)
            return;
        _selectTabType = tab;
        GetItem<ScrollView>(House + "Scroll View")!.ScrollTo(Vector2.Zero);
        // The window first shows what FBModel already knows. The request below may be dropped by
        // the cooldown; otherwise its answer raises RefreshFacebookFriendsEvent and Refresh runs
        // again.
        Refresh();
        SetButtonListUI();
        Friends.RequestFacebookFriendsList();
    }

    private void SetButtonListUI()
    {
        foreach (var (type, button) in Tabs)
        {
            var isSelected = type == _selectTabType;
            GetItem<Image>(House + button + "/Board/Back")!.Sprite =
                Stage.Assets.Sprite(isSelected ? "NeighbourAtlas/sign-on" : "NeighbourAtlas/sign-off", nameof(InviteBackgroundController));
            GetItem(House + button + "/Board/Text1")!.SetActive(!isSelected);
            GetItem(House + button + "/Board/Text2")!.SetActive(isSelected);
            if (isSelected)
                GetItem<Animator>(House + button)!.Play("swing");
        }
    }

    private void Refresh()
    {
        // Rows are rebuilt from nothing, even during a farewell. Remove therefore has to cope with
        // rows that are dead by then.
        foreach (var row in _rows.Values)
            row.Object.Destroy();
        _rows.Clear();

        // At most one of these four is true, and when none is, a signed-in player sees Waiting. On
        // the Invite tab LeftToday would give those to ask, so isInvite is ruled out first.
        // isEmpty also needs HasList, or a list that has not come yet would look like no friends.
        var isInvite = _selectTabType == TabType.Invite;
        var isDark = !isInvite && IsSignedIn && Friends is { IsOffline: true };
        var hasFriends = !isInvite && IsSignedIn && !isDark && LeftToday.Count > 0;
        var isEmpty = !isInvite && IsSignedIn && !isDark && !hasFriends && Friends.HasList;
        if (hasFriends)
            ShowFriends();

        GetItem<Label>(House + "Title/Ribbon/Text")!.Text = isInvite ? "&key.UI_friends_invite" : "&key.UI_friends_title";
        GetItem(House + "Scroll View")!.SetActive(hasFriends);
        GetItem(House + "ScrollBar")!.SetActive(hasFriends);
        GetItem(House + "InviteItem1")!.SetActive(isInvite);
        // Empty has two meanings: no friends in the game at all, or friends who have all been
        // dealt with today.
        GetItem(House + "InviteItem2")!.SetActive(isEmpty && Friends.FBFriends.Count == 0);
        GetItem(House + "Everybody")!.SetActive(isEmpty && Friends.FBFriends.Count > 0);
        GetItem(House + "InviteItem3")!.SetActive(!isInvite && !IsSignedIn);
        GetItem(House + "Offline")!.SetActive(isDark);
        GetItem(House + "Waiting")!.SetActive(!isInvite && IsSignedIn && !isDark && !isEmpty && !hasFriends);
        GetItem(Buttons + "InviteButton")!.SetActive(!isInvite && IsSignedIn && !isDark);
        GetItem(Buttons + "InviteButton2")!.SetActive(isInvite);
        GetItem(Buttons + "LoginButton")!.SetActive(!isInvite && !IsSignedIn);
        GetItem(Buttons + "RetryButton")!.SetActive(isDark);
        ShowWhatIsLeft();
        CountBelow();
    }

    /// <summary>After some have come or gone.</summary>
    private void CountBelow()
    {
        // The scroll position is read next, and has to fit the rows as they are now.
        Stage.Layout.Run();
        OnScrolled();
    }

    private void OnScrolled()
    {
        var all = _rows.Count;
        // Rounds up to full rows. 10 friends make 3 rows, of which 1 does not fit. A position of 1
        // gives below = 1, so 10 - (3 - 1) * 4 = 2 friends are left below; a position of 0 gives
        // 10 - 12 = -2, and a count that is not above 0 hides the sign.
        var rows = (all + Columns - 1) / Columns;
        var below = (int)MathF.Round(GetItem<ScrollView>(House + "Scroll View")!.NormalizedPosition.Y * (rows - SeenRows));
        ShowHowManyBelow(all - ((rows - below) * Columns));
    }

    private void ShowHowManyBelow(int count)
    {
        if (_below == count)
            return;
        _below = count;
        GetItem("More")!.SetActive(count > 0);
        GetItem<Label>("More/Text")!.Text = Texts.Get("&key.UI_friends_more", count);
    }

    private void ShowFriends()
    {
        var content = GetItem<ScrollView>(House + "Scroll View")!.Content;
        foreach (var friend in LeftToday.Values.OrderBy(static friend => friend.Order))
        {
            var flat = Stage.Templates.Make(_selectTabType == TabType.Send ? "UI/Cooking/Common/InviteItem" : "UI/Cooking/Common/InviteItem2", content)!;
            InviteItem row = _selectTabType == TabType.Send ? flat.Add<InviteSendItem>() : flat.Add<InviteAskItem>();
            row.FacebookId = friend.Info.Id;
            // Whole-number division gives the row: friends 0 to 3 open at once, 4 to 7 after 0.06
            // seconds, 8 to 11 after 0.12. The count must be read before this friend is added.
            OpenLater(flat, _rows.Count / Columns * RowDelay);
            _rows.Add(friend.Info.Id, row);
        }
    }

    private static void OpenLater(SceneObject flat, float delay)
    {
        if (delay <= 0)
            return;
        flat.Alpha = 0;
        flat.After(delay, () =>
        {
            flat.Alpha = 1;
            flat.Get<Animator>()!.Play("open");
        });
    }

    /// <summary>The button for all goes with the last neighbour: the one beside it would move under a second tap.</summary>
    private void ShowWhatIsLeft()
    {
        var isSend = _selectTabType == TabType.Send;
        var left = IsSignedIn && !Friends.IsOffline ? Friends.FBFriendsSendingTo.Count : 0;
        // Shown as long as rows are on screen, but open to taps as long as the model has somebody
        // left. After everybody was sent energy, the list is empty at once while the rows stay for
        // the farewell.
        GetItem(Buttons + "SendallButton")!.SetActive(_rows.Count > 0);
        GetItem<Button>(Buttons + "SendallButton")!.Interactable = LeftToday.Count > 0;
        GetItem(Buttons + "SendallButton/Gift")!.SetActive(isSend);
        GetItem(Buttons + "SendallButton/Hand")!.SetActive(!isSend);
        GetItem<Label>(Buttons + "SendallButton/Text")!.Text = isSend ? "&key.UI_button_send_all" : "&key.UI_button_ask_all";
        GetItem(House + "StorButton/Board/News/Reminder")!.SetActive(!isSend && left > 0);
        GetItem<Label>(House + "StorButton/Board/News/Reminder/Text")!.Text = $"{left}";
    }

    private void GoToInvite()
    {
        // Recorded before SelectTab changes the tab. From the Invite tab nothing is recorded and
        // nothing changes.
        if (_selectTabType == TabType.Send)
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_SOCIAL_SEND_INVITE);
        else if (_selectTabType == TabType.Ask)
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_SOCIAL_ASK_INVITE);
        SelectTab(TabType.Invite);
    }

    private void ActOnAll()
    {
        if (_selectTabType == TabType.Ask)
        {
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_SOCIAL_ASK_ALL);
            Friends.AskAllGifts();
        }
        else if (_selectTabType == TabType.Send)
        {
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_SOCIAL_SEND_ALL);
            Friends.SendAllGifts();
        }
    }

    private void SendInvitation()
    {
        Manager<AdLogicManager>.Instance.SpecialOrder = true;
        // Set before the share begins, since OnPause reads it on the way back.
        _inviteMessagerSuccess = ShareModel.InvitationPays;
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_SOCIAL_INVITE_SYSTEM);
        Manager<ShareModel>.Instance.SystemInvite();
    }

    private void CopyInvitation()
    {
        OrvaneNativeBridge.Copy(ShareModel.Invitation);
        var tick = GetItem(Reward + "Copied")!;
        tick.SetActive(true);
        tick.After(1, () => tick.SetActive(false));
    }

    /// <summary>The social network is not asked all the time, however often the player taps.</summary>
    private IEnumerator<Wait?> Retry()
    {
        var button = GetItem<Button>(Buttons + "RetryButton")!;
        button.Interactable = false;
        // The button rests while this waits, so taps cannot pile up. If friends were asked for 4
        // seconds ago, the wait is about 6 more.
        yield return Wait.Until(static () => Friends.IsRequestCooldownGood);
        Friends.RequestFacebookFriendsList();
        yield return Wait.Seconds(1);
        button.Interactable = true;
    }

    private void OnSignedIn()
    {
        // A newly signed-in account is free of the old cooldown, so this asks at once, and Refresh
        // shows Waiting on the friends' tabs until the answer comes.
        Friends.RequestFacebookFriendsList();
        Refresh();
    }

    private void OnSent(SenttoFriendGiftEvent raised) => Finish(TabType.Send, raised.FacebookIds);

    private void OnAsked(AskedforFriendGiftEvent raised) => Finish(TabType.Ask, raised.FacebookIds);

    /// <summary>
    /// They are glad one after the other, and leave together once nobody else is sent or asked anything: until then, nobody
    /// moves up under the player's hand.
    /// </summary>
    private void Finish(TabType tab, IReadOnlyList<string> facebookIds)
    {
        // Done even when another tab is open, because the reminder on the Send button counts from
        // the same list.
        ShowWhatIsLeft();
        if (_selectTabType != tab)
            return;
        var rows = facebookIds.Where(_rows.ContainsKey).Select(id => _rows[id]).ToList();
        for (var i = 0; i < rows.Count; i++)
            rows[i].Object.After(i * GiftDelay, rows[i].Finish);
        // Counts anew from the latest success: three rows wait 3 * 0.08 + 1 = 1.24 seconds. If a
        // fade was already running, its Remove is dropped, and the next SayGoodbye finds the same
        // rows again because they are still in _rows.
        _goodbye?.Stop();
        _goodbye = Object.After((rows.Count * GiftDelay) + SecondsOfThanks, SayGoodbye);
    }

    private void SayGoodbye()
    {
        // FBModel takes friends off its lists before it raises the event, so whoever is missing
        // there is done, from this success or an earlier one.
        var leaving = _rows.Values.Where(row => !LeftToday.ContainsKey(row.FacebookId)).ToList();
        if (leaving.Count == 0)
            return;
        foreach (var row in leaving)
            row.Object.FadeTo(0, SecondsToFade);
        _goodbye = Object.After(SecondsToFade, () => Remove(leaving));
    }

    private void Remove(IReadOnlyList<InviteItem> leaving)
    {
        // Refresh may have destroyed these rows during the fade and made new ones for the same
        // ids; dropping a dead row by id would lose the new one.
        foreach (var row in leaving.Where(static row => row.IsAlive()))
        {
            _rows.Remove(row.FacebookId);
            row.Object.Destroy();
        }

        // Without rows another panel has to show, so everything is worked out again.
        if (_rows.Count > 0)
            CountBelow();
        else
            Refresh();
    }
}
