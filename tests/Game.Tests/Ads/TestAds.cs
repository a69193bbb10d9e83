/*
 * Plays the part of the ad network for tests: loading is answered through the stage's posts, while
 * a shown ad stays open until End is called. Show only remembers the unit, and End then raises the
 * events of the whole showing for it.
 */
using System.Numerics;
using Quillo.Engine;
using Quillo.Game.Sdk.Plugins.Ads;

namespace Quillo.Game.Tests.Ads;

/// <summary>Has an ad of each kind at once, and ends it when the test says so.</summary>
internal sealed class TestAds : IAdMediation
{
    /// <summary>
    /// Taken when the object is made, so a stage must be current by then.
    /// </summary>
    private readonly Stage _stage = Stage.Current;
    private string _showing = "";

    public event Action? Initialized;

    public event Action<AdNews>? Happened;

    public bool IsMuted { get; set; }

    public bool HasAds { get; set; } = true;

    public void Initialize(string sdkKey) => _stage.Posts.Post(() => Initialized?.Invoke());

    /// <summary>
    /// HasAds is read when the post runs, not when Load is called, so a test can still change the
    /// answer in between.
    /// </summary>
    public void Load(string adUnitId) =>
        _stage.Posts.Post(() => Happened?.Invoke(new AdNews(HasAds ? AdEvent.Loaded : AdEvent.LoadFailed, adUnitId)));

    public bool IsReady(string adUnitId) => HasAds;

    public void Show(string adUnitId, string placement) => _showing = adUnitId;

    /// <summary>The player has closed it.</summary>
    public void End(bool isRewarded)
    {
        // The order matters to listeners: the reward comes after Displayed and before Hidden.
        Happened?.Invoke(new AdNews(AdEvent.Displayed, _showing));
        if (isRewarded)
            Happened?.Invoke(new AdNews(AdEvent.RewardReceived, _showing));
        Happened?.Invoke(new AdNews(AdEvent.Hidden, _showing));
    }

    public void SetUserId(string userId)
    {
    }

    public void SetTestDevices(IReadOnlyList<string> advertisingIds)
    {
    }

    public void CreateView(string adUnitId, bool isBanner)
    {
    }

    public void ShowView(string adUnitId, bool isShown)
    {
    }

    public void MoveView(string adUnitId, Vector2 place)
    {
    }

    public void SetViewWidth(string adUnitId, float width)
    {
    }
}
