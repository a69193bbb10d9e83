using System.Numerics;

namespace Quillo.Game.Sdk.Plugins.Ads;

/// <summary>
/// Brings ads to this device and shows them over the game. It tells what happens on the main thread, and never inside
/// the call that causes it. Whatever becomes of an ad that shows, its last news is that it was hidden.
/// </summary>
public interface IAdMediation
{
    event Action? Initialized;

    event Action<AdNews>? Happened;

    bool IsMuted { get; set; }

    void Initialize(string sdkKey);

    void SetUserId(string userId);

    void SetTestDevices(IReadOnlyList<string> advertisingIds);

    void Load(string adUnitId);

    bool IsReady(string adUnitId);

    void Show(string adUnitId, string placement);

    /// <summary>Makes an ad that stands beside the game, still hidden: at the lower edge, or a larger one in the middle.</summary>
    void CreateView(string adUnitId, bool isBanner);

    void ShowView(string adUnitId, bool isShown);

    void MoveView(string adUnitId, Vector2 place);

    void SetViewWidth(string adUnitId, float width);
}
