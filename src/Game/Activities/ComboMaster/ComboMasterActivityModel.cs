using Quillo.Game.Analytics;

namespace Quillo.Game.Activities.ComboMaster;

/// <summary>A prize for long combos. No such event runs yet.</summary>
public sealed class ComboMasterActivityModel() : ActivityEntityBaseModel("ComboMaster", OpsEventType.ComboMaster)
{
    protected override void ReadConfig(string json)
    {
    }
}
