using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.App.Events;
using Quillo.Game.Home;
using Quillo.Game.UI.Badges;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Social;

/// <summary>The letter box, in which the player finds letters from the street and what neighbours have sent.</summary>
public sealed class FBMailBoxController : UIWindowController
{
    private const string Path = "Common/FBMailBox";
    private const string Board = "FBMailBox";

    private static readonly string[] Substitutes = ["MidImage", "Offline", "Facebook"];

    private static readonly (MailType Type, string Button, string RedPoint)[] Tabs =
        [(MailType.System, "SystemButton", "menu.mailbox.system"), (MailType.Friend, "FriendButton", "menu.mailbox.friend")];

    private readonly IMailTab _street = new StreetMailTab();
    private readonly IMailTab _neighbours = new NeighbourMailTab();

    public MailType TabType { get; private set; }

    private IMailTab Tab => TabType == MailType.Friend ? _neighbours : _street;

    private SceneObject List => GetItem(Board + "/Scroll View/Viewport/Content")!;

    public static void Open(MailType tab = MailType.System) => Manager<UIManager>.Instance.OpenCookingWindow(Path, UIWindowType.Normal, tab);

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

    protected override void OnOpenWindow(object[] arguments)
    {
        UIDecorationMainController.Opened?.ShowRoomInfo(false);
        SelectTab(arguments is [MailType tab] ? tab : MailType.System);
    }

    /// <summary>The player comes back from a letter, which may be empty now, or from signing in.</summary>
    protected override void OnReloadWindow()
    {
        UIDecorationMainController.Opened?.ShowRoomInfo(false);
        if (TabType == MailType.Friend)
            Refresh();
        else
            RemoveClaimed();
    }

    protected override void OnCloseWindow(bool destroy) => UIDecorationMainController.Opened?.ShowRoomInfo(true);

    protected override void OnEnabled()
    {
        Manager<EventDispatcher>.Instance.AddEventListener(_street.ChangedEvent, OnStreetChanged);
        Manager<EventDispatcher>.Instance.AddEventListener(_neighbours.ChangedEvent, OnNeighboursChanged);
        Manager<EventDispatcher>.Instance.AddEventListener(ClaimedSystemMailRewardEvent.EventType, OnClaimed);
    }

    protected override void OnDisabled()
    {
        Manager<EventDispatcher>.Instance.RemoveEventListener(_street.ChangedEvent, OnStreetChanged);
        Manager<EventDispatcher>.Instance.RemoveEventListener(_neighbours.ChangedEvent, OnNeighboursChanged);
        Manager<EventDispatcher>.Instance.RemoveEventListener(ClaimedSystemMailRewardEvent.EventType, OnClaimed);
    }

    private void SelectTab(MailType type)
    {
        if (type == TabType)
            return;
        TabType = type;
        Refresh();
        foreach (var (tab, button, _) in Tabs)
        {
            var isChosen = tab == type;
            GetItem<Image>($"{Board}/{button}")!.Sprite = Stage.Assets.Sprite(isChosen ? "UICommon/tab-on" : "UICommon/tab-off", nameof(FBMailBoxController));
            GetItem($"{Board}/{button}/Text1")!.SetActive(isChosen);
            GetItem($"{Board}/{button}/Text2")!.SetActive(!isChosen);
        }

        Tab.Request();
    }

    private void OnStreetChanged(BaseEvent raised)
    {
        if (TabType == MailType.System)
            Refresh();
    }

    private void OnNeighboursChanged(BaseEvent raised)
    {
        if (TabType == MailType.Friend)
            Refresh();
    }

    /// <summary>A row that lies behind its letter stays until the player sees it again.</summary>
    private void OnClaimed(BaseEvent raised)
    {
        if (Manager<UIManager>.Instance.Stack[^1] == this)
            RemoveClaimed();
    }

    private void Refresh()
    {
        List.DestroyChildren();
        Tab.AddRows(List);
        ShowPanels();
    }

    private void RemoveClaimed()
    {
        foreach (var row in List.Children)
        {
            if (row.Get<FBMailBoxSystemItemController>() is { } letter && !Manager<MailModel>.Instance.Mails.ContainsKey(letter.MailId))
                letter.FoldUp();
        }

        ShowPanels();
    }

    private void ShowPanels()
    {
        var shown = Tab.Substitute;
        GetItem(Board + "/Scroll View")!.SetActive(shown is null);
        foreach (var name in Substitutes)
            GetItem($"{Board}/{name}")!.SetActive(name == shown);
        GetItem(Board + "/FBButton")!.SetActive(shown == "Facebook");
    }
}
