using Quillo.Game.Sdk.Storage;

namespace Quillo.Game.Home.Guides;

/// <summary>Points new players at what they have not used yet. No guide is drawn so far, so that all count as finished.</summary>
public sealed class WorldGuideManager
{
    /// <summary>What is being pointed at, or null.</summary>
    public GuideStepEnum? CurrentStep => null;

    /// <summary>Shows a guide; false when it is finished, or another one shows.</summary>
    public bool TryShowGuide(WorldGuideData data) => false;

    public bool IsFinished(GuideStepEnum step) => true;

    public void SaveStep(GuideStepEnum step)
    {
        var steps = Manager<StorageManager>.Instance.GetStorage<StorageCook>().GuiderStepArray;
        if (!steps.Contains((int)step))
            steps.Add((int)step);
    }
}
