using Quillo.Engine;

namespace Quillo.Game.Systems;

/// <summary>Knows why the player left the game for a while, and what waits for the return.</summary>
public sealed class GamePauseManager : GlobalSystem<GamePauseManager>, IOnApplicationPause
{
    private PauseReasonMask _pauseReason;
    private Action? _pauseCallback;
    private double _pauseTime;

    [Flags]
    public enum PauseReasonMask : byte
    {
        None = 0,
        BindFacebook = 1,
        LikeUs = 2,
        RateUs = 4,
        Pay = 8,
        Share = 16,
    }

    public void RegisterPauseReason(PauseReasonMask mask) => _pauseReason |= mask;

    /// <summary>Runs once, at the next return.</summary>
    public void AddCallback(Action action) => _pauseCallback += action;

    public void OnApplicationPause(bool pause)
    {
        var stage = Stage.Current;
        if (pause)
        {
            _pauseTime = stage.Time.RealNow;
            return;
        }

        stage.Log.Info($"pause time : {stage.Time.RealNow - _pauseTime},  pause reason = {(byte)_pauseReason}");
        var callback = _pauseCallback;
        _pauseCallback = null;
        _pauseReason = PauseReasonMask.None;
        callback?.Invoke();
    }
}
