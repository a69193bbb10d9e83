using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Game.Data.Maps.Levels;
using Quillo.Game.Events;
using Quillo.Game.Level.Activities;
using Quillo.Game.Level.Food;
using Quillo.Game.Level.Guides;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Pool;
using Quillo.Game.Sounds;

namespace Quillo.Game.Level.Guests;

/// <summary>
/// The bubble over a seat: the ordered dishes, a tick on those that have come, and the guest's patience. Each seat has
/// one, for all who ever sit there.
/// </summary>
public sealed class OrderFrameController : Behaviour, IUpdate
{
    private const float CheckedSeconds = 0.8f;
    private const float SplashSeconds = 1;

    /// <summary>How much of a dish shows under its tick.</summary>
    private const float ServedAlpha = 0.45f;

    private readonly List<OrderSlot> _slots = [];
    private LevelCollection _level = null!;
    private OrderRows _rows = null!;
    private SceneObject _foodFrame = null!;
    private SceneObject? _light;
    private SceneObject? _anger;
    private float? _smileRatio;

    /// <summary>So many of the dishes were paid for when the guest gave up.</summary>
    private int _paid;
    private Image _greenBar = null!;
    private Image _yellowBar = null!;
    private Image _redBar = null!;

    /// <summary>The places of the order for which a dish is on its way or there, in the order of serving.</summary>
    public List<int> FreezedOrderFoodIndexList { get; } = [];

    /// <summary>The picture of the dish that came last.</summary>
    public SceneObject? LastPrivideFoodTs { get; private set; }

    /// <summary>Shows where a happy guest counts: a smile to be earned.</summary>
    public SceneObject? PraiseTS { get; private set; }

    /// <summary>Shows what the guest would give to the collectors' race now.</summary>
    public SceneObject? SmileTS { get; private set; }

    public bool IsShow => Object.ActiveSelf;

    private bool IsPraise => _level.CopyConfig.LevelPassType == (int)GamePassTypeEnum.E_Happy;

    /// <summary>Makes the pictures of all dishes of the level ahead of time.</summary>
    public void PreloadOrderFood(LevelCollection levelCollection)
    {
        _foodFrame = Object.Find("FoodFrame")!;
        _rows = new OrderRows(Object, _foodFrame);
        _light = Object.Find("ProgressBar/light");
        _anger = Object.Find("Anger");
        PraiseTS = Object.Find("praise");
        SmileTS = Object.Find("smile");
        _greenBar = Object.Find("ProgressBar/GreenBar")!.Get<Image>()!;
        _yellowBar = Object.Find("ProgressBar/YellowBar")!.Get<Image>()!;
        _redBar = Object.Find("ProgressBar/RedBar")!.Get<Image>()!;
        Manager<GameItemPool>.Instance.PreloadOrderFood(levelCollection, _foodFrame);
    }

    /// <summary>Writes down an order. The bubble shows once the guest has arrived.</summary>
    public void Init(TimelineCustomerInfo order, LevelCollection level, Customer customer)
    {
        _level = level;
        FreezedOrderFoodIndexList.Clear();
        _paid = 0;
        LastPrivideFoodTs = null;
        _slots.Clear();
        foreach (var child in _foodFrame.Children)
            child.SetActive(false);
        foreach (var id in order.Foods)
        {
            if (level.MapConfigSet.GetFoodConfigByFoodId(id) is not { } food
                || Manager<GameItemPool>.Instance.GetOrderFoodClone(level, _foodFrame, food) is not { } node)
                continue;
            FoodHelper.InitFoodNode(level, id, node);
            if (node.Find("Scale") is { } picture)
                picture.Alpha = 1;
            node.SetActive(true);
            _slots.Add(new OrderSlot(food, node));
        }

        var info = Manager<GameBIManager>.Instance.LevelInfo;
        info.CustomerOrder++;
        info.FoodOrder += order.Foods.Count;

        var isMirrored = !level.WorldMapConfig.OrderFlipX;
        Transform.Flipped = _foodFrame.Transform.Flipped = isMirrored;
        if (PraiseTS is not null)
        {
            PraiseTS.Transform.Flipped = isMirrored;
            PraiseTS.SetActive(IsPraise);
        }

        if (SmileTS is not null)
        {
            SmileTS.SetActive(false);
            SmileTS.Transform.Flipped = isMirrored;
            _smileRatio = ActivityUtils.MarkOrder(level, SmileTS);
        }

        _light?.SetActive(false);
        _rows.Place(_slots);
        SetProgress(1);
        ShowBar(_greenBar);
        Hide();
    }

    /// <param name="ratio">The patience that is left, 0 to 1.</param>
    public void SetProgress(float ratio)
    {
        _greenBar.Fill = _yellowBar.Fill = _redBar.Fill = ratio;
        if (_smileRatio is { } needed && !IsProvideAll(relateUI: false))
            SmileTS!.SetActive(ratio >= needed);
    }

    public void SetStage(PatienceStageEnum stage)
    {
        PraiseTS?.SetActive(stage == PatienceStageEnum.E_Happy && IsPraise && !IsProvideAll(relateUI: false));
        if (stage != PatienceStageEnum.E_None)
        {
            ShowBar(stage switch
            {
                PatienceStageEnum.E_Happy => _greenBar,
                PatienceStageEnum.E_Angry => _redBar,
                _ => _yellowBar,
            });
        }
    }

