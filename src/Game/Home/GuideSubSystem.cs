using Quillo.Game.App.Root;

namespace Quillo.Game.Home;

/// <summary>Leads new players by the hand. No guide is written yet, so that all count as finished.</summary>
public sealed class GuideSubSystem : GlobalSystem<GuideSubSystem>
{
    public bool IsFinished(int guideId, bool checkSave) => true;
}
