using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Level.Activities;

namespace Quillo.Game.Tests.Level;

/// <summary>What events have won with a level is shown one after the other.</summary>
public sealed class EventGiftTests : GameTest
{
    [Fact]
    public void Each_event_shows_its_gift_before_the_player_goes_on()
    {
        var (first, none, last) = (new Gift(1), new Gift(0), new Gift(1));
        Stage.Services.Set<ILevelActivities>(new Events([first, none, last]));
        var isOver = false;
        Assert.True(ActivityUtils.CheckClaimReward(() => isOver = true));
        Assert.Equal((true, false, false), (first.IsOpen, last.IsOpen, isOver));
        first.Close();
        Assert.Equal((true, false), (last.IsOpen, isOver));
        last.Close();
        Assert.True(isOver);
        Assert.False(ActivityUtils.CheckClaimReward(() => { }));
    }

    private sealed record Events(IReadOnlyList<LevelActivity> All) : ILevelActivities
    {
        public IReadOnlyList<LevelActivity> BesideLevels => All;

        public LevelActivity? Find(EActivityType type) => null;
    }

    private sealed class Gift(int count) : LevelActivity
    {
        private int _left = count;
        private Action? _closed;

        public override bool IsActivityOpened => true;

        public bool IsOpen => _closed is not null;

        public override bool CheckClaimReward(Action? closed)
        {
            // A count of 1 opens once and then refuses, and a count of 0 refuses at once.
            if (_left-- < 1)
                return false;
            _closed = closed;
            return true;
        }

        public void Close()
        {
            var closed = _closed;
            // Cleared before the call, so IsOpen is already false while the next gift opens.
            _closed = null;
            closed?.Invoke();
        }
    }
}
