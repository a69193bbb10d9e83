/*
 * Draws one level model as a cell and turns taps on it into a selection, an opened box or a trip
 * to the next world. OnCreated binds the view and the listeners, Init supplies the model, and
 * Refresh redraws everything from the model's state. OnClick either travels, opens the box or
 * raises TouchLevelCellEvent, by which the other cells drop their selection. Boxes of the current
 * restaurant are unlocked at once and announced to the list, while those of another restaurant run
 * a timed routine that closes the window first.
 */
using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Events;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Views;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;
using Quillo.Game.World.Restaurants;
using Quillo.Game.World.Travel;

namespace Quillo.Game.Level.Choice;

/// <summary>
/// A cell of the level list: levels with their stars on a plate, a box that keys open, or the gate to the next world.
/// </summary>
public sealed class LevelCellController : Behaviour
{
    private const string AnimationIdle = "LevelCell_idle";
    private const string AnimationAppear = "LevelCell_appear";
    private const string AnimationLoop = "LevelCell_loop";
    private const string AnimationOpenBox = "LevelCell_openbox";
    private const string AnimationMaxKeys = "LevelCell_maxbox";
    private const float SecondsOfOpening = 1.3f;
    private const int FirstNewMap = 2;
    private const float LockShake = 4;
    private const float LockShakeSeconds = 0.3f;

    private readonly LevelCellView _view = new();
    private EnterRestaurantParm _parm = null!;
    private Animator _animator = null!;
    /// <summary>
    /// The animation the cell falls back to once its appearance has played; Rest keeps it up to
    /// date.
    /// </summary>
    private string _rest = AnimationIdle;

    public LevelModel LevelModel { get; private set; } = null!;

    /// <summary>The player has found all keys that the box asks for.</summary>
    public bool CanKeyBoxOpen { get; private set; }

    public bool IsSelected => _view.__SelectLevelCircle.ActiveSelf;

    private static ClientMgr Client => Manager<ClientMgr>.Instance;

    /// <summary>
    /// Decides in OpenBox whether the new levels join the list on screen or a different restaurant
    /// is unlocked.
    /// </summary>
    private bool IsBelonged2CurrentRestaurant => LevelModel.StaticData.MapId == $"{_parm.MapId}";

    /// <summary>
    /// OnCreated must have run before this, since it fills the view that is drawn here.
    /// </summary>
    public void Init(EnterRestaurantParm parm, LevelModel levelModel)
    {
        _parm = parm;
        LevelModel = levelModel;
        OnSelected(false);
        Refresh();
    }

    /// <summary>Draws the cell as its model stands now.</summary>
    public void Refresh()
    {
        var state = LevelModel.LevelState;
        // Relies on the order of LevelState: the values from Normal to Star3 lie side by side, so
        // subtracting Normal yields the number of stars, 0 to 3.
        var isPlayed = state is >= LevelState.Normal and <= LevelState.Star3;
        // Must come before the parts below, because ShowBox overrides the disabled plate and the
        // resting animation that are set here.
        Reset();
        Object.SetActive(state != LevelState.Hide);
        _view.__ROOTButton.Interactable = state != LevelState.Locked;
        _view.__EnabledState.SetActive(state == LevelState.Locked || state >= LevelState.Normal);
        _view.__LockState.SetActive(state == LevelState.Locked);
        _view.__ExtraLevelState.SetActive(state == LevelState.Reunlock);
        _view.__ExtraStarsNumLabel.Text = $"{LevelModel.Idx}";
        _view.__StarsState.SetActive(isPlayed);
        if (isPlayed)
            ShowStars(state - LevelState.Normal);
        if (state == LevelState.Locked)
            OnSelected(false);
        if (state == LevelState.KeyBox)
            ShowBox();
        _view.__Keys.SetActive(LevelModel.KeyState == KeyState.Normal);
    }

    public void OnSelected(bool isSelected) => _view.__SelectLevelCircle.SetActive(isSelected);