    public void Show()
    {
        Object.SetActive(true);
        Object.Get<Animator>()?.Play("appear");
        Manager<EventDispatcher>.Instance.DispatchEvent(new GuideGameEvent(GGEventTypeEnum.CustomerShowOrder));
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.order_show);
    }

    public void Hide() => Object.SetActive(false);

    /// <summary>A dish has come: its picture gets a tick.</summary>
    public void ProvideFood(int foodId, int index)
    {
        if (index >= _slots.Count || _slots[index].Food.Id != foodId)
            return;
        var slot = _slots[index];
        slot.IsServed = true;
        slot.TimeLeft = CheckedSeconds;
        LastPrivideFoodTs = slot.Node;
        ShowFoodChecked(slot.Node);
        if (IsProvideAll(relateUI: false))
            PraiseTS?.SetActive(false);
        if (_slots.TrueForAll(static ordered => ordered.IsServed))
            Manager<AudioManager>.Instance.PlaySound(SfxNameConst.order_get);
    }

    /// <summary>
    /// Whether all dishes have been sent off or, on the display, whether all ticks have gone too. Whoever wants what does not exist
    /// gets nothing, and gives up in time.
    /// </summary>
    public bool IsProvideAll(bool relateUI)
    {
        if (!relateUI)
            return _slots.Count > 0 && FreezedOrderFoodIndexList.Count == _slots.Count;
        foreach (var slot in _slots)
        {
            if (slot.Node.ActiveSelf)
                return false;
        }

        return true;
    }

    /// <summary>Whether a dish flies here that has not arrived yet.</summary>
    public bool HasDishOnItsWay()
    {
        var served = 0;
        foreach (var slot in _slots)
        {
            if (slot.IsServed)
                served++;
        }

        return served < FreezedOrderFoodIndexList.Count;
    }

    /// <summary>The dishes that were sent off and are not paid for yet, in that order.</summary>
    public IReadOnlyList<int> GetDoneFoods() => [.. FreezedOrderFoodIndexList.Skip(_paid).Select(index => _slots[index].Food.Id)];

    /// <summary>The guest has paid for what came. Should they stay after all, only the rest counts.</summary>
    public void MarkPaid() => _paid = FreezedOrderFoodIndexList.Count;

    /// <summary>Adds the dishes to a list for which nothing is on its way yet.</summary>
    public void CollectOpenFoods(List<int> into)
    {
        for (var i = 0; i < _slots.Count; i++)
        {
            if (!FreezedOrderFoodIndexList.Contains(i))
                into.Add(_slots[i].Food.Id);
        }
    }

    /// <summary>The first place of the order that still waits for a food, or -1.</summary>
    public int GetFoodIndex(int foodId)
    {
        for (var i = 0; i < _slots.Count; i++)
        {
            if (_slots[i].Food.Id == foodId && !FreezedOrderFoodIndexList.Contains(i))
                return i;
        }

        return -1;
    }

    /// <summary>Where a dish for a place of the order flies to.</summary>
    public SceneObject GetFoodNodeByIndex(int index) => _slots[index].Node;

    /// <summary>Has the present ticks show for longer, as under a combo.</summary>
    public void SetFoodCheckedDelayTime(float seconds)
    {
        foreach (var slot in _slots)
        {
            if (slot is { IsServed: true, TimeLeft: > 0 })
                slot.TimeLeft = seconds;
        }
    }

    /// <summary>Has all ticks show as long as usual again.</summary>
    public void RevertFoodCheckedDelayTime()
    {
        foreach (var slot in _slots)
        {
            if (slot.IsServed)
                slot.TimeLeft = CheckedSeconds;
        }
    }

    /// <summary>Flashes when the guest has got something sweet.</summary>
    public void SplashSmallFood()
    {
        if (_light is not { } light)
            return;
        light.SetActive(true);
        Object.After(SplashSeconds, () => light.SetActive(false));
    }

    /// <summary>Ticks go by themselves, also while the level is paused.</summary>
    public void Update()
    {
        var isChanged = false;
        foreach (var slot in _slots)
        {
            if (!slot.IsServed || !slot.Node.ActiveSelf)
                continue;
            slot.TimeLeft -= Stage.Time.Delta;
            if (slot.TimeLeft > 0)
                continue;
            slot.Node.SetActive(false);
            isChanged = true;
        }

        if (isChanged && IsProvideAll(relateUI: true))
            Hide();
        else
            _rows.Glide(_slots, isFrozen: HasDishOnItsWay());
    }

    private void ShowBar(Image shown)
    {
        _greenBar.Object.SetActive(shown == _greenBar);
        _yellowBar.Object.SetActive(shown == _yellowBar);
        _redBar.Object.SetActive(shown == _redBar);
        _anger?.SetActive(shown == _redBar);
    }

    private void ShowFoodChecked(SceneObject node)
    {
        Stage.Tweens.Sequence(node)
            .Append(node.Transform.SqueezeTo(1.5f, 0.1f))
            .Append(node.Transform.SqueezeTo(1, 0.1f));
        if (node.Find("Scale") is { } picture)
            picture.Alpha = ServedAlpha;
        node.Find("Checked")?.SetActive(true);
        Manager<GameBIManager>.Instance.LevelInfo.FoodComplete++;
    }
}
