namespace Quillo.ContentBuild.Building;

/// <summary>What earlier builds made and from what: one line a job, kept beside the built files.</summary>
public sealed class BuildRecord
{
    private const char Separator = '\t';

    private readonly string _file;
    private readonly Dictionary<string, Entry> _jobs = [];

    public BuildRecord(string folder)
    {
        _file = Path.Combine(folder, ".built");
        if (!File.Exists(_file))
            return;

        foreach (var line in File.ReadLines(_file))
        {
            var fields = line.Split(Separator);
            _jobs[fields[0]] = new Entry(fields[1], fields[2..]);
        }
    }

    public IEnumerable<string> Files => _jobs.Values.SelectMany(job => job.Files);

    public Entry? Find(string job) => _jobs.GetValueOrDefault(job);

    public void Set(string job, Entry entry)
    {
        lock (_jobs)
            _jobs[job] = entry;
    }

    public void KeepOnly(IEnumerable<string> jobs)
    {
        var known = jobs.ToHashSet();
        foreach (var job in _jobs.Keys.Where(job => !known.Contains(job)).ToList())
            _jobs.Remove(job);
    }

    public void Save() => File.WriteAllLines(
        _file,
        _jobs.OrderBy(job => job.Key, StringComparer.Ordinal)
            .Select(job => string.Join(Separator, [job.Key, job.Value.Fingerprint, .. job.Value.Files])));

    /// <param name="Fingerprint">Stands for all that went into the job; empty when it must run again.</param>
    /// <param name="Files">What it made, from the output folder on.</param>
    public sealed record Entry(string Fingerprint, IReadOnlyList<string> Files);
}
