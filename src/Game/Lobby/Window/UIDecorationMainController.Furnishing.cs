/*
 * Takes the player through the two things they pay for in a room: sweeping it and furnishing a
 * place. A tap on the broom or a pin opens the build panel, and a hit there leads to CleanRoom or
 * OpenNodeItems. The latter opens the rack of styles, which charges for the place itself and
 * reports back through OnStyleEvent. Both ways end in a routine kept in _moment, so the window
 * counts as busy until a dialog can start; the dialog's callback then brings back the buttons and
 * pins.
 */
using System.Numerics;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Routines;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Languages;
using Quillo.Game.Data.Rows.Home;
using Quillo.Game.Home;
using Quillo.Game.Home.Rooms;
using Quillo.Game.Home.Stories;
using Quillo.Game.Popups;
using Quillo.Game.Sounds;
using Quillo.Game.Systems;
using Quillo.Game.UI.CurrencyBar;
using Quillo.Game.UI.Effects;
using Quillo.Game.UI.Rewards;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;

namespace Quillo.Game.Lobby.Window;

/// <content>Cleaning the room, and choosing and paying what stands in it.</content>
public sealed partial class UIDecorationMainController
{
    private const float AfterCleaning = 0.5f;
    private const float StarSeconds = 1;

    /// <summary>So long the player looks at a new piece before anybody speaks.</summary>
    private const float QuietSeconds = 2;

    /// <summary>The broom sweeps, or a new piece stands in peace: somebody may speak next.</summary>
    private Routine? _moment;

