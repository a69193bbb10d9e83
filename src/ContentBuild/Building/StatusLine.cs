using System.Text;

namespace Quillo.ContentBuild.Building;

/// <summary>
/// A log with a last line that changes while something goes on. Where nobody watches, as in a file, each step has a plain
/// line instead.
/// </summary>
public sealed class StatusLine(TextWriter log, bool isWatched) : TextWriter
{
    private const string Wipe = "\r\e[K";

    private readonly Lock _gate = new();
    private string _step = "";

    public override Encoding Encoding => log.Encoding;

    /// <param name="step">What is done now.</param>
    /// <param name="detail">How far it is.</param>
    public void Show(string step, string detail = "")
    {
        lock (_gate)
        {
            if (isWatched)
                log.Write($"{Wipe}{step}{detail}");
            else if (step.Length > 0 && step != _step)
                log.WriteLine(step);
            _step = step;
        }
    }

    public override void Write(char value) => log.Write(value);

    /// <summary>A line that stays.</summary>
    public override void WriteLine(string? value)
    {
        lock (_gate)
            log.WriteLine(isWatched ? Wipe + value : value);
    }

    protected override void Dispose(bool disposing)
    {
        Show("");
        base.Dispose(disposing);
    }
}
