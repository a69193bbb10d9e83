namespace Quillo.Engine.Animation;

/// <summary>Plays the clips of its object as states: one at a time, each from its start.</summary>
public sealed class Animator : ClipHost
{
    private readonly Dictionary<string, string> _parameters = new(StringComparer.Ordinal);

    /// <summary>A clip has played to its end; one that loops never does.</summary>
    public event Action<string>? Finished;

    /// <summary>The state that was played last, also after its end.</summary>
    public string? State => Layer(0).Clip?.Name;

    public bool IsPlaying => Layer(0).IsPlaying;

    /// <summary>How often a state was played: one that begins anew looks like an answer, though it is the same.</summary>
    public int Plays { get; private set; }

    /// <param name="state">The name of a clip.</param>
    /// <param name="from">The part of the clip to leave out, 0 to 1.</param>
    /// <returns>Whether there is such a clip. When not, the picture stays as it is.</returns>
    public bool Play(string state, float from = 0)
    {
        if (Find(state) is not { } clip)
            return false;
        Plays++;
        Layer(0).Start(clip, clip.Loops, from * clip.Length);
        return true;
    }

    /// <summary>Seconds that a clip takes at normal speed; 1 when there is none of that name.</summary>
    public float LengthOf(string clip) => Find(clip)?.Length ?? 1;

    /// <summary>While a flag is set, the clip made for it ("when") plays beside the others.</summary>
    public void Set(string parameter, bool value) => SetParameter(parameter, value ? parameter : "");

    /// <summary>The clip made for a number ("when" with "index=3") plays beside the others.</summary>
    public void Set(string parameter, int value) => SetParameter(parameter, $"{parameter}={value}");

    internal override void OnPassEnded(ClipPlayer layer, Clip clip)
    {
        if (layer.IsPlaying)
            return;
        Finished?.Invoke(clip.Name);
        PlayNext(layer, clip);
    }

    private void SetParameter(string parameter, string condition)
    {
        if (Clips is null || _parameters.GetValueOrDefault(parameter) == condition)
            return;
        _parameters[parameter] = condition;
        var layer = Layer(Math.Max(1, Clips.First.Count) + _parameters.Keys.ToList().IndexOf(parameter));
        if (Clips.All.FirstOrDefault(clip => clip.When == condition) is { } wanted)
            layer.Start(wanted, wanted.Loops);
        else
            layer.Stop();
    }
}
