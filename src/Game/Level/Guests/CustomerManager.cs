using Quillo.Engine;
using Quillo.Game.Data.Maps.Levels;
using Quillo.Game.Events;
using Quillo.Game.Level.Guides;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Rules;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Level.Guests;

/// <summary>The guests of a level: who waits outside, who is at the counter, who leaves.</summary>
public sealed class CustomerManager
{
    /// <summary>Seconds of patience between two guests after a second chance, so that not all give up at once.</summary>
    private const float SecondChanceStep = 0.05f;

    private readonly Queue<Customer> _customerWaitQueue = new();
    private readonly List<Customer> _customerBornList = [];
    private readonly List<Customer> _customerWasteList = [];
    private readonly CustomerTreats _treats;
    private bool _inPauseAll;
    private float _queueElapseTime;
    private int _customerCountTick;

    public CustomerManager(LevelCollection levelCollection)
    {
        LevelCollection = levelCollection;
        levelCollection.CustomerMgr = this;
        _treats = new CustomerTreats(levelCollection, _customerBornList);
        Init();
    }

    public LevelCollection LevelCollection { get; }

    /// <summary>Who is on screen and not leaving, in the order of coming.</summary>
    public IReadOnlyList<Customer> Customers => _customerBornList;

    /// <summary>Most guests on screen at once.</summary>
    public int CustomerMaxCount { get; private set; }

    /// <summary>A guide lets no more guests in, as long as there is one to whom it can show something.</summary>
    public bool PauseQueue { get; private set; }

    /// <summary>Nobody comes in at all.</summary>
    public bool IsClosed { get; set; }

    /// <summary>Somebody could have something sweet now.</summary>
    public bool CanUseTreat => _treats.CanUse;

    /// <summary>Somebody could have cake now.</summary>
    public bool CanUseBigFood => _treats.CanUseBigFood;

    /// <inheritdoc cref="CustomerTreats.HaveStopped"/>
    public bool HaveTreatsStopped => _treats.HaveStopped;

    /// <summary>Nobody loses patience.</summary>
    private bool KeepsPatience { get; set; }

    public void Tick(float dt)
    {
        if (_inPauseAll)
            return;
        if (!IsClosed && (!PauseQueue || _customerBornList.Count == 0))
            LetIn(dt);
        for (var i = 0; i < _customerBornList.Count; i++)
        {
            // Whoever is leaving hungry stays while that is explained.
            if (!KeepsPatience || !_customerBornList[i].HasGivenUp)
                _customerBornList[i].Tick(KeepsPatience ? 0 : dt);
        }

        for (var i = _customerBornList.Count - 1; i >= 0; i--)
        {
            if (_customerBornList[i].State < CustomerStateEnum.E_WalkOuting)
                continue;
            _customerWasteList.Add(_customerBornList[i]);
            _customerBornList.RemoveAt(i);
        }

        _treats.Tick(KeepsPatience ? 0 : dt);
        for (var i = _customerWasteList.Count - 1; i >= 0; i--)
        {
            if (_customerWasteList[i].State == CustomerStateEnum.E_Exit)
                _customerWasteList.RemoveAt(i);
        }
    }

    public void ReSetCustomerMaxCount() => CustomerMaxCount = GameCommonConst.C_MaxCustomerCount;

    public void SetCustomerMaxCount(int count) => CustomerMaxCount = count;

    public int GetCustomerCountOnScreen() => _customerBornList.Count;

    /// <summary>Guests who are still to be served.</summary>
    public int GetLeftCustomerCount() => _customerWaitQueue.Count + _customerBornList.Count;

    /// <summary>Guests who have not got all they want, or have not even come in.</summary>
    public int GetUnservedCustomerCount()
    {
        var count = _customerWaitQueue.Count;
        for (var i = 0; i < _customerBornList.Count; i++)
        {
            if (_customerBornList[i] is { State: < CustomerStateEnum.E_ReadyWalkOut, IsServed: false })
                count++;
        }

        return count;
    }

    /// <summary>The figures that are seen at the moment.</summary>
    public IEnumerable<string> GetShowedAvatarNames() =>
        _customerBornList.Concat(_customerWasteList).Select(customer => customer.Avatar?.AvatarName).OfType<string>();

    /// <summary>Everybody goes, and the same guests come again.</summary>
    public void ResetByGame()
    {
        foreach (var customer in _customerWasteList)
            customer.Leave();
        foreach (var customer in _customerBornList)
            customer.Leave();
        _customerWasteList.Clear();
        _customerBornList.Clear();
        _customerWaitQueue.Clear();
        _queueElapseTime = 0;
        _customerCountTick = 0;
        Init();
    }

    /// <summary>The orders of all who are still to be served, those of guests who are about to leave hungry among them.</summary>
    public IEnumerable<TimelineCustomerInfo> GetOpenOrders() => _customerBornList
        .Where(static customer => customer.State < CustomerStateEnum.E_WalkOuting && !customer.IsServed)
        .Concat(_customerWaitQueue)
        .Select(static customer => customer.TimelineInfo);

    /// <summary>A second chance after a guest has left angry: all who wait are patient again, and whoever rose sits down.</summary>
    public void ResetPatienceByBoost()
    {
        if (!LevelCollection.Forbids(GameFailedTypeEnum.E_Leave))
            return;
        var gap = 0f;
        foreach (var customer in _customerBornList)
        {
            if (customer.State != CustomerStateEnum.E_WaitFinishing && !customer.HasGivenUp)
                continue;
            customer.ResetPatience(gap);
            gap += SecondChanceStep;
        }
    }

