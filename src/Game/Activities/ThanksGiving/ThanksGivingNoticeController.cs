using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.ThanksGiving;

/// <summary>Tells that there is a harvest festival.</summary>
public sealed class ThanksGivingNoticeController : EventNoticeWindow
{
    protected override ActivityEntityBaseModel Event => Festival;

    /// <summary>What the last basket holds.</summary>
    protected override IEnumerable<(int Id, int Count)> Prizes => Festival.Stages.LastOrDefault()?.Rewards ?? [];

    private static ThanksGivingActivityModel Festival => Manager<ThanksGivingActivityModel>.Instance;

    protected override void GoOn() => Festival.Play("main");
}
