using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;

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

    /// <param name="state">How it is with the restaurant.</param>
    /// <param name="needKey">The keys that open it.</param>
    /// <param name="hasKey">How many of them the player has.</param>
    public void Init(RestaurantState state, int needKey, int hasKey)
    {
        Refresh(state);
        Object.Find("Key/Text")!.Get<Label>()!.Text = $"{hasKey}/{needKey}";
        Object.Find("Key/Bar")!.Get<ProgressBar>()!.Value = needKey == 0 ? 0 : (float)hasKey / needKey;
    }

    public void Refresh(RestaurantState state)
    {
        foreach (var (shownAt, sign) in Signs)
            Object.Find(sign)!.SetActive(shownAt == state);
    }
}
