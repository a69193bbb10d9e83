using Quillo.Game.Level.Events;

namespace Quillo.Game.Level.Guides;

/// <summary>
/// Leads new players through their first levels. There are no guides yet, so that nothing is held back and every
/// event takes its usual course.
/// </summary>
public sealed class GameGuideManager
{
    /// <summary>The running level.</summary>
    public LevelCollection? LevelCollection { get; set; }

    public bool IsRunning => false;

    /// <summary>The level has begun: its guides may follow.</summary>
    public void ResetSpecialGuide(int levelId)
    {
    }

    /// <summary>The level is over, and so is whatever guide runs.</summary>
    public void OnGuideEnded()
    {
    }

    /// <summary>Whether a device takes no taps while a guide runs.</summary>
    public bool IsAreaIdInBlackList(int areaId) => false;

    /// <summary>Whether a device may serve a dish.</summary>
    public bool CheckIfCanProvideFood(int areaId, int foodId) => true;

    /// <summary>Whether a plate may take a part.</summary>
    public bool CheckIfCanAddChildFood(int areaId, int childFoodId) => true;

    /// <summary>Hears at once of what must be answered before the level goes on.</summary>
    public void OnGameEvent(GuideGameEvent raised)
    {
        raised.EndAction?.Invoke();
        if (raised.GuideEventType == GGEventTypeEnum.LevelFailed && LevelCollection is not { SceneFsmGame.IsPause: true })
            Manager<GameEventDispatcher>.Instance.Dispatch(GameEventConst.C_GameEnd);
    }
}