    public void Pause()
    {
        _inPauseAll = true;
        foreach (var customer in _customerBornList)
            customer.Avatar?.Stop();
    }

    public void Resume()
    {
        _inPauseAll = false;
        foreach (var customer in _customerBornList)
            customer.Avatar?.Resume();
    }

    /// <summary>Time stands still for the guests, though others may come in.</summary>
    public void PauseCustomerTick() => KeepsPatience = true;

    public void ResumeCustomerTick() => KeepsPatience = false;

    public void PauseQueueTick() => PauseQueue = true;

    public void ResumeQueueTick() => PauseQueue = false;

    /// <inheritdoc cref="Customer.SetCustomerPatience"/>
    public void SetCustomerPatience(int stage) => _customerBornList.ForEach(customer => customer.SetCustomerPatience(stage));

    /// <inheritdoc cref="CustomerTreats.Renew"/>
    public void RenewTreats() => _treats.Renew();

    /// <summary>Lets guests sit down at once, as far as there are places and guests.</summary>
    public void ForceProduceCustomer(int count)
    {
        while (count-- > 0 && _customerBornList.Count < CustomerMaxCount && _customerWaitQueue.TryDequeue(out var customer))
        {
            customer.State = CustomerStateEnum.E_Enter;
            customer.SwitchToForce();
            _customerBornList.Add(customer);
            TellOfNewCustomer();
        }
    }

    /// <summary>
    /// The guest to whom a dish goes, with the place in the order: of all who sit and want it, the least patient one.
    /// Null when nobody wants it.
    /// </summary>
    public OrvaneTuple<Customer, int>? GetMatchOrderByFoodId(int foodId)
    {
        var chosen = FindMatch(foodId);
        return chosen is null ? null : new OrvaneTuple<Customer, int>(chosen, chosen.OrderController.GetFoodIndex(foodId));
    }

    /// <summary>Lets more guests come, with orders from the beginning of the level.</summary>
    public void AddMoreCustomer(int count)
    {
        foreach (var entry in GetOrderedEntries().Take(count))
        {
            if (entry.Foods is not { Count: > 0 })
                continue;
            try
            {
                _customerWaitQueue.Enqueue(new Customer(_customerCountTick, LevelCollection, entry));
                _customerCountTick++;
            }
            catch (Exception error)
            {
                Stage.Current.Log.Error($"Guest {_customerCountTick} can't come: {error.Message}");
            }
        }
    }

    /// <inheritdoc cref="CustomerTreats.TryUseSmallFood"/>
    public bool TryUseSmallFood() => _treats.TryUseSmallFood();

    /// <inheritdoc cref="CustomerTreats.UseBigFood"/>
    public bool UseBigFood() => _treats.UseBigFood();

    private static void TellOfNewCustomer() =>
        Manager<EventDispatcher>.Instance.DispatchEvent(new GuideGameEvent(GGEventTypeEnum.CustomerProduced));

    private void Init()
    {
        ReSetCustomerMaxCount();
        _inPauseAll = false;
        PauseQueue = KeepsPatience = IsClosed = false;
        RenewTreats();
        AddMoreCustomer(LevelCollection.TimelineConfig.Infos.Count);
    }

    private IEnumerable<TimelineCustomerInfo> GetOrderedEntries()
    {
        var entries = LevelCollection.TimelineConfig.Infos;
        return LevelCollection.CopyConfig.ShuffleTimeline == 0 ? CommonUtils.RandomSortList(entries) : entries;
    }

    /// <summary>While all places are taken, the time until the next guest stands still.</summary>
    private void LetIn(float dt)
    {
        if (!_customerWaitQueue.TryPeek(out var next))
        {
            if (LevelCollection.CopyConfig.TimeOut > 0)
                AddMoreCustomer(LevelCollection.TimelineConfig.Infos.Count);
            return;
        }

        if (_queueElapseTime + dt <= next.TimelineInfo.Time)
        {
            _queueElapseTime += dt;
            return;
        }

        if (_customerBornList.Count >= CustomerMaxCount)
            return;
        _queueElapseTime += dt - next.TimelineInfo.Time;
        _customerWaitQueue.Dequeue();
        next.State = CustomerStateEnum.E_Enter;
        _customerBornList.Add(next);
        LevelCollection.GameUICtr.ActionWhenCustomerWalkIn(next.CustomerIndex + 1);
        TellOfNewCustomer();
        DebugUtil.Log($"New Customer produced. Index : {next.CustomerIndex} Time : {next.TimelineInfo.Time}");
    }

    private Customer? FindMatch(int foodId)
    {
        var chosen = default(Customer);
        var least = 1f;
        for (var i = 0; i < _customerBornList.Count; i++)
        {
            var customer = _customerBornList[i];
            if (customer.State != CustomerStateEnum.E_WaitFinishing
                || customer.CurrentProcess <= 0
                || customer.CurrentProcess > least
                || !customer.OrderController.IsShow
                || customer.OrderController.GetFoodIndex(foodId) < 0)
                continue;
            chosen = customer;
            least = customer.CurrentProcess;
        }

        return chosen;
    }
}
