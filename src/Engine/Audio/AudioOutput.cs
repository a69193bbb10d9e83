using Microsoft.Xna.Framework.Audio;

namespace Quillo.Engine.Audio;

public static class AudioOutput
{
    /// <summary>
    /// The sound device of this machine. A machine without one gets a silent output and a line in the log.
    /// </summary>
    public static IAudioOutput Open(Action<string> log)
    {
        try
        {
            SoundEffect.Initialize();
            return new DeviceOutput(log);
        }
        catch (Exception error) when (error is NoAudioHardwareException or DllNotFoundException or TypeInitializationException)
        {
            log($"No sound device, playing silently: {error.Message}");
            return new SilentOutput();
        }
    }
}
