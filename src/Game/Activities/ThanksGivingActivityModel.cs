namespace Quillo.Game.Activities;

/// <summary>The harvest festival. No such event runs yet.</summary>
public sealed class ThanksGivingActivityModel
{
    /// <summary>Opens the event's notice when it is due; false when it is not.</summary>
    public bool CheckActivityNoticePop() => false;
}
