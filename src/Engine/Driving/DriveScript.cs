using Quillo.Engine.Routines;

namespace Quillo.Engine.Driving;

/// <summary>
/// A text that plays the game, one command a line; "#" begins a comment. The first command that fails ends the program,
/// unless somebody types them.
/// </summary>
/// <param name="file">What faults name.</param>
/// <param name="lines">The commands.</param>
public sealed class DriveScript(string file, TextReader lines)
{
    private readonly Dictionary<string, DriveCommand> _commands = DriveCommands.Make();
    private readonly List<DriveOption> _options = [];
    private int _number;
    private string _line = "";

    public DriveScript(string file, string text)
        : this(file, new StringReader(text))
    {
    }

    /// <summary>The last line was done, and all went well.</summary>
    public event Action? Done;

    /// <summary>A line could not be done; the rest is left out.</summary>
    public event Action? Failed;

    /// <summary>What went wrong, with file and line.</summary>
    public string? Failure { get; private set; }

    public bool IsDone { get; private set; }

    /// <summary>A mistake ends the program, which else would wait for ever when nobody watches it.</summary>
    public bool EndsGameOnFailure { get; init; } = true;

    /// <summary>Somebody types the lines: each is answered when it is done, and a mistake ends nothing.</summary>
    public bool IsTyped { get; init; }

    /// <summary>The game goes on while it waits for a line.</summary>
    public bool GoesOnMeanwhile { get; init; }

    /// <summary>What this game adds, by name.</summary>
    public IEnumerable<DriveOption> Options => _options.OrderBy(static option => option.Name, StringComparer.Ordinal);

    /// <summary>Adds a command that only this game knows.</summary>
    /// <param name="name">The first word of its line.</param>
    /// <param name="command">What it does.</param>
    /// <param name="usage">An example of the words behind its name.</param>
    /// <param name="help">What it is good for, in a line.</param>
    public void Add(string name, DriveCommand command, string usage = "", string help = "")
    {
        _commands.Add(name, command);
        _options.Add(new DriveOption(name, usage, help));
    }

    /// <summary>Follows the script from the next frame on.</summary>
    public void Start(DriveContext context) => context.Stage.Routines.Start(Run(context));

    /// <summary>Does a line that the script itself does not have.</summary>
    public IEnumerator<Wait?> Do(DriveContext context, string line)
    {
        var words = WordsOf(line);
        return _commands.TryGetValue(words[0], out var command)
            ? Follow(command, context, words[1..])
            : throw new DriveException($"there is no command '{words[0]}'");
    }

    /// <summary>Ends the script at its present line, for whoever looks on and finds fault.</summary>
    public void End(DriveContext context, string why) => Fail(context, why);

    private static string[] WordsOf(string line) => line.Trim().Split(' ', StringSplitOptions.RemoveEmptyEntries);

    private IEnumerator<Wait?> Run(DriveContext context)
    {
        yield return Wait.Frame;
        while (true)
        {
            var next = GoesOnMeanwhile ? Task.Run(lines.ReadLine) : Task.FromResult(lines.ReadLine());
            if (GoesOnMeanwhile)
                yield return Wait.For(next);
            if (next.Result is not { } line)
                break;
            (_line, _number) = (line.Trim(), _number + 1);
            var words = WordsOf(line);
            if (words.Length == 0 || words[0].StartsWith('#'))
                continue;

            var steps = default(IEnumerator<Wait?>);
            if (!_commands.TryGetValue(words[0], out var command))
                Fail(context, $"there is no command '{words[0]}'");
            else
                steps = Follow(command, context, words[1..]);
            while (Failure is null && steps is not null && Advance(context, steps))
                yield return steps.Current;
            if (IsTyped)
                Answer(context);
            if (Failure is not null)
                yield break;
        }

        IsDone = true;
        Done?.Invoke();
    }

    /// <summary>Calls the command at the first step, so that its errors all come from there.</summary>
    private static IEnumerator<Wait?> Follow(DriveCommand command, DriveContext context, IReadOnlyList<string> arguments)
    {
        var steps = command(context, arguments);
        while (steps.MoveNext())
            yield return steps.Current;
    }

    private bool Advance(DriveContext context, IEnumerator<Wait?> steps)
    {
        try
        {
            return steps.MoveNext();
        }
        catch (Exception error)
        {
            // Whatever a command raises ends the script: a program without a window would wait for ever.
            Fail(context, error is DriveException ? error.Message : error.ToString());
            return false;
        }
    }

    private void Answer(DriveContext context)
    {
        context.Output.WriteLine(Failure ?? "ok");
        Failure = null;
    }

    private void Fail(DriveContext context, string why)
    {
        Failure = IsTyped ? why : $"{file}:{_number}: {_line}: {why}";
        if (IsTyped)
            return;
        Failed?.Invoke();
        if (EndsGameOnFailure)
            context.Stage.RequestQuit();
    }
}
