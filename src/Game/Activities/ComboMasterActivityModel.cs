namespace Quillo.Game.Activities;

/// <summary>A prize for long combos. No such event runs yet.</summary>
public sealed class ComboMasterActivityModel
{
    /// <summary>Opens the event's notice when it is due; false when it is not.</summary>
    public bool CheckActivityNoticePop() => false;
}