    private void OnBubble(TableRoom_Node node, UIBubble2 bubble)
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.sfx_tap_bubble);
        HomeGuides.OnPinTapped(bubble);
        // Leaves the drawing before the panel opens: BackBubbleTree hides it through
        // ShowRoomInfo(true).
        if (_looks.IsShown)
            BackBubbleTree();
        if (Level is not { } level || Room?.GetNode(node.id) is not { } place)
            return;
        // The position goes in as a function because it is asked again on a hit, so the stars
        // appear where the piece is on the screen by then. The cost is only shown here; nothing is
        // paid yet.
        OpenBuildPanel(
            () => Stage.UiCamera.ToWorld(place.ScreenPos),
            RoomPictures.OfStyle(node, 0),
            level.GetCost(node),
            Texts.Get(node.Nod_Name),
            () => OpenNodeItems(level, node),
            () => place.CurrentItem?.Shiver());
    }

    private void OnButtonClean()
    {
        if (Level is not { } level || level.GetCleanCost() is not { } cost)
            return;
        HomeGuides.OnCleanTapped();
        // The broom belongs to no single place, so the panel, the stars and the flying payment use
        // the origin.
        OpenBuildPanel(
            static () => Vector2.Zero,
            Stage.Assets.Sprite("HomeAtlas/clean-broom", nameof(UIDecorationMainController)),
            cost,
            level.GetCleanText()!,
            () => _moment = StartRoutine(CleanRoom(level, cost)));
    }

    /// <summary>
    /// Hides pins and buttons but leaves the counters, so the player can compare the price with
    /// what they have.
    /// </summary>
    private void OpenBuildPanel(Func<Vector2> findPlace, Sprite icon, ItemData cost, string name, Action onDropped, Action? onOver = null)
    {
        _bubbles.ShowAll(false);
        ShowRoomInfo(false, ignoreCurrency: true);
        _buildPanel.Open(findPlace, icon, cost, name, OnDropped, onOver);

        // A miss changes nothing here; only a hit shows the stars and goes on.
        void OnDropped(bool isHit)
        {
            if (!isHit)
                return;
            ShowStars(findPlace());
            onDropped();
        }
    }

    private void CloseBuildPanel()
    {
        // The panel goes first: ShowRoomInfo(true) returns at once while it is shown, and the
        // buttons would stay away.
        _buildPanel.Hide();
        ShowButtonsAgain();
    }

    private void ShowButtonsAgain()
    {
        ShowRoomInfo(true);
        _bubbles.ShowAll(true);
    }

    private void OpenNodeItems(RoomLevel level, TableRoom_Node node)
    {
        // Only a check, so that nobody chooses a style they can't pay for; the rack takes the
        // price when the style is confirmed.
        var answer = level.CheckWatchNode(node.id);
        if (answer == LevelError.Success)
        {
            ShowNodeItems(node);
            return;
        }

        ShowButtonsAgain();
        // At most one answer to a lack of resources: the hint about stars, else the offer to buy
        // what is missing, else the plain message. After the offer, the callback comes through
        // here again and so repeats the check. Other errors only bring the buttons back.
        if (answer == LevelError.LackRes
            && !HomeGuides.ExplainStars(level.GetCost(node), PlayButton)
            && !HomeStreet.SellMissing(level.GetCost(node), $"{node.id}", () => OpenNodeItems(level, node)))
            UIInterface.ShowLackResMsgBox(level.GetCost(node));
    }

    /// <summary>The drawing rolls up, so that the player sees what they choose.</summary>
    private void OnLooksPiece(TableRoom_Node node)
    {
        _looks.Hide(Room);
        ShowNodeItems(node, isFromButton: true);
    }

    private void ShowNodeItems(TableRoom_Node node, bool isFromButton = false)
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.Room_item_tap);
        // The room keeps this status until OnStyleEvent sets it to Waiting, whichever way the rack
        // closes.
        if (Room is { } room)
            room.RoomStatus = RoomStatus.SelectUIShowing;
        ShowRoomInfo(false, ignoreCurrency: true);
        _bubbles.ShowAll(false);
        _styles.SetData(node, isFromButton);
    }

    private void OnStyleEvent(UIItemGroup.Event how, TableRoom_Node? node)
    {
        Room?.FocusOff();
        if (Room is { } room)
            room.RoomStatus = RoomStatus.Waiting;
        // OnCloseWindow cancels an open rack, so this can run while the window closes. The room is
        // reset above in either case; the buttons and pins matter only to an open window.
        if (!IsOpen)
            return;
        CurrencyUtils.StaticUpdate();
        if (how != UIItemGroup.Event.SelectionConfirm)
        {
            ShowRoomInfo(true);
            _bubbles.Update(Room, Level);
            return;
        }

        if (Room?.GetNode(node!.id) is { } place)
        {
            ShowStars(Stage.UiCamera.ToWorld(place.ScreenPos));
            // Paid is null when only the style of a furnished place changed: then there are stars,
            // but no payment flies.
            if (_styles.Paid is { } cost)
                Manager<EffectManager>.Instance.FlyPayment(cost, Stage.UiCamera.ToWorld(place.ScreenPos));
        }

        // The rack has recorded the style before it reports, so the story read here already counts
        // the new piece.
        _moment = StartRoutine(TellOfPiece(node!, Level?.StoryOfProgress ?? 0));
    }

    /// <summary>First what there is to say of the new piece, then, with the last one, of the room itself. The buttons come behind it.</summary>
    private IEnumerator<Wait?> TellOfPiece(TableRoom_Node node, int story)
    {
        // With nothing to say, the player isn't held up and the buttons return sooner.
        if (GlobalSystem<StorySubSystem>.Instance.IsNew(story) || HomeGuides.HasWordOn(node.id))
        {
            Manager<UIManager>.Instance.Root.EnableTouch(false, this);
            yield return Wait.Seconds(QuietSeconds);
            // Touch returns before the wait below; otherwise the player could not close a window
            // that covers this one.
            Manager<UIManager>.Instance.Root.EnableTouch(true, this);
            yield return Wait.Until(() => !Manager<UIManager>.Instance.IsCovered(this));
        }

        HomeGuides.TellAfterNode(node.id, () => GlobalSystem<StorySubSystem>.Instance.StartDialog(story, GoOnFurnishing));
    }

    private void GoOnFurnishing()
    {
        HomeGuides.ReturnHome();
        // ShowRoomInfo(true) does nothing while a celebration is due, so the celebration has to be
        // started here instead.
        if (Level is { IsCelebrationDue: true } level)
        {
            ActionWhenFinishRoomAnimator(level);
            return;
        }

        ShowRoomInfo(true);
        _bubbles.Update(Room, Level);
    }

    private IEnumerator<Wait?> CleanRoom(RoomLevel level, ItemData cost)
    {
        // Asked only now, as the panel opens without checking the price. After a purchase, the
        // callback starts a new routine, which checks again.
        if (level.CheckClean() != LevelError.Success)
        {
            ShowButtonsAgain();
            if (!HomeStreet.SellMissing(cost, $"clear room {level.GetID()}", () => _moment = StartRoutine(CleanRoom(level, cost))))
                UIInterface.ShowLackResMsgBox(cost);
            yield break;
        }

        QuilloBI.SendDecoEvent("clear room", level);
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FTE_CLEAN_DONE);
        var wallet = GlobalSystem<UserData>.Instance;
        if (cost.Count > 0)
            wallet.SetRes(cost.Id, wallet.GetRes(cost.Id) - cost.Count, new ItemChangeReasonArgs(ItemChangeReason.PuchaseDecoration));
        Manager<EffectManager>.Instance.FlyPayment(cost, Vector2.Zero);
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.sfx_sparkles);
        // Recorded after paying and before the first wait, so a sweep that is cut short can't
        // leave a paid room uncleaned.
        level.Clean();
        ShowRoomInfo(false, ignoreCurrency: true);
        if (Room is { } room)
        {
            // The room looks clean only once the broom is done. Without a current room the sweep
            // is skipped, but the talk still follows.
            yield return Wait.For(StartRoutine(_broom.Sweep(room)));
            room.SetCleaned(true);
        }

        // The buttons come behind the talk: whoever leaves before it would miss the first place to furnish.
        yield return Wait.Seconds(AfterCleaning);
        yield return Wait.Until(() => !Manager<UIManager>.Instance.IsCovered(this));
        GlobalSystem<StorySubSystem>.Instance.StartDialog(level.FirstCleanDialog, () =>
        {
            HomeGuides.ReturnHome();
            ShowRoomInfo(true);
            // Update instead of ShowAll, because the pins have to follow the level's new state.
            _bubbles.Update(Room, Level);
        });
    }

    private void ShowStars(Vector2 place)
    {
        // Each call gets its own copy, so stars at several places can overlap. The copy is placed
        // before it is switched on and destroys itself after StarSeconds.
        var stars = GetItem("BubbleDragSuccessEffect")!.Clone(Object);
        stars.Transform.Position = place;
        stars.SetActive(true);
        stars.After(StarSeconds, stars.Destroy);
    }
}
