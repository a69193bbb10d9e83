/*
 * Adds up frames and their time in Update and works out FPS whenever more than a second has
 * gathered. Nothing is counted while the system is not enabled.
 */
using Quillo.Game.Systems;

namespace Quillo.Game.Start.Subsystems;

/// <summary>Counts frames.</summary>
public sealed class ProfilerSystem : GlobalSystem<ProfilerSystem>, IUpdatable
{
    private const float FpsInterval = 1;

    private int _frameCount;
    private float _timePass;

    /// <summary>Frames a second, measured once a second.</summary>
    public float FPS { get; private set; }

    public void Update(float deltaTime)
    {
        if (!Enable)
            return;
        _timePass += deltaTime;
        _frameCount++;
        while (_timePass > FpsInterval)
        {
            // Divides by the time really passed, not by one second: three frames of 0.4 s give 3 /
            // 1.2 = 2.5, and the 0.2 s left over count towards the next measurement.
            FPS = _frameCount / _timePass;
            _frameCount = 0;
            _timePass -= FpsInterval;
        }
    }
}
