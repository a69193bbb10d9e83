/*
 * Announces the Food Street in one of two forms: open, with the time left and a button to enter,
 * or locked, with the level that unlocks it. The minimum lock level picks the form when the window
 * opens, while an update refreshes the time about once a second. Plain closing restores the home's
 * room info and runs the callback. Entering from the home also sends a picture of the gate flying
 * to the street's button, and hands the callback to that flight.
 */
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Languages;
using Quillo.Game.Home;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Effects;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.World.FoodStreet;

/// <summary>Tells that the Food Street is open, or from which level on it will be.</summary>
public sealed class FS_PopUpController : UIWindowController, IUpdate
{
    private const string Panel = "Root";
    private const string Buttons = Panel + "/ButtonGroup/";
    private const float FlightSeconds = 0.5f;

    /// <summary>
    /// Starts at the limit, so the first update with any time passed fills in the label instead of
    /// waiting a second.
    /// </summary>
    private float _sinceTime = 1;
    /// <summary>
    /// Stays null when StreetWays.Enter opens the window by its name, without Open.
    /// </summary>
    private Action? _onCloseOver;

    private static FSModel Street => Manager<FSModel>.Instance;

    private static IHomeWindow? Home => IHomeWindow.Opened;

    /// <param name="onCloseOver">Runs when the player has closed it.</param>
    public static bool Open(Action? onCloseOver) =>
        Manager<UIManager>.Instance.OpenHomeWindow<FS_PopUpController>(UINameConst.FS_PopUp, window => window._onCloseOver = onCloseOver) is not null;

    public void Update()
    {
        _sinceTime += Stage.Time.Delta;
        // While the street is closed the sum keeps growing, so the label is filled on the first
        // update after it opens.
        if (_sinceTime <= 1 || !Street.IsFSOpenNow)
            return;
        _sinceTime = 0;
        GetItem<Label>(Panel + "/Time/Text")!.Text = Street.GetTotalLastTimeString();
    }

    public override bool OnBack()
    {
        ClickClose();
        return true;
    }

    /// <summary>Leads on to the pack of the street.</summary>
    public void ClickPack()
    {
        // Takes the normal closing path, so the callback runs for this way out too.
        ClickClose();
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_SUPER_PACK_POP);
        Manager<UIManager>.Instance.OpenHomeWindow(UINameConst.FS_SuperPackPopup);
    }

    protected override void PrivateAwake()
    {
        IsPlayDefaultCloseAudio = false;
        BindEvent(Panel + "/Close", _ => ClickClose());
        BindEvent(Buttons + "ComfirnBtn", _ => ClickEnter());
        BindEvent(Buttons + "LockBtn", _ => ClickClose());
        // Read once here: the time and the double reward label don't appear or vanish if the
        // street opens or ends while the window is up.
        var isOpen = Street.IsFSOpenNow;
        GetItem(Panel + "/Time")!.SetActive(isOpen);
        GetItem(Panel + "/DoubleRewardLabel")!.SetActive(isOpen);
    }

    protected override void OnOpenWindow()
    {
        Home?.ShowRoomInfo(false);
        CommonUtils.TweenOpen(GetItem(Panel)!.Transform);
        ShowLock(Street.GetMinLockLevel());
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FS_BOARD_POPUP, Street.GetFSObjName(UINameConst.FS_PopUp));
    }

    private void ShowLock(int level)
    {
        // A valid id is the level still to be won; an invalid one means that nothing is locked.
        var isLocked = DataUtils.IsIdValid(level);
        GetItem(Panel + "/Open")!.SetActive(!isLocked);
        GetItem(Panel + "/Locked")!.SetActive(isLocked);
        GetItem(Buttons + "ComfirnBtn")!.SetActive(!isLocked);
        GetItem(Buttons + "LockBtn")!.SetActive(isLocked);
        // The locked texts are filled in either case; with an empty name they sit in hidden
        // objects.
        var name = isLocked ? LevelRoad.NameOf(level) : "";
        GetItem<Label>(Buttons + "ComfirnBtn/BurronText_Green")!.Text = "&key.UI_Food_Street_Notice_Room_Btn";
        GetItem<Label>(Buttons + "LockBtn/BurronText_Green")!.Text = Texts.Get("&key.UI_Food_Street_Notice_Lock_Btn", name);
        GetItem<Label>(Panel + "/Locked/Text")!.Text = Texts.Get("&key.UI_tip_unlock_lv_text_FS", name);
    }

    private void ClickClose() => Leave(GetItem(Panel), closed: () =>
    {
        Home?.ShowRoomInfo(true);
        _onCloseOver?.Invoke();
    });

    /// <summary>The gate flies to the button that leads into the street, so that the player knows it from now on.</summary>
    private void ClickEnter()
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FS_BOARD_OK_ENTER);
        // Without a home or its street button the gate has nowhere to fly, so the window just
        // closes.
        if (Home is not { StreetButton: { } goal })
        {
            ClickClose();
            return;
        }

        var gate = GetItem("UI_Button")!;
        // Taken before leaving, since the flight starts only once the window has closed.
        var start = gate.Transform.Position;
        Leave(GetItem(Panel), closed: () =>
        {
            Home?.ShowRoomInfo(true);
            // The callback goes along with the flight instead of being invoked here, unlike in
            // ClickClose.
            Manager<FlyEffectManager>.Instance.FlyTransform(start, goal.Transform.Position, MakeGate, objCount: 1, FlightSeconds, cb: _onCloseOver);
        });
    }

    private static SceneObject MakeGate()
    {
        var root = Manager<UIManager>.Instance.Root;
        var gate = new SceneObject("Gate", root.Root);
        gate.Add<Engine.Drawing.Image>().Sprite = root.Stage.Assets.Sprite("StreetAtlas/gate", nameof(FS_PopUpController));
        // Shrinks to a quarter in the same half second that the flight is given.
        gate.Transform.ScaleTo(0.25f, FlightSeconds);
        return gate;
    }
}
