namespace Quillo.Engine.Audio;

internal sealed class SilentSound(SilentOutput output, string name, float length) : ISound
{
    public IVoice Play(bool loop, float volume) => output.Play(name, length, loop, volume);

    public void Dispose()
    {
    }
}
