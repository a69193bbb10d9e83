/*
 * Plays the game's own clips behind the interface of an ad network, and reports what happens
 * through Happened. A full-screen ad goes from Load to Show to Begin, which opens a FilmController
 * window whose callbacks become the reward and hidden events. Ads beside the game are StreetView
 * objects, kept by ad unit. Both kinds draw their clips from the same Programme, so each draw
 * moves the other's turn on.
 */
using System.Numerics;
using Quillo.Engine;
using Quillo.Game;
using Quillo.Game.Sdk.Plugins.Ads;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Windows;

namespace Quillo.Services.Ads;

/// <summary>
/// The ads of this game: clips about the products of the street. They come with it, so that none is ever far away and
/// nobody learns who watches them.
/// </summary>
public sealed class StreetVideos : IAdMediation
{
    /// <summary>The placement of the clips that pay for what they take. All others come unasked.</summary>
    public const string RewardedUnit = "street-videos";

    private const float SecondsToLoad = 0.4f;

    /// <summary>As good as nothing, but enough to be counted.</summary>
    private const double Revenue = 0.004;

    private readonly Stage _stage = Stage.Current;
    private readonly Programme _programme = Manager<Programme>.Instance;
    /// <summary>
    /// Units that finished loading and have not been shown since.
    /// </summary>
    private readonly HashSet<string> _loaded = [];
    private readonly Dictionary<string, StreetView> _views = [];

    public event Action? Initialized;

    public event Action<AdNews>? Happened;

    public AdFault Fault { get; set; }

    public bool IsMuted { get; set; }

    /// <summary>
    /// Posted rather than called here, so the caller's own work is not interrupted by its handler.
    /// </summary>
    public void Initialize(string sdkKey) => _stage.Posts.Post(() => Initialized?.Invoke());

    /// <summary>Nobody here asks who is watching.</summary>
    public void SetUserId(string userId)
    {
    }

    /// <summary>Nobody pays for these ads, whoever watches.</summary>
    public void SetTestDevices(IReadOnlyList<string> advertisingIds)
    {
    }

    public void Load(string adUnitId)
    {
        // Loading is looked at now, Empty only when the delay of 0.4 seconds is over. Under
        // Loading no event follows at all.
        if (Fault != AdFault.Loading)
            _stage.Tweens.Delay(SecondsToLoad, () => FinishLoading(adUnitId));
    }

    public bool IsReady(string adUnitId) => _loaded.Contains(adUnitId);

    public void Show(string adUnitId, string placement)
    {
        // One load pays for one showing: the unit is not ready again until another Load finishes.
        _loaded.Remove(adUnitId);
        _stage.Posts.Post(() => Begin(adUnitId, placement));
    }

    public void CreateView(string adUnitId, bool isBanner) =>
        _views[adUnitId] = new StreetView(isBanner, _programme.Next() ?? "");

    /// <summary>
    /// A unit without a view is passed over silently, here and in the two methods below.
    /// </summary>
    public void ShowView(string adUnitId, bool isShown) => _views.GetValueOrDefault(adUnitId)?.Show(isShown);

    public void MoveView(string adUnitId, Vector2 place) => _views.GetValueOrDefault(adUnitId)?.Move(place);

    public void SetViewWidth(string adUnitId, float width) => _views.GetValueOrDefault(adUnitId)?.SetWidth(width);

    private void FinishLoading(string adUnitId)
    {
        if (Fault != AdFault.Empty)
            _loaded.Add(adUnitId);
        Tell(Fault == AdFault.Empty ? AdEvent.LoadFailed : AdEvent.Loaded, adUnitId);
    }

    private void Begin(string adUnitId, string placement)
    {
        // The order matters: a Failing fault stops before Next, so no clip is used up.
        if (Fault == AdFault.Failing || _programme.Next() is not { } film || Open(adUnitId, film) is null)
        {
            // Hidden is told even though nothing was displayed, so whoever waits for the end of
            // the ad can go on. Only the rewarded unit also explains itself to the player.
            Tell(AdEvent.Hidden, adUnitId);
            if (adUnitId == RewardedUnit)
                CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "&key.UI_video_failed" });
            return;
        }

        Tell(AdEvent.Displayed, adUnitId);
        var format = adUnitId == RewardedUnit ? "REWARDED" : "INTER";
        // Revenue is told after Displayed, once for each window opened, whether or not the clip is
        // watched to its end.
        Happened?.Invoke(new AdNews(AdEvent.RevenuePaid, adUnitId, Revenue, "street", placement, format));
    }

    /// <summary>
    /// HasReward makes the window ask before an early exit. Hidden is posted because OnHidden comes
    /// while the window is being destroyed.
    /// </summary>
    private UIWindow? Open(string adUnitId, string film) => Manager<UIManager>.Instance.OpenCookingWindow<FilmController>(
        FilmController.Path,
        UIWindowType.PopupTip,
        window => window.Showing = new Showing(
            film,
            HasReward: adUnitId == RewardedUnit,
            IsMuted,
            OnEarned: () => Tell(AdEvent.RewardReceived, adUnitId),
            OnHidden: () => _stage.Posts.Post(() => Tell(AdEvent.Hidden, adUnitId))));

    private void Tell(AdEvent what, string adUnitId) => Happened?.Invoke(new AdNews(what, adUnitId));
}
