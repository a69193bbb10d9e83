using Quillo.Game.Analytics;

namespace Quillo.Game.Activities.LevelRush;

/// <summary>Counts new levels won in a short time. No such event runs yet.</summary>
public sealed class LevelRushActivityModel() : ActivityEntityBaseModel("LevelRush", OpsEventType.LevelRush)
{
    protected override void ReadConfig(string json)
    {
    }
}
