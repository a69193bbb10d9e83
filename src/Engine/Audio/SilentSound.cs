/*
 * Divides the length by the pitch, so 3 seconds at pitch 2 last 1.5.
 */
namespace Quillo.Engine.Audio;

internal sealed class SilentSound(SilentOutput output, string name, float length) : ISound
{
    public IVoice Play(bool loop, float volume, float pitch = 1) => output.Play(name, length / pitch, loop, volume);

    public void Dispose()
    {
    }
}
