namespace Quillo.Game.Activities;

/// <summary>Counts new levels won in a short time. No such event runs yet.</summary>
public sealed class LevelRushActivityModel
{
    public bool IsActivityOpened => false;
}
