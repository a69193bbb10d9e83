using Quillo.Game.App.Root;

namespace Quillo.Game.Popups;

/// <summary>Shows the prompts that wait for their turn at home. None exist yet; it only remembers when they may come.</summary>
public sealed class PopupSubSystem : GlobalSystem<PopupSubSystem>, IInitable
{
    private readonly Dictionary<PopupType, DateTime> _nextTimes = [];

    public enum PopupType
    {
        RateUs = 1,
    }

    /// <summary>The player's own time before which a prompt does not come again; null when it may come at once.</summary>
    public DateTime? GetNextPopupTime(PopupType type) => _nextTimes.TryGetValue(type, out var time) ? time : null;

    public void SetNextPopupTime(PopupType type, DateTime time) => _nextTimes[type] = time;
}
