using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Objects;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Maps.Levels;
using Quillo.Game.Level.Activities;
using Quillo.Game.Level.Desk;
using Quillo.Game.Level.Events;
using Quillo.Game.Level.Guides;
using Quillo.Game.Level.Host;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sounds;

namespace Quillo.Game.Level.Guests;

/// <summary>A guest: waits outside, comes in, orders, loses patience, is served dish by dish, and leaves in some mood.</summary>
public sealed class Customer
{
    private const float LeastSecondsBetweenChats = 5;

    private readonly CustomerEffects _effects;
    private float _untilChat = LeastSecondsBetweenChats;
    private GuestVoice? _voice;

    /// <summary>The order is complete: the mood stays, whatever the patience does.</summary>
    private bool _canNotRefreshEmotion;

    /// <param name="index">Counts the guests of the level from 0.</param>
    /// <param name="level">The running level.</param>
    /// <param name="entry">The guest's row. It is shared by all who play the level, so that the guest keeps a copy.</param>
    public Customer(int index, LevelCollection level, TimelineCustomerInfo entry)
    {
        CustomerIndex = index;
        LevelCollection = level;
        TimelineInfo = entry.Clone();
        TimelineInfo.Time *= GuestPace.GetGapRatio(level.CopyConfig, index);
        PatientTime = MaxPatientTime = GuestPace.GetPatience(level.CopyConfig, index);
        _effects = new CustomerEffects(this);
        CustomerTypeConfig = level.CustomerTypeConfigs.First(type => type.CutomerId == (int)CustomerTypeEnum.E_Normal);
    }

    public LevelCollection LevelCollection { get; }

    public int CustomerIndex { get; }

    /// <summary>The order, and the seconds after the guest before.</summary>
    public TimelineCustomerInfo TimelineInfo { get; }

    public CustomerTypeConfig CustomerTypeConfig { get; }

    public CustomerStateEnum State { get; set; }

    /// <summary>The bubble with the order; null before the guest has a seat.</summary>
    public OrderFrameController OrderController { get; private set; } = null!;

    public SceneObject? SeatNode { get; private set; }

    /// <summary>Null before the guest has a seat.</summary>
    public Avatar? Avatar { get; private set; }

    /// <summary>What the guest showed last.</summary>
    public PatienceStageEnum PatienceStage { get; private set; }

    /// <summary>Seconds of patience that are left.</summary>
    public float PatientTime { get; private set; }

    public float MaxPatientTime { get; }

    /// <summary>The part of the patience that was left when last looked at.</summary>
    public float CurrentProcess { get; private set; } = 1;

    /// <summary>Time stands still for this guest.</summary>
    public bool PausePatienceNow { get; set; }

    /// <summary>A cupcake is on its way to this guest.</summary>
    public bool IsSmallFoodNow { get; set; }

    /// <summary>Has cake, and loses no patience.</summary>
    public bool IsBigFoodNow { get; set; }

    /// <summary>Is about to leave hungry.</summary>
    public bool HasGivenUp => State == CustomerStateEnum.E_ReadyWalkOut && !IsServed;

    public bool IsWalking => Avatar is { IsWalking: true };

    /// <summary>The feet, in the world.</summary>
    public Vector2 Position => Avatar?.Figure.Transform.Position ?? Vector2.Zero;

    /// <summary>All dishes are there or on their way.</summary>
    public bool IsServed => SeatNode is not null && OrderController.IsProvideAll(relateUI: false);

    private static GameEventDispatcher Bus => Manager<GameEventDispatcher>.Instance;

    private DeskController Desk => LevelCollection.DeskCtr;

    public void Tick(float dt)
    {
        if (PausePatienceNow)
            return;
        switch (State)
        {
            case CustomerStateEnum.E_Enter when Desk.Seats.GetEmptySeatCount() > 0:
                State = CustomerStateEnum.E_ReadyWalkIn;
                WalkIn();
                break;
            case CustomerStateEnum.E_WaitFinishing:
                Wait(dt);
                break;
            case CustomerStateEnum.E_ReadyWalkOut:
                WalkOut();
                break;
        }
    }

    /// <summary>A dish has arrived for a place of the order. It is ignored when the guest has given up meanwhile.</summary>
    public void ProvideFood(int foodId, int foodIndex)
    {
        if (State != CustomerStateEnum.E_WaitFinishing)
            return;
        OrderController.ProvideFood(foodId, foodIndex);
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.serve);
        Bus.Dispatch(GameEventConst.C_ProvideFood, foodId, this);
        if (IsServed)
        {
            Finish();
            return;
        }

