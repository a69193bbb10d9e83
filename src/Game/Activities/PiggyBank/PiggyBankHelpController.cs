using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.PiggyBank;

/// <summary>Shows how the piggy saves.</summary>
public sealed class PiggyBankHelpController : EventHelpWindow
{
    protected override ActivityEntityBaseModel Event => Manager<PiggyBankActivityModel>.Instance;

    protected override float? SecondsUntilAnyTap => 0;

    /// <summary>While gems still fall into him.</summary>
    /// <inheritdoc/>
    protected override long TimeLeft => Event.GetActivityLeftTime();

    protected override void OnOpenWindow() => ShowTime(Root + "Steps/Time/Timer");

    /// <summary>Whoever still reads it may read on.</summary>
    protected override void OnEventEnded()
    {
    }
}
