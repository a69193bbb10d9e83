using Quillo.Game.Activities.Prizes;
using Quillo.Game.Calendar;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Level.Activities;
using Quillo.Game.UI.Sequence;
using Quillo.Protocol;

namespace Quillo.Game.Activities;

/// <summary>All events: the models marked with [GameEvent]. Of levels, they hear in the order of their turns.</summary>
public sealed partial class ActivityList : ILevelActivities, IActivityReceiver, IPopMethods
{
    private readonly Dictionary<EActivityType, ActivityEntityBaseModel> _byType = [];

    public ActivityList()
    {
        var events = FindEvents().OrderBy(static entry => entry.Mark.Turn).ToList();
        foreach (var (model, mark) in events)
        {
            foreach (var type in mark.Types)
                _byType.Add(type, model);
        }

        All = [.. events.Select(static entry => entry.Model)];
        AtHome = [.. events.OrderBy(static entry => entry.Mark.HomeTurn).Select(static entry => entry.Model)];
        BesideLevels = [.. events.OrderBy(static entry => entry.Mark.IsLastBesideLevels).Select(static entry => entry.Model)];
    }

    public IReadOnlyList<ActivityEntityBaseModel> All { get; }

    /// <summary>The order in which their buttons stand there.</summary>
    public IReadOnlyList<ActivityEntityBaseModel> AtHome { get; }

    /// <summary>The order in which they have their say beside the window of a level.</summary>
    public IReadOnlyList<ActivityEntityBaseModel> BesideLevels { get; }

    IReadOnlyList<LevelActivity> ILevelActivities.All => All;

    IReadOnlyList<LevelActivity> ILevelActivities.BesideLevels => BesideLevels;

    LevelActivity? ILevelActivities.Find(EActivityType type) => Find(type);

    PopMethod? IPopMethods.Find(string name) =>
        All.Select(activity => activity.Popups.GetValueOrDefault(name)).FirstOrDefault(static step => step is not null);

    void IActivityReceiver.Receive(EActivityType type, ResActivity record)
    {
        Find(type)?.InitFromServerData(record);
        Manager<LatePrizes>.Instance.Keep(record);
    }

    /// <summary>Null for a kind of event that this game does not have.</summary>
    public ActivityEntityBaseModel? Find(EActivityType type) => _byType.GetValueOrDefault(type);

    private static partial (ActivityEntityBaseModel Model, GameEventAttribute Mark)[] FindEvents();
}