        _voice?.Say(GuestVoice.LikesDish);
        PatientTime = Math.Min(MaxPatientTime, PatientTime + CustomerTypeConfig.ServingPatience);
        RefreshPatience();
    }

    /// <summary>Shows how much patience is left: the bar, its color and the mood of the figure.</summary>
    public void RefreshPatience()
    {
        var stage = GetCurrentPatienceStage();
        if (stage != PatienceStage)
        {
            OrderController.SetStage(stage);
            if (!_canNotRefreshEmotion)
                Avatar!.StandWithEmotion(GetEmotionNameByPatienceStage(stage, isWalkingOut: false));
            if (stage == PatienceStageEnum.E_Angry && !IsServed)
                _voice?.Say(GuestVoice.IsAngry);
            PatienceStage = stage;
        }

        CurrentProcess = GetCurrentPatienceRatio();
        OrderController.SetProgress(CurrentProcess);
    }

    public float GetCurrentPatienceRatio() => PatientTime / MaxPatientTime;

    public PatienceStageEnum GetCurrentPatienceStage()
    {
        var ratio = GetCurrentPatienceRatio();
        var steps = CustomerTypeConfig.PatientSteps;
        if (ratio > steps[2])
            return PatienceStageEnum.E_Happy;
        if (ratio > steps[1])
            return PatienceStageEnum.E_Normal;
        return ratio > steps[0] ? PatienceStageEnum.E_Upset : PatienceStageEnum.E_Angry;
    }

    /// <summary>Lost patience in a second.</summary>
    public float GetCurrentPatienceDecSpeed()
    {
        var speeds = CustomerTypeConfig.DecPatienceSpeed;
        return GetCurrentPatienceStage() switch
        {
            PatienceStageEnum.E_Happy => speeds[0],
            PatienceStageEnum.E_Upset => speeds[1],
            PatienceStageEnum.E_Angry => speeds[2],
            _ => 1,
        };
    }

    /// <summary>Whoever was served leaves without a grudge, however long it took.</summary>
    public string GetEmotionNameByPatienceStage(PatienceStageEnum stage, bool isWalkingOut) => stage switch
    {
        PatienceStageEnum.E_Angry when !isWalkingOut || !IsServed => EmotionConst.C_Angry,
        PatienceStageEnum.E_Upset when !isWalkingOut || !IsServed => EmotionConst.C_Upset,
        PatienceStageEnum.E_Normal when !isWalkingOut => EmotionConst.C_Bored,
        PatienceStageEnum.E_Happy when isWalkingOut => EmotionConst.C_Happy,
        _ => EmotionConst.C_Normal,
    };

    /// <summary>Sets the patience to where a stage ends: 1 angry, 2 upset, 3 normal.</summary>
    public void SetCustomerPatience(int stage)
    {
        if (stage < 1 || stage > CustomerTypeConfig.PatientSteps.Count)
            return;
        PatientTime = MaxPatientTime * CustomerTypeConfig.PatientSteps[stage - 1];
        RefreshPatience();
    }

    /// <summary>Gives all patience back but for some seconds.</summary>
    public void ResetPatience(float gap)
    {
        State = CustomerStateEnum.E_WaitFinishing;
        PatientTime = MaxPatientTime - gap;
        RefreshPatience();
    }

    /// <summary>Sits down without a walk; a guide asks for it.</summary>
    public void SwitchToForce()
    {
        InitAvatarAndOrder();
        State = CustomerStateEnum.E_WaitFinishing;
        Avatar!.ForceSetStandPosition();
        Order();
    }

    /// <summary>A cupcake has landed.</summary>
    public void UseSmallFood()
    {
        if (IsWalking)
            return;
        PatientTime = MaxPatientTime;
        OrderController.SplashSmallFood();
    }

    /// <summary>Shows that the guest has cake, or no longer.</summary>
    public void SetBigFoodEffectVisible(bool visible)
    {
        if (!visible)
        {
            _effects.HideHearts();
            return;
        }

        _effects.ShowHearts();
        PatientTime = MaxPatientTime;
        OrderController.SplashSmallFood();
    }

    /// <summary>No crumb is left, and patience counts again.</summary>
    public void EndBigFood()
    {
        IsBigFoodNow = false;
        SetBigFoodEffectVisible(false);
    }

    /// <summary>Celebrates a combo over the dish that was served last.</summary>
    public void AddComboEffect(int count) => _effects.AddCombo(count);

    /// <summary>The level starts over: nothing of the guest remains.</summary>
    public void Leave()
    {
        Avatar?.Hide();
        OrderController?.Hide();
        SetBigFoodEffectVisible(false);
        State = CustomerStateEnum.E_Exit;
    }

    private void WalkIn()
    {
        InitAvatarAndOrder();
        var avatar = Avatar!;
        avatar.TryFlipX();
        State = CustomerStateEnum.E_WalkIning;
        _voice?.Say(GuestVoice.Arrives);
        avatar.WalkWithEmotion(EmotionConst.C_Normal, () =>
        {
            avatar.RunStandAction();
            State = CustomerStateEnum.E_WaitFinishing;
            avatar.TryRevertFlipX();
        });
    }

    private void Wait(float dt)
    {
        if (OrderController.IsShow)
        {
            if (!IsBigFoodNow && !IsServed)
                PatientTime -= dt * GetCurrentPatienceDecSpeed();
            RefreshPatience();
            Chat(dt);
            if (PatientTime < 0 && !OrderController.HasDishOnItsWay())
                LeaveAngry();
        }
        else if (!IsServed)
        {
            Order();
        }
    }

    /// <summary>Guests in a good mood say something now and then.</summary>
    private void Chat(float dt)
    {
        _untilChat -= dt;
        if (_untilChat > 0)
            return;
        _untilChat = LeastSecondsBetweenChats + (Stage.Current.Random.NextSingle() * LeastSecondsBetweenChats);
        Avatar!.Talk();
    }

    private void Order()
    {
        OrderController.Show();
        RefreshPatience();
        Avatar!.Talk();
    }

    private void LeaveAngry()
    {
        State = CustomerStateEnum.E_ReadyWalkOut;
        _voice?.Say(GuestVoice.LeavesHungry);
        if (!LevelCollection.Forbids(GameFailedTypeEnum.E_Leave))
        {
            LeaveHalfServed();
            return;
        }

        Avatar!.Rise();

        LevelCollection.LevelResult.TriggeredFailedType = GameFailedTypeEnum.E_Leave;
        Manager<GameGuideManager>.Instance.OnGameEvent(new GuideGameEvent(GGEventTypeEnum.LevelFailed, (int)GameFailedTypeEnum.E_Leave)
        {
            LeaveCustomer = this,
            EndAction = LeaveHalfServed,
        });
    }

    private void LeaveHalfServed()
    {
        OrderController.Hide();
        Bus.Dispatch(GameEventConst.C_OrderHalfDone, this);
        OrderController.MarkPaid();
    }

    /// <summary>All dishes are there. Several that fly at once all find the order complete; only the first counts.</summary>
    private void Finish()
    {
        var name = Avatar!.AvatarName;
        if (_canNotRefreshEmotion)
        {
            DebugUtil.Log($"{name} has the whole order already.");
            return;
        }

        LevelCollection.LevelResult.TotalPatience += CurrentProcess;
        _canNotRefreshEmotion = true;
        _voice?.Say(GuestVoice.IsHappy);
        DebugUtil.Log($"{name} has the whole order.");
        Bus.Dispatch(GameEventConst.C_OrderFinish, this);
        Avatar.StandWithEmotion(EmotionConst.C_Happy, () =>
        {
            State = CustomerStateEnum.E_ReadyWalkOut;
            _canNotRefreshEmotion = false;
            LevelCollection.CustomerMgr.Tick(0);
        });
    }

    private void WalkOut()
    {
        var avatar = Avatar!;
        avatar.TryFlipX();
        Desk.Seats.ResetSeatByName(SeatNode!.Name);
        EndBigFood();
        State = CustomerStateEnum.E_WalkOuting;
        if (IsServed)
            _voice?.Say(GuestVoice.LeavesHappy);
        avatar.WalkWithEmotion(GetEmotionNameByPatienceStage(PatienceStage, isWalkingOut: true), () =>
        {
            avatar.TryRevertFlipX();
            State = CustomerStateEnum.E_Exit;
            avatar.Hide();
        });
    }

    private void InitAvatarAndOrder()
    {
        var desk = Desk;
        SeatNode = desk.Seats.GetEmptySeat() ?? throw new InvalidOperationException("There is no seat for the guest.");
        var name = Manager<AvatarConfig>.Instance.RandomGetName(GetBlackList(), LevelCollection, this);
        ActivityUtils.OnInitAvatarAndOrder(name);
        _voice = new GuestVoice(name);
        Avatar = new Avatar(
            SeatNode, desk.Entrances[0], desk.Entrances[1], name, CustomerTypeConfig.CustomerWalkSpeed * desk.ScreenScaleRatio);
        desk.Seats.TopSeats();

        var map = LevelCollection.WorldMapConfig;
        OrderController = SeatNode.Children[0].Get<OrderFrameController>()!;
        OrderController.Transform.LocalPosition = new Vector2(map.OrderFlipX ? -map.OrderMarginX : map.OrderMarginX, 0);
        OrderController.Init(TimelineInfo, LevelCollection, this);
    }

    /// <summary>Figures that do not suit the restaurant, and those that are here already, as long as one remains.</summary>
    private List<string> GetBlackList()
    {
        var names = LevelCollection.WorldMapConfig.CustomerBlackList.Split('#', StringSplitOptions.RemoveEmptyEntries).ToList();
        foreach (var shown in LevelCollection.CustomerMgr.GetShowedAvatarNames())
        {
            if (names.Count < AvatarConfig.Names.Count - 1)
                names.Add(AvatarConfig.PersonOf(shown));
        }

        return names;
    }
}