    /// <param name="beforeKeyAnimation">Keys that are won, but still on their way to the box.</param>
    public void RefreshKeyCount(int beforeKeyAnimation)
    {
        // With 6 of 6 keys found and one still flying, this shows 5/6 and the ordinary loop;
        // called again with 0 it shows 6/6 and the animation of a full box. CanKeyBoxOpen is set
        // only in ShowBox, so the cell has to be refreshed as a box beforehand.
        _view.__NeedKeyNumberLabel.Text = $"{LevelModel.KeysFound - beforeKeyAnimation}/{LevelModel.AllKeysRecord}";
        Rest(CanKeyBoxOpen && beforeKeyAnimation == 0 ? AnimationMaxKeys : AnimationLoop);
    }

    /// <summary>Where a key sets off that was won with the cell's last star.</summary>
    public Vector2 GetUnlockedKeyPosition()
    {
        // The sublevel of the last star has the index stars - 1, so two stars read entry 1. The
        // range check comes first and keeps states without stars from reaching the lookup; they,
        // and sublevels without a key, give the cell's own position.
        var stars = LevelModel.LevelState - LevelState.Normal;
        var hasKey = stars is >= 1 and <= 3 && LevelModel.GetSublevelConfig(stars - 1).UnlockFragment > 0;
        return (hasKey ? _view.__Key1.Transform : Transform).Position;
    }

    public Vector2 GetLockedKeyPosition() => _view.__KeyFlyTargetPoint.Transform.Position;

    public void PlayOpenBoxAnimation() => _animator.Play(AnimationOpenBox);

    public void PlayAppearAnimation() => _animator.Play(AnimationAppear);

    public void PlayLevelKeyCollectAnimation() => _view.__NeedKey.Find("KeyImage")!.Get<Animator>()!.Play("Level_Key_collcet");

    /// <summary>The plate lands on the cloth, as the list opens.</summary>
    public void Land(float delay)
    {
        // Scale and tilt are set at once, not in the sequence, so the plate stays invisible during
        // the delay.
        var plate = _view.__ROOT.Transform;
        plate.Scale = Vector2.Zero;
        plate.Rotation = 20;
        Stage.Tweens.Sequence(_view.__ROOT)
            .Wait(delay)
            .Append(plate.ScaleTo(new Vector2(1.04f, 0.96f), 0.16f))
            .Join(plate.TurnTo(0, 0.2f))
            .Append(plate.ScaleTo(1, 0.08f));
    }

    /// <summary>What a tap does, but for its sound.</summary>
    public void OnClick()
    {
        // Checked before the box state, so a cell that leads to another world neither opens as a
        // box nor becomes selected.
        if (LevelModel.NextWorldId >= 1)
        {
            // Once the town is open, its box would still ask to be opened.
            if (CanKeyBoxOpen)
                Manager<EventDispatcher>.Instance.DispatchEvent(new CloseLevelPropertyEvent());
            GotoNextWorldHelper.GotoNextWorld("levels");
            return;
        }

        if (LevelModel.LevelState == LevelState.KeyBox)
        {
            OpenBox();
            return;
        }

        // This cell marks itself before raising the event, because OnTouched ignores the cell that
        // raised it and clears only the others.
        OnSelected(true);
        Manager<EventDispatcher>.Instance.DispatchEvent(new TouchLevelCellEvent(this));
    }

    protected override void OnCreated()
    {
        _view.FindChildren(Object);
        _animator = Object.Get<Animator>()!;
        _animator.Finished += OnAnimationFinished;
        _view.__ROOTButton.Listen(OnClick, SfxNameConst.tap_food);
        // A locked cell's button is not interactable, so a tap on it shakes the lock and does not
        // reach OnClick.
        _view.__ROOTButton.Refused += () => _view.__LockState.Transform.ShakePlace(LockShake, LockShakeSeconds);
        Object.Hear<TouchLevelCellEvent>(OnTouched);
    }

    private void OnTouched(TouchLevelCellEvent raised)
    {
        if (raised.Cell != this)
            OnSelected(false);
    }

    private void OnAnimationFinished(string state)
    {
        // Only the appearance leads on to another state; the opening of a box stays on its last
        // frame until Refresh or Rest plays something else.
        if (state == AnimationAppear)
            _animator.Play(_rest);
    }

