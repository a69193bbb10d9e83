/*
 * Creates subsystems by type, keeps them in named groups and drives them through start, update,
 * pause and release. AddSubSystem also sorts each one by its interfaces into the update and pause
 * lists, while Start and Release walk the groups. Start reaches only what is registered when it is
 * called.
 */
using Quillo.Engine;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Systems;

namespace Quillo.Game.States;

/// <summary>The game's subsystems in their named groups, and the passes over them.</summary>
public sealed class SubSystemManager
{
    private readonly List<Group> _groups = [];
    private readonly List<IUpdatable> _updateList = [];
    private readonly List<IOnApplicationPause> _appPauseList = [];
    private Group? _currentGroup;

    /// <summary>In the order of registration.</summary>
    public IEnumerable<SubSystem> All => _groups.SelectMany(group => group.SubSystems);

    public bool AddGroup(string name)
    {
        if (_groups.Exists(group => group.Name == name))
        {
            Stage.Current.Log.Error($"SubSystemManager AddGroup failed, manager has already contains group of name: {name}");
            return false;
        }

        // The new group becomes current, so a following AddSubSystem without a name lands in it.
        _currentGroup = new Group(name, []);
        _groups.Add(_currentGroup);
        return true;
    }

    /// <summary>Makes and registers a subsystem in a group, or in the one used last.</summary>
    public bool AddSubSystem<T>(string groupName = "")
        where T : SubSystem, new()
    {
        if (groupName.Length > 0 && _groups.Find(group => group.Name == groupName) is { } known)
            _currentGroup = known;
        else if (groupName.Length > 0)
            AddGroup(groupName);
        if (_currentGroup is null)
            return false;

        var made = new T();
        DebugUtil.Log("{0} is registered", typeof(T).Name);
        (made as IInitable)?.Init();
        (made as IGlobal)?.ToGlobal();
        // Comes after Init, so a subsystem whose Init throws gets into no list.
        _currentGroup.SubSystems.Add(made);
        if (made is IUpdatable updatable)
            _updateList.Add(updatable);
        if (made is IOnApplicationPause pausable)
            _appPauseList.Add(pausable);
        return true;
    }

    /// <summary>A subsystem that fails to start does not keep the others from it.</summary>
    public void Start()
    {
        // The copy lets a Start register further subsystems without breaking the loop; those are
        // not started in this pass.
        foreach (var starting in All.OfType<IStart>().ToArray())
        {
            DebugUtil.Log("{0} starts", starting.GetType().Name);
            Stage.Current.Guard(starting, static target => target.Start());
        }
    }

    public void Update(float deltaTime)
    {
        // Follows registration across groups, unlike Start: with A in x, B in y and C in x,
        // updates run A, B, C but starts run A, C, B.
        foreach (var updatable in _updateList)
            updatable.Update(deltaTime);
    }

    public void OnApplicationPause(bool pause)
    {
        foreach (var listener in _appPauseList)
            Stage.Current.Guard(listener, target => target.OnApplicationPause(pause));
    }

    public void Release()
    {
        // Backwards, so that later subsystems go before earlier ones they may rely on.
        foreach (var releasing in All.Reverse().OfType<IInitable>().ToArray())
        {
            DebugUtil.Log("{0} is released", releasing.GetType().Name);
            Stage.Current.Guard(releasing, static target => target.Release());
        }

        _updateList.Clear();
        _appPauseList.Clear();
        _groups.Clear();
        // Until a group is named again, AddSubSystem without a name returns false.
        _currentGroup = null;
    }

    private sealed record Group(string Name, List<SubSystem> SubSystems);
}
