using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.Endless;

/// <summary>Tells, once a round, that the doors stay open tonight.</summary>
public sealed class EndlessNoticeController : EventNoticeWindow
{
    protected override ActivityEntityBaseModel Event => Evening;

    protected override IEnumerable<(int Id, int Count)> Prizes => Evening.ContentOf(EndlessActivityModel.Boxes);

    private static EndlessActivityModel Evening => Manager<EndlessActivityModel>.Instance;

    protected override void GoOn() => Evening.OpenMain(Closed);
}
