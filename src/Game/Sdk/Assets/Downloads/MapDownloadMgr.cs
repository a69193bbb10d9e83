using Quillo.Engine.Objects;

namespace Quillo.Game.Sdk.Assets.Downloads;

/// <summary>Groups downloads under a tag, and tells each group's listener every frame how far they are together.</summary>
public sealed class MapDownloadMgr : Behaviour, IUpdate
{
    private readonly Dictionary<string, Group> _groups = [];

    public bool HaveTask => _groups.Count > 0;

    /// <summary>Follows some downloads; nothing happens when the tag is taken.</summary>
    public void AddTask(string tag, IReadOnlyList<DownloadInfo> tasks, Action<float> onProgress) =>
        _groups.TryAdd(tag, new Group(tasks, onProgress));

    public void RemoveTask(string tag) => _groups.Remove(tag);

    /// <summary>Whether any group still lacks a file.</summary>
    public bool Awaits(string fileName) => _groups.Values.Any(group => group.Tasks.Any(task => task.FileName == fileName && !task.IsFinished));

    public void Update()
    {
        foreach (var (tag, group) in _groups.ToArray())
        {
            if (group.Tasks.Count > 0)
                Stage.Guard(group, static target => target.OnProgress(target.Tasks.Average(task => task.CurrProgress)));
            if (group.Tasks.All(task => task.IsFinished))
                _groups.Remove(tag);
        }
    }

    private sealed record Group(IReadOnlyList<DownloadInfo> Tasks, Action<float> OnProgress);
}
