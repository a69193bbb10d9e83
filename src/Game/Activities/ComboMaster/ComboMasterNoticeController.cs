using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.ComboMaster;

/// <summary>Tells, once a round, that the dragon has come.</summary>
public sealed class ComboMasterNoticeController : EventNoticeWindow
{
    protected override ActivityEntityBaseModel Event => Dragon;

    /// <summary>What the last chest holds.</summary>
    protected override IEnumerable<(int Id, int Count)> Prizes => Dragon.Chests[^1].Rewards;

    private static ComboMasterActivityModel Dragon => Manager<ComboMasterActivityModel>.Instance;

    protected override void GoOn() => Dragon.Play("promotion", orAny: false);
}
