/*
 * A tap on the button goes through OnBtnPlay, which opens the energy window, restarts a lost level
 * by an event, or enters the level by a switch to cooking. Both starts hand over the chosen boosts
 * and the saved surprise boost, and note in the analytics record whether a video was on offer.
 * Refresh must have supplied a model first, since a tap does nothing without one. The surprise
 * lives in the save, so all instances share it, while model and selection belong to the single
 * button.
 */
using System.Numerics;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Events;
using Quillo.Game.Home.Guides;
using Quillo.Game.Level.Activities;
using Quillo.Game.Level.Choice;
using Quillo.Game.Level.Events;
using Quillo.Game.Level.Host;
using Quillo.Game.Offers.Energy;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Effects;
using Quillo.Game.Wallets;
using Quillo.Game.World;

namespace Quillo.Game.Level.Preparation;

/// <summary>Starts the level of the panel, or starts a lost one over that waits behind the window.</summary>
public sealed class LevelPlayButton
{
    private const float EnergySeconds = 0.25f;
    private const float EnergyScale = 1.2f;
    private const float EnergyShake = 0.5f;

    /// <summary>Seen from the button, on the upper right, where the curtain comes last.</summary>
    private static readonly Vector2 EnergyStart = new(240, 420);

    private LevelStartModel? _model;
    private IReadOnlyList<BoostTypeEnum> _selectedBoosts = [];

    /// <param name="button">The object of the button.</param>
    /// <param name="isShowAdsPlay">Whether a video is on offer beside it.</param>
    public LevelPlayButton(SceneObject button, bool isShowAdsPlay)
    {
        IsShowAdsPlay = isShowAdsPlay;
        PlayButton = button.Get<Button>()!;
        PlayButton.Listen(OnBtnPlay);
        if (Manager<FSModel>.Instance.IsInFSHome)
            button.Find("Bolt")!.Get<Image>()!.Sprite = button.Stage.Assets.Sprite("UIIconAll/icon_currency_fsenergy", nameof(LevelPlayButton));
        // The price is written again by the clock and not just by Refresh, because IsFree can
        // change while the panel stays open.
        Manager<SecondClock>.Instance.Follow(button, ShowPrice);
    }

    public Button PlayButton { get; }

    public bool IsShowAdsPlay { get; }

    /// <summary>The boost that a video has paid.</summary>
    public BoostTypeEnum BoostIdByAds { get; set; }

    /// <summary>The boost that a video has paid, and that no level has used yet. It costs nothing in the next one.</summary>
    public static BoostTypeEnum? Surprise
    {
        // The save holds 0 for "none": setting null writes 0, and reading 0 or less gives null.
        get => Save.SurpriseBoost > 0 ? (BoostTypeEnum)Save.SurpriseBoost : null;
        set => Save.SurpriseBoost = (int)(value ?? 0);
    }

    private static StorageCook Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    public void Refresh(LevelStartModel model, IReadOnlyList<BoostTypeEnum> selectedBoosts)
    {
        _model = model;
        // This keeps the caller's list, not a copy. LevelBoosts changes its list in place on each
        // tap, so GetActivedBoosts sees choices made after this call; a copy would miss them.
        _selectedBoosts = selectedBoosts;
        PlayButton.Interactable = true;
        ShowPrice();
    }

    /// <summary>What the player has switched on, and what events add.</summary>
    public List<BoostTypeEnum> GetActivedBoosts() =>
    [
        .. _selectedBoosts,
        .. ActivityUtils.GetActivedBuffs(),
    ];

    public void OnBtnPlay()
    {
        if (_model?.Row.LevelId is not { } levelId)
            return;
        if (CookingDataUtils.LacksEnergyFor(levelId))
            BuyEnergyController.Open();
        else if (Manager<GameStaticMemberManager>.Instance.IsRetryUINow)
            PlayAgain(levelId);
        else
            Play(levelId);

        // This runs after whichever branch was taken, even if only the energy window opened. The
        // cast needs the guide steps of these two levels to have the same numbers as the levels.
        if (levelId is LevelIds.Second or LevelIds.Third && !Manager<WorldGuideManager>.Instance.IsFinished((GuideStepEnum)levelId))
            Manager<WorldGuideManager>.Instance.SaveStep((GuideStepEnum)levelId);
    }

