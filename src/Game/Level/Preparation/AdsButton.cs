/*
 * Offers a rewarded video on the panel before a level and turns it into a boost. A tap shows the
 * video, Pay draws the boost into LevelPlayButton.Surprise, and OnVideoEnded hands it to the panel
 * and starts the routine that unpacks it and plays the level. OnAdsFinished relies on Pay having
 * drawn before it runs.
 */
using Quillo.Engine;
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.UI;
using Quillo.Game.Ads;
using Quillo.Game.Ads.Monitors;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Offers.Energy;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Common;
using Quillo.Game.Wallets;
using Quillo.Game.World;

namespace Quillo.Game.Level.Preparation;

/// <summary>Plays a video, which pays a surprise boost. Then the level starts by itself.</summary>
public sealed class AdsButton
{
    /// <summary>
    /// Its member name is also sent as text to the monitor and in the tap event, so renaming the
    /// member changes what is reported.
    /// </summary>
    private const RewardedVideoPositionEnum Position = RewardedVideoPositionEnum.E_LevelStartOrRetry;
    /// <summary>
    /// Counts for a boost outside Surprises, and for every boost when the configured weights are
    /// missing or too few.
    /// </summary>
    private const int UsualWeight = 100;
    private const float SecondsOfUnpacking = 1.8f;
    /// <summary>
    /// Counted from the start and includes the unpacking: 1.8 s, then 2.2 s more.
    /// </summary>
    private const float SecondsOfSurprise = 4;

    /// <summary>
    /// The order is part of the data: the configured weight at an index belongs to the boost at the
    /// same index. Reordering shifts the odds.
    /// </summary>
    private static readonly BoostTypeEnum[] Surprises =
    [
        BoostTypeEnum.E_SupperCook,
        BoostTypeEnum.E_DoubleProfit,
        BoostTypeEnum.E_InstantCook,
        BoostTypeEnum.E_AddComboTime,
        BoostTypeEnum.E_InfinityMagicCandy,
    ];

    private readonly SceneObject _button;
    private readonly LevelStart2PlayStateView _panel;
    /// <summary>
    /// Set by Pay and not cleared again, so that OnReturn leaves the buttons locked while the level
    /// is about to start.
    /// </summary>
    private bool _isEarned;

    public AdsButton(SceneObject button, LevelStart2PlayStateView panel)
    {
        _button = button;
        _panel = panel;
        button.Get<Button>()!.Listen(OnAdsClick);
        AdRewardedVideoPlacementMonitor.Bind(button, $"{Position}");
    }

    private Image Icon => _button.Find("ItemGroup/__RewardIcon")!.Get<Image>()!;

    /// <summary>The player is back in the game: without a surprise to come, all can be tapped again.</summary>
    public void OnReturn()
    {
        if (!_isEarned)
            SetEnabled(true);
    }

    /// <summary>Draws a boost by the weights that hold for this player.</summary>
    public static BoostTypeEnum TryRandomBoost(IReadOnlyList<BoostTypeEnum> boosts)
    {
        var weights = Manager<AdLogicModel>.Instance.GetAdRewardConfig(Position)?.BonusWeight;
        var ends = new OrderedDictionary<BoostTypeEnum, int>();
        var total = 0;
        foreach (var boost in boosts)
        {
            var place = Array.IndexOf(Surprises, boost);
            total += weights?.Count >= Surprises.Length && place >= 0 ? weights[place] : UsualWeight;
            // Stores running totals: weights of 100, 50 and 30 become 100, 150 and 180, so each
            // boost owns a stretch as long as its weight.
            ends[boost] = total;
        }

        // Weights may add up to 0; the range given to Next stays at least 1.
        var drawn = Stage.Current.Random.Next(Math.Max(1, total));
        foreach (var (boost, end) in ends)
        {
            if (end >= drawn)
                return boost;
        }

        return boosts[Stage.Current.Random.Next(boosts.Count)];
    }

    private void OnAdsClick()
    {
        if (Manager<GameStaticMemberManager>.Instance.IsRetryUINow)
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_REWARD_VIDEO_TAP, $"{Position}");
        // Without energy the level could not start after the video, so energy is offered instead.
        if (EnergyUtils.IsEnergyEmpty)
            BuyEnergyController.Open();
        else if (Manager<AdLogicManager>.Instance.TryShowRewardedVideo(Position, OnVideoEnded, Pay))
            SetEnabled(false);
        else
            _panel.RefreshOffer();
    }

    private void OnVideoEnded(bool isWatched, string details)
    {
        // The panel may be gone when the video ends; then there is nothing left to show or start.
        if (_panel.IsDestroyed)
            return;
        // After a watched video both buttons stay locked, as StartGame plays the level itself.
        SetEnabled(!isWatched);
        if (isWatched)
            OnAdsFinished();
        else
            _panel.RefreshOffer();
    }

    private void Pay()
    {
        _isEarned = true;
        var active = _panel.LevelPlayButton.GetActivedBoosts();
        var others = Surprises.Except(active).Where(boost => BoostModel.IsUseful(boost, _panel.LevelStartModel!.Row)).ToList();
        // When nothing else is left, an active boost is drawn again. That list cannot be empty
        // then: E_SupperCook is useful in any level, so it drops out of the others only by being
        // active.
        LevelPlayButton.Surprise = TryRandomBoost(others.Count == 0 ? active : others);
    }

    private void SetEnabled(bool isEnabled)
    {
        _button.Get<Button>()!.Interactable = isEnabled;
        _panel.PlayButton.Interactable = isEnabled;
    }

    private void OnAdsFinished()
    {
        if (LevelPlayButton.Surprise is not { } boost)
            return;
        _panel.LevelPlayButton.BoostIdByAds = boost;
        QuilloBI.SendGameEvent(
            Manager<GameStaticMemberManager>.Instance.IsRetryUINow
                ? GameEventType.GAME_EVENT_LEVEL_FAIL_TAPBUTTON_AD
                : GameEventType.GAME_EVENT_LEVEL_PLAY_AD,
            $"{(int)boost}");
        ShowSurprise(boost);
        _panel.StartRoutine(StartGame(boost));
    }

    private void ShowSurprise(BoostTypeEnum boost)
    {
        // A boost without a configuration row keeps the old icon, but animation and sound still
        // play.
        if (Manager<GameConfigManager>.Instance.BoostConfigs.FirstOrDefault(row => row.Id == (int)boost) is { } row)
        {
            Icon.Sprite =
                Stage.Current.Assets.Sprite("UIStore/" + row.Image, nameof(AdsButton));
        }

        _button.Get<Animator>()!.Play("WatchButtonItem_appear");
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.sfx_ads_play);
    }

    private IEnumerator<Wait?> StartGame(BoostTypeEnum boost)
    {
        // Stays shown through both waits and goes only after Play.
        _panel.Mask.SetActive(true);
        yield return Wait.Seconds(SecondsOfUnpacking);
        _panel.LevelBoosts.Receive(boost, Icon);
        yield return Wait.Seconds(SecondsOfSurprise - SecondsOfUnpacking);

        // Endless energy may have ended meanwhile. The boost waits until the player has some.
        _panel.PlayButton.Interactable = _panel.LacksEnergy;
        _panel.Play();
        _panel.Mask.SetActive(false);
    }
}
