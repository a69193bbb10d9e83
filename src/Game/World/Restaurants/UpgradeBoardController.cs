using Quillo.Engine.Objects;
using Quillo.Engine.Text;

namespace Quillo.Game.World.Restaurants;

/// <summary>The sign at a restaurant: which keys it waits for, or how its kitchen is.</summary>
public sealed class UpgradeBoardController : Behaviour
{
    private static readonly IReadOnlyDictionary<RestaurantState, string> Signs = new Dictionary<RestaurantState, string>
    {
        [RestaurantState.Locked] = "Key",
        [RestaurantState.Unlocked] = "Upgrade",
        [RestaurantState.HasNewUnlockItem] = "New",
        [RestaurantState.All3Star] = "Star",
    };

    public RestaurantState State { get; private set; }

    /// <param name="state">How it is with the restaurant.</param>
    /// <param name="needKey">The keys that open it.</param>
    /// <param name="hasKey">How many of them the player has.</param>
    public void Init(RestaurantState state, int needKey, int hasKey)
    {
        Refresh(state);
        Object.Find("Key/Text")!.Get<Label>()!.Text = $"{hasKey}/{needKey}";
    }

    public void Refresh(RestaurantState state)
    {
        State = state;
        foreach (var (shownAt, sign) in Signs)
            Object.Find(sign)!.SetActive(shownAt == state);
    }
}