    /// <summary>
    /// Before the first Refresh there is no model, so only unlimited energy makes the price 0.
    /// </summary>
    private bool IsFree => EnergyUtils.IsEnergyUnlimited || (_model is { } model && !CookingDataUtils.CostsEnergy(model.Row.LevelId));

    private void ShowPrice() => PlayButton.Object.Find("Energy")!.Get<Label>()!.Text = IsFree ? "0" : "1";

    /// <summary>
    /// The retry flag is cleared first, so that later taps and checks no longer take the panel for
    /// a retry. The offer is reported after EnterLevel, into the LevelInfo that the manager holds
    /// by then.
    /// </summary>
    private void PlayAgain(int levelId)
    {
        Manager<GameStaticMemberManager>.Instance.IsRetryUINow = false;
        Manager<EventDispatcher>.Instance.DispatchEvent(new CloseLevelPropertyEvent());
        Manager<GameBIManager>.Instance.EnterLevel(levelId, isRetry: true);
        ReportOffer().BoostRetryShowAd = IsShowAdsPlay;
        Manager<GameEventDispatcher>.Instance.Dispatch<IReadOnlyList<BoostTypeEnum>, IReadOnlyList<BoostTypeEnum>>(
            GameEventConst.C_GameReset, GetActivedBoosts(), TakeSurprise());
    }

    private void Play(int levelId)
    {
        // Play itself is passed on as the way to continue. Nothing has been reported, animated or
        // taken from the save up to here, so a second run repeats no side effect.
        if (CookingDataUtils.LacksFilesFor(levelId, () => Play(levelId)))
            return;
        ShowEnergy();
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_LEVEL_ENTRY_PLAY, $"{levelId}");
        Manager<GameBIManager>.Instance.EnterLevel(levelId, isRetry: false);
        ReportOffer().BoostStartShowAd = IsShowAdsPlay;
        CookingDataUtils.SwitchToCooking(new EnterGameParm
        {
            LevelID = levelId,
            BoostIds = GetActivedBoosts(),
            FreeBoostIds = TakeSurprise(),
        });
    }

    /// <summary>One that changes nothing in this level waits for another.</summary>
    private List<BoostTypeEnum> TakeSurprise()
    {
        // Taking the boost also clears it in the save, so this may be called just once per start.
        // A boost that is not useful here stays saved, and the level gets an empty list.
        if (Surprise is not { } boost || !BoostModel.IsUseful(boost, _model!.Row))
            return [];
        Surprise = null;
        return [boost];
    }

    /// <summary>What the level costs flies into the button, while the curtain is on its way.</summary>
    private void ShowEnergy()
    {
        if (IsFree)
            return;
        var bolt = PlayButton.Object.Find("Bolt")!;
        // EnergyStart is an offset in the space of the bolt, turned into a world position because
        // the flight is given world positions. The shake is passed as the callback of the flight.
        Manager<EffectManager>.Instance.FlySprite(
            EffectManager.GetCurrencySprite(RewardType.Energy),
            bolt.Transform.ToWorld(EnergyStart),
            bolt.Transform.Position,
            EnergySeconds,
            objNum: 1,
            () => bolt.Transform.ShakeScale(EnergyShake, EnergySeconds),
            EnergyScale);
    }

    /// <summary>
    /// Fills in what both kinds of start share and returns the record, so that the caller can set
    /// its own flag, for a start or for a retry. With BoostIdByAds at its default of 0, no boost
    /// counts as used.
    /// </summary>
    private LevelInfo ReportOffer()
    {
        var info = Manager<GameBIManager>.Instance.LevelInfo;
        info.BoostIdAd = (int)BoostIdByAds;
        info.BoostUseAd = BoostIdByAds > 0;
        return info;
    }
}
