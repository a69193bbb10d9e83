using Quillo.Game.Analytics;
using Quillo.Game.Systems;

namespace Quillo.Game.Start.Subsystems;

/// <summary>
/// How much the machine is trusted with. Every desktop gets the same level, and the game always updates 60 times a
/// second, since its rules count frames.
/// </summary>
public sealed class QualitySubSystem : GlobalSystem<QualitySubSystem>, IStart
{
    public QualityLevel Level { get; private set; }

    public void Start()
    {
        AutoApply();
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_PHONE_LEVEL, Level.ToString());
    }

    public void AutoApply() => SwitchGraphicSetting(QualityLevel.MobileHigh);

    public void SwitchGraphicSetting(QualityLevel level) => Level = level;
}
