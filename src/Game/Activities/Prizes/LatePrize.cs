using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.Prizes;

/// <summary>What the player has got after the end of an event or a sale.</summary>
/// <param name="Title">What players call it.</param>
/// <param name="Picture">Of its button at home.</param>
/// <param name="Rewards">Each kind of thing once.</param>
public sealed record LatePrize(string Title, string Picture, IReadOnlyList<(int Id, int Count)> Rewards)
{
    /// <summary>What the player reads.</summary>
    public string Text { get; init; } = "&key.UI_late_text";

    public static LatePrize Of(ActivityEntityBaseModel activity, IReadOnlyList<(int Id, int Count)> rewards) =>
        new(((IPrizeEvent)activity).Title, activity.HomeButton!.Picture, rewards);

    /// <summary>A long event may owe more kinds of things than a window has room for: then the rest follows in another one.</summary>
    public IEnumerable<LatePrize> ByWindow() => Rewards.Chunk(EventRewardWindow.MostRewards).Select(part => this with { Rewards = part });
}
