using System.Globalization;

namespace Quillo.Game.Sdk.Assets.Check;

/// <summary>The lines that a check writes. A line of progress takes the place of the one before it.</summary>
public sealed class AssetReport
{
    private readonly List<string> _lines = [];
    private bool _endsInProgress;
    private string _step = "";

    /// <summary>Some step went wrong.</summary>
    public bool HasFailed { get; private set; }

    public string Text => string.Join('\n', _lines);

    public void Log(string line) => Add(line, isProgress: false);

    public void Fail(string text)
    {
        HasFailed = true;
        Log($"<color=#880000FF>{text}</color>");
    }

    /// <summary>A line that stands out; the check goes on as if all was well.</summary>
    public void Warning(string text) => Log($"<color=#CCCC00FF>{text}</color>");

    /// <summary>Begins a step whose progress is shown below this line.</summary>
    public void Begin(string step)
    {
        _step = step;
        Log(step + " progress：0.0%");
    }

    public void Progress(int done, int all) =>
        Add(string.Create(CultureInfo.InvariantCulture, $"{_step} progress：{(all == 0 ? 100f : 100f * done / all):F1}%"), isProgress: true);

    public void Result() => Log(HasFailed ? "<color=#880000FF>fail!!!</color>" : "<color=#00FF00FF>success!!!</color>");

    private void Add(string line, bool isProgress)
    {
        if (isProgress && _endsInProgress)
            _lines.RemoveAt(_lines.Count - 1);
        _lines.Add(line);
        _endsInProgress = isProgress;
    }
}
