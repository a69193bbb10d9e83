using Quillo.Game.Level.Events;
using Quillo.Game.Level.Guests;

namespace Quillo.Game.Level.Host;

/// <summary>Counts dishes that are served one right after another.</summary>
public sealed class ComboManager
{
    /// <summary>The player has this long to notice that a combo is about to run out.</summary>
    private const float LastSeconds = 0.5f;

    private readonly LevelCollection _level;
    private bool _isPause;
    private int _currentComboCount;
    private float _nextTick;
    private float _nextFullTick;
    private bool _isRunningOut;

    public ComboManager(LevelCollection levelCollection)
    {
        _level = levelCollection;
        levelCollection.ComboMgr = this;
    }

    /// <summary>The longest combo of this run.</summary>
    public int MaxComboRecord { get; set; }

    /// <summary>The next dish makes the combo longer.</summary>
    public bool IsRunning => _currentComboCount > 0;

    /// <summary>One more dish. The next one must follow in the time that is set for it.</summary>
    public void AddCombo(Customer customer)
    {
        _currentComboCount++;
        MaxComboRecord = Math.Max(MaxComboRecord, _currentComboCount);
        var next = Math.Max(2, Math.Min(_currentComboCount + 1, _level.GetLastComboConfig().ComboCount));
        var seconds = _level.GetComboConfig(next)?.Time ?? 0;
        _nextTick = _nextFullTick = _level.LevelResult.UseAddComboTimeBoost ? seconds * 2 : seconds;
        _isRunningOut = false;
        _level.GameUICtr.SetComboCount(_currentComboCount);
        _level.GameUICtr.SetComboProgressValue(1);
        Manager<GameEventDispatcher>.Instance.Dispatch(GameEventConst.C_Combo, customer, _currentComboCount);
    }

    public void Tick(float dt)
    {
        if (_isPause || _nextTick <= 0)
            return;
        _nextTick -= dt;
        if (_nextTick <= 0)
            Break();
        else if (_nextTick <= LastSeconds && _currentComboCount > 1 && !_isRunningOut)
            Warn();
        _level.GameUICtr.SetComboProgressValue(_nextTick / _nextFullTick);
    }

    public void Pause() => _isPause = true;

    public void Resume() => _isPause = false;

    public void ResetByGame()
    {
        _nextTick = _nextFullTick = 0;
        _currentComboCount = 0;
        MaxComboRecord = 0;
    }

    private void Warn()
    {
        _isRunningOut = true;
        _level.GameUICtr.WarnOfComboEnd();
    }

    private void Break()
    {
        _nextTick = 0;
        if (_currentComboCount == 0)
            return;
        if (_currentComboCount > 1)
            _level.GameUICtr.BreakCombo();
        else
            _level.GameUICtr.SetComboCount(0);
        _currentComboCount = 0;
        _level.ComboBreakTimes++;
    }
}
