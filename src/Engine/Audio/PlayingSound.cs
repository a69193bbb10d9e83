namespace Quillo.Engine.Audio;

/// <summary>A sound that was started; its own volume counts beside that of all. Loops have no moment at which they began.</summary>
internal readonly record struct PlayingSound(int Id, string Name, IVoice Voice, float Volume, double Begun)
{
    public bool IsLoop => double.IsNegativeInfinity(Begun);
}
