/*
 * Refresh with a level builds a new model, lets SetMapInfo choose between the plain play button
 * and the one beside the video offer, and then passes the model to stars, targets, boosts and the
 * chosen button. Init must come first, because it creates these parts. Purchases reported by the
 * store repeat only the last step, with the same model and button. RefreshOffer keeps the model,
 * too, but chooses the button anew.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.UI;
using Quillo.Game.Ads;
using Quillo.Game.Data;
using Quillo.Game.Events;
using Quillo.Game.Level.Activities;
using Quillo.Game.Level.Host;
using Quillo.Game.Store;
using Quillo.Game.UI.Common;
using Quillo.Game.World;
using Quillo.Game.World.Restaurants;
using Quillo.Game.World.Upgrades;

namespace Quillo.Game.Level.Preparation;

/// <summary>
/// The panel from which a level is started. After some lost tries, a video is on offer that pays a surprise boost.
/// </summary>
public sealed class LevelStart2PlayStateView : Behaviour, IApplicationListener
{
    private SceneObject _offer = null!;
    private LevelStars _levelStars = null!;
    private LevelTargets _levelTargets = null!;
    private LevelPlayButton _playButton = null!;
    private LevelPlayButton? _playButtonAd;
    /// <summary>
    /// Null until a video is offered for the first time, hence the null checks in OnPause and
    /// OnFocus.
    /// </summary>
    private AdsButton? _adsButton;

    public LevelStartModel? LevelStartModel { get; private set; }

    public LevelBoosts LevelBoosts { get; private set; } = null!;

    /// <summary>The play button in use.</summary>
    public LevelPlayButton LevelPlayButton { get; private set; } = null!;

    public Button PlayButton => LevelPlayButton.PlayButton;

    /// <summary>Covers the window, so that nobody taps on.</summary>
    public SceneObject Mask { get; private set; } = null!;

    /// <param name="mask">What covers the window while nobody should tap on.</param>
    public void Init(SceneObject mask)
    {
        Mask = mask;
        _offer = Object.Find("__NonPaymentButtonGroup")!;
        _levelStars = new LevelStars(Object.Find("InformationGroup")!);
        _levelTargets = new LevelTargets(Object.Find("GameModeGroup")!);
        LevelBoosts = new LevelBoosts(Object.Find("UsePropsGroup")!) { TakesSurprise = true };
        LevelPlayButton = _playButton = new LevelPlayButton(Object.Find("PlayButton")!, isShowAdsPlay: false);
    }

    public void SetActive(bool active) => Object.SetActive(active);

    public void Refresh(LevelModel level)
    {
        LevelStartModel = new LevelStartModel(level, LevelStartModelType.Normal);
        // The button has to be chosen before the private Refresh, which fills only the one in use.
        // In reverse order, a newly chosen button would have no model and ignore taps.
        SetMapInfo(level.StaticData.LevelId);
        Refresh();
    }

    public bool LacksEnergy => LevelStartModel is { } model && CookingDataUtils.LacksEnergyFor(model.Row.LevelId);

    /// <summary>Whether a video is on offer may have changed.</summary>
    public void RefreshOffer()
    {
        if (LevelStartModel is not { } model)
            return;
        SetMapInfo(model.Row.LevelId);
        Refresh();
    }

    /// <summary>Starts the level as a tap would.</summary>
    public void Play() => LevelPlayButton.OnBtnPlay();

    public void OnPause(bool paused)
    {
        if (!paused)
            _adsButton?.OnReturn();
    }

    public void OnFocus(bool focused)
    {
        if (focused)
            _adsButton?.OnReturn();
    }

    /// <summary>
    /// The events may come before a level is set; Refresh then returns without touching anything.
    /// </summary>
    protected override void OnCreated() => Object.Hear(Refresh, StoreUIModel.BoostsBought, StoreUIModel.PurchaseEnded);

    /// <summary>
    /// All conditions must hold, and a waiting surprise boost ends the check before the ads are
    /// asked. With a config, the losses must reach Arg1: if that is 3, two losses give no offer and
    /// three do. Without a config, the number of losses doesn't matter.
    /// </summary>
    private static bool ShouldOfferVideo(int levelId)
    {
        const RewardedVideoPositionEnum Position = RewardedVideoPositionEnum.E_LevelStartOrRetry;
        return LevelPlayButton.Surprise is null
            && Manager<AdLogicManager>.Instance.ShouldShowRV(Position, withBI: true)
            && !BoostGuider.WillGuide()
            && !(Manager<GameStaticMemberManager>.Instance.IsRetryUINow && Manager<FCUpgradeGuider>.Instance.IsFailedGuideDue)
            && (Manager<AdLogicModel>.Instance.GetAdRewardConfig(Position) is not { } config || CommonUtils.LevelFailedTimes(levelId) >= config.Arg1);
    }

    private void Refresh()
    {
        if (LevelStartModel is not { } model)
            return;
        _levelStars.Refresh(model);
        _levelTargets.Refresh(model);
        LevelBoosts.Refresh(model);
        LevelPlayButton.Refresh(model, LevelBoosts.SelectedBoosts);
    }

    private void SetMapInfo(int levelId)
    {
        var isOffered = ShouldOfferVideo(levelId);
        _playButton.PlayButton.Object.SetActive(!isOffered);
        _offer.SetActive(isOffered);
        // The offer is built on first need and then reused. PlayButton in the next line reads this
        // choice, so the activity is shown on the visible button.
        LevelPlayButton = isOffered ? _playButtonAd ??= MakeOffer() : _playButton;
        ActivityUtils.ShowOnPlayButton(PlayButton.Object.Find("ActivityNode")!, levelId);
    }

    /// <summary>
    /// Must run once only: the canvas orders are raised relative to their present values, so a
    /// second run would raise them again.
    /// </summary>
    private LevelPlayButton MakeOffer()
    {
        var watch = _offer.Find("WatchButton")!;
        _adsButton = new AdsButton(watch, this);
        watch.Find("Mask")!.Get<Canvas>()!.Order += 1;
        watch.Find("vfx_star")!.Get<Canvas>()!.Order += 2;
        watch.Find("ItemGroup")!.Get<Canvas>()!.Order += 3;
        return new LevelPlayButton(_offer.Find("PlayButton")!, isShowAdsPlay: true);
    }
}
