using System.Numerics;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Effects;

namespace Quillo.Game.Activities.Windows;

/// <summary>
/// Celebrates what an event has brought. The player has it already, unless <see cref="Pay"/> gives it; when they go on, it
/// flies to where it is kept. The window is opened with the rewards, an IReadOnlyList of ids and counts. Its template holds
/// an EventReward.
/// </summary>
public abstract class EventRewardWindow : EventWindow
{
    private const float FlySeconds = 1.2f;
    private const float RoomForPrizes = 2.6f;

    private IReadOnlyList<(int Id, int Count)> _rewards = [];

    public override bool OnBack()
    {
        Take();
        return true;
    }

    protected override void PrivateAwake() => BindEvent("Root", _ => Take(), playSound: false);

    protected override void OnOpenWindow(object[] arguments)
    {
        _rewards = (IReadOnlyList<(int Id, int Count)>)arguments[0];
        var row = GetItem(Root + "Prizes")!;
        RewardCells.ShowAll(row, _rewards);
        row.Transform.Scale = new Vector2(Math.Min(1, RoomForPrizes / Math.Max(_rewards.Count, 1)));
    }

    protected override void OpenWindowAudio() => Manager<AudioManager>.Instance.PlaySound(SfxNameConst.general_reward);

    /// <summary>Gives the player what they see, if nobody has yet.</summary>
    protected virtual void Pay()
    {
    }

    private void Take()
    {
        var places = GetItem(Root + "Prizes")!.Children.Select(static prize => prize.Transform.Position).ToList();
        Close(() =>
        {
            Pay();
            for (var i = 0; i < _rewards.Count; i++)
                Manager<EffectManager>.Instance.FlyReward(_rewards[i].Id, _rewards[i].Count, places[Math.Min(i, places.Count - 1)], FlySeconds);
            Closed?.Invoke();
        });
    }
}