    private void Reset()
    {
        _view.__DisabledState.SetActive(false);
        _view.__StarBG.SetActive(true);
        Rest(AnimationIdle);
    }

    private void Rest(string state)
    {
        // Remembered as well as played: a new cell is drawn first and then plays its appearance
        // over this state, which would otherwise be lost.
        _rest = state;
        _animator.Play(state);
    }

    private void ShowStars(int stars)
    {
        _view.__StarsTextLabel.Text = _view.__AllClearTextLabel.Text = $"{LevelModel.Idx}";
        _view.__Next.SetActive(stars == 0);
        _view.__Hat.SetActive(stars == 0);
        _view.__3StarsAllClearBg.SetActive(stars == 3);
        Show(_view.__Star1, _view.__Key1, 1);
        Show(_view.__Star2, _view.__Key2, 2);
        Show(_view.__Star3, _view.__Key3, 3);

        void Show(SceneObject star, SceneObject key, int subLevel)
        {
            star.SetActive(stars >= subLevel);
            // A key is shown only where its star is still to be won. With one star, the first key
            // is hidden, and the second appears if sublevel entry 1 has a fragment to give.
            key.SetActive(stars < subLevel && LevelModel.GetSublevelConfig(subLevel - 1).UnlockFragment > 0);
        }
    }

    private void ShowBox()
    {
        // Has to be set before RefreshKeyCount, which chooses the animation by it.
        CanKeyBoxOpen = LevelModel.KeysFound >= LevelModel.AllKeysRecord;
        _view.__DisabledState.SetActive(true);
        RefreshKeyCount(beforeKeyAnimation: 0);
    }

    private void OpenBox()
    {
        var levelId = LevelModel.StaticData.LevelId;
        // Keys in hand against the cost decide whether the box opens; the popup shows the keys
        // found against the box's record.
        if (KeyModel.PlayerKeys < LevelModel.KeysCost)
        {
            Fragment1Controller.Open(LevelModel.KeysFound, LevelModel.AllKeysRecord);
            return;
        }

        // The last key may still be on its way, and the box would open with one too few.
        RefreshKeyCount(beforeKeyAnimation: 0);
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.open_keybox);
        if (!IsBelonged2CurrentRestaurant)
        {
            StartRoutine(StartUnlockNewRestaurant());
            return;
        }

        // The model is unlocked before the event goes out, since the list answers it by redrawing
        // this cell and adding the levels behind it.
        Client.UnlockRoundByLevelId(levelId, LevelModel.KeysCost, checkNewRestaurant: true);
        Manager<EventDispatcher>.Instance.DispatchEvent(new UnlockNewRoundEvent(levelId));
    }

    private IEnumerator<Wait?> StartUnlockNewRestaurant()
    {
        var level = LevelModel.StaticData;
        if (level.RestaurantId == FirstNewMap)
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FTE_UNLOCK_MAP_TAP_BOX);
        // A map beyond the highest open one ends the routine here, before touch is blocked or
        // anything is unlocked.
        if (level.RestaurantId > CookingDataUtils.GetMaxOpenMapId())
            yield break;

        var root = Manager<UIManager>.Instance.Root;
        // Touch is blocked in this cell's name and has to be released with the same owner, or the
        // screen would stay dead after the wait.
        root.EnableTouch(false, this);
        PlayOpenBoxAnimation();
        yield return Wait.Seconds(SecondsOfOpening);
        root.EnableTouch(true, this);
        // No wait follows, so the unlocking and the announcement still run in this same step
        // although the level window is being closed.
        Manager<EventDispatcher>.Instance.DispatchEvent(new CloseLevelPropertyEvent());
        var mapId = Client.UnlockRoundByLevelId(level.LevelId, LevelModel.KeysCost, checkNewRestaurant: true);
        Manager<EventDispatcher>.Instance.DispatchEvent(new UnlockNewRestaurantEvent(mapId));
        CookingDataUtils.ShowUnlockRestaurant(mapId);
    }
}
