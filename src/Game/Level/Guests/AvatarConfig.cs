using Quillo.Game.Data.Guests;
using Quillo.Game.Level.Activities;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Level.Guests;

/// <summary>
/// Chooses the figures that come as guests: all in turn, in another order each time. Those who like a restaurant best
/// come there more often.
/// </summary>
public sealed class AvatarConfig
{
    /// <summary>How often a regular comes while each other guest comes once.</summary>
    private const int VisitsOfRegular = 3;

    private readonly Dictionary<string, List<string>> _activityAvatarNames = [];
    private readonly Dictionary<string, IReadOnlyList<string>> _friends = [];
    private readonly Dictionary<string, IReadOnlyList<ActionConfig>> _data = [];
    private readonly Queue<string> _randomNames = new();

    /// <summary>The everyday guests. Others come only for events.</summary>
    public static IReadOnlyList<string> Names { get; } =
    [
        "nana", "dino", "hero", "opera", "queen", "tourist", "beekeeper", "student", "henwife", "magician",
        "punk", "strongman", "diver", "fisher", "pirate", "knight", "twins", "wizard", "bride", "explorer",
    ];

    /// <summary>Events let everyday guests carry something: "nana-leaves" is "nana" all the same.</summary>
    public static string PersonOf(string name) => name.Split('-')[0];

    public void Init()
    {
        foreach (var name in Names)
            AddFigure(name);
    }

    /// <summary>What a figure can do.</summary>
    public IReadOnlyList<ActionConfig> GetConfig(string name) => _data[name];

    /// <summary>An event sends a figure of its own.</summary>
    /// <param name="activityType">The event.</param>
    /// <param name="name">The figure, which brings something.</param>
    /// <param name="friends">Others who come among the everyday guests of the same levels.</param>
    public void InitActivity(string activityType, string name, params IReadOnlyList<string> friends)
    {
        AddFigure(name);
        foreach (var friend in friends)
            AddFigure(friend);
        if (friends.Count > 0)
            _friends[activityType] = friends;
        if (!_activityAvatarNames.TryGetValue(activityType, out var names))
            _activityAvatarNames[activityType] = names = [];
        if (!names.Contains(name))
            names.Add(name);
    }

    /// <summary>The figures of the event that sends its own now.</summary>
    public IReadOnlyList<string> GetActivityNames() => _activityAvatarNames.GetValueOrDefault(ActivityUtils.GetAvailableActivityType()) ?? [];

    public bool IsCollectionAvatarName(string activityType, string name) =>
        _activityAvatarNames.GetValueOrDefault(activityType)?.Contains(name) == true;

    public void ResetRandomNames() => _randomNames.Clear();

    /// <summary>
    /// The figure for the next guest. One that is refused waits for the next round; when all are, the next one comes all
    /// the same.
    /// </summary>
    public string RandomGetName(IReadOnlyCollection<string> blackList, LevelCollection level, Customer customer)
    {
        if (FindActivityFigure(blackList, level, customer) is { } special)
            return special;
        var round = Names.Count + (level.WorldMapConfig.Regulars.Count * (VisitsOfRegular - 1));
        for (var refused = 0; refused < round; refused++)
        {
            var name = TakeNext(level);
            if (!blackList.Contains(name))
                return name;
            DebugUtil.Log($"{name} can't come now.");
        }

        return TakeNext(level);
    }

    private void AddFigure(string name) =>
        _data.TryAdd(name, Manager<NPCConfigManager>.Instance.NPCActionConfigsMap.GetValueOrDefault(PersonOf(name)) ?? []);

    private string TakeNext(LevelCollection level)
    {
        if (_randomNames.Count == 0)
        {
            var more = Enumerable.Repeat(level.WorldMapConfig.Regulars, VisitsOfRegular - 1).SelectMany(static names => names);
            var activity = ActivityUtils.GetAvailableActivityType();
            var friends = level.IsCollectionActivity.GetValueOrDefault(activity) ? _friends.GetValueOrDefault(activity) ?? [] : [];
            foreach (var name in CommonUtils.RandomSortList([.. Names, .. more, .. friends]))
                _randomNames.Enqueue(name);
        }

        return _randomNames.Dequeue();
    }

    /// <summary>
    /// An event's figure in place of the guest. Nobody comes who is here already: when all are, the next guest is one of them
    /// instead, so that no fewer come.
    /// </summary>
    private string? FindActivityFigure(IReadOnlyCollection<string> blackList, LevelCollection level, Customer customer)
    {
        var activity = ActivityUtils.GetAvailableActivityType();
        if (_activityAvatarNames.GetValueOrDefault(activity) is not { Count: > 0 } names
            || level.ShapeShiftingCustomers.GetValueOrDefault(activity) is not { } places
            || places.Where(place => place.Value == 0 && place.Key <= customer.CustomerIndex).ToList() is not { Count: > 0 } due)
            return null;
        var turn = customer.CustomerIndex % names.Count;
        var figure = names.Skip(turn).Concat(names).FirstOrDefault(name => !blackList.Contains(PersonOf(name)));
        if (figure is not null)
            places[due[0].Key]++;
        return figure;
    }
}
