using Quillo.Engine;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.UI;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Home.Guides;

/// <summary>
/// Points new players at what they have not used yet, one thing at a time. Whoever insists on tapping elsewhere or goes back
/// is rid of it.
/// </summary>
public sealed class WorldGuideManager
{
    /// <summary>Steps that are told in another way by now.</summary>
    private static readonly GuideStepEnum[] Retired =
    [
        GuideStepEnum.E_ReUnlockLv,
        GuideStepEnum.E_UnlockNewRestaurant,
        GuideStepEnum.E_LastKey2NewWorldUnlock,
        GuideStepEnum.E_NewWorldUnlock,
        GuideStepEnum.E_NewWorld1stRestaurant,
    ];

    private readonly HashSet<GuideStepEnum> _dismissed = [];
    private GuideOverlay? _overlay;
    private WorldGuideData? _shown;
    private Routine? _watch;

    public bool IsRunning => _shown is not null;

    /// <summary>What is being pointed at, or null.</summary>
    public GuideStepEnum? CurrentStep => _shown?.Step;

    /// <summary>The thing itself; null when nothing is pointed at.</summary>
    public SceneObject? Target => _shown?.Target;

    private static StorageList<int> Steps => Manager<StorageManager>.Instance.GetStorage<StorageCook>().GuiderStepArray;

    private static UIManager Windows => Manager<UIManager>.Instance;

    private GuideOverlay Overlay =>
        _overlay is { IsDestroyed: false } ? _overlay : _overlay = GuideOverlay.Make(OnTouchMaskEvent, OnDismissed);

    /// <summary>Shows a guide; false when it is finished, another one shows, or the player is leaving what it points at.</summary>
    public bool TryShowGuide(WorldGuideData data)
    {
        if (IsFinished(data.Step) || IsRunning || !(data.Target?.ActiveInTree ?? data.Look.CanTouchAnywhere))
            return false;
        if ((data.Target ?? data.Subject) is { } subject && !Windows.IsInReach(subject))
            return false;
        Stage.Current.Log.Info($"TryShowGuide Start guide step : {data.Step}");
        _shown = data;
        if (data.Target is { } target)
            target.GetAbove<ScrollView>()?.Hold(target);
        var tip = Manager<GameConfigManager>.Instance.TutorialConfigs.FirstOrDefault(row => row.Id == data.TutorialId);
        Overlay.Show(data.Target, data.HasArrow, tip?.Tips ?? "", data.Look);
        _watch = Stage.Current.Routines.Start(Watch(data));
        Report(data, Shown(data));
        return true;
    }

    public void HideGuide()
    {
        _shown = null;
        _watch?.Stop();
        _watch = null;
        if (_overlay is { IsDestroyed: false })
            _overlay.Hide();
    }

    public bool IsFinished(GuideStepEnum step) =>
        !Manager<NewcomerSwitch>.Instance.IsOn || Retired.Contains(step) || Steps.Contains((int)step);

    public void SaveStep(GuideStepEnum step)
    {
        if (!Steps.Contains((int)step))
            Steps.Add((int)step);
    }

    /// <summary>Whoever sends a guide away for the second time knows what it says.</summary>
    private void OnDismissed()
    {
        if (_shown is { Step: var step } && !_dismissed.Add(step))
            SaveStep(step);
        HideGuide();
    }

    private static GameEventType? Shown(WorldGuideData data) => (data.Step, data.SubStep) switch
    {
        (GuideStepEnum.E_SuperBoost, _) => GameEventType.GAME_EVENT_POP_ULTRA_COOKER_TUTORIAL,
        (GuideStepEnum.E_BoostStore, 1) => GameEventType.GAME_EVENT_FTE_POP_FREE_BOOSTS_TUTORIAL,
        (GuideStepEnum.E_BoostStore, 3) => GameEventType.GAME_EVENT_FTE_POP_BUY_BOOST_TUTORIAL,
        (GuideStepEnum.E_HourlyBonus, _) => GameEventType.GAME_EVENT_FTE_POP_CANDY_TUTORIAL,
        (GuideStepEnum.E_InstantBoost, _) => GameEventType.GAME_EVENT_POP_INSTANT_COOK_TUTORIAL,
        (GuideStepEnum.E_DoubleProfit, 1) => GameEventType.GAME_EVENT_POP_DOUBLE_PRICE_TUTORIAL,
        (GuideStepEnum.E_DoubleProfit, 2) => GameEventType.GAME_EVENT_POP_USE_BOOST_TO_PLAY,
        (GuideStepEnum.E_AddComboTime, _) => GameEventType.GAME_EVENT_POP_COMBO_BOOST_TUTORIAL,
        (GuideStepEnum.E_CollectFrag, _) => GameEventType.GAME_EVENT_FTE_POP_TIER2_TUTORIAL,
        _ => null,
    };

    private static GameEventType? Tapped(WorldGuideData data) => (data.Step, data.SubStep) switch
    {
        (GuideStepEnum.E_SuperBoost, _) => GameEventType.GAME_EVENT_POP_ULTRA_COOKER_TUTORIAL,
        (GuideStepEnum.E_BoostStore, 1) => GameEventType.GAME_EVENT_FTE_TAP_OPEN_SHOP,
        (GuideStepEnum.E_BoostStore, 2) => GameEventType.GAME_EVENT_FTE_TAP_SHOP_TAB_BOOST,
        (GuideStepEnum.E_BoostStore, 3) => GameEventType.GAME_EVENT_FTE_TAP_FREE_BUTTON_SHOP,
        (GuideStepEnum.E_HourlyBonus, _) => GameEventType.GAME_EVENT_FTE_TAP_CANDY_MAKER,
        _ => null,
    };

    private static void Report(WorldGuideData data, GameEventType? raised)
    {
        if (raised is not { } type)
            return;
        QuilloBI.SendGameEvent(type, data.Step == GuideStepEnum.E_SuperBoost ? data.Data1 : null);
    }

    /// <summary>
    /// A guide whose target has gone, or lies behind a window, has nothing more to say. Whoever has closed its window has sent it
    /// away.
    /// </summary>
    private IEnumerator<Wait?> Watch(WorldGuideData data)
    {
        // What asks for a tap waits for it.
        var end = data.HasArrow ? double.PositiveInfinity : Stage.Current.Time.Now + data.MaxWaitTime;
        while (Stage.Current.Time.Now < end)
        {
            yield return Wait.Frame;
            if ((data.Target ?? data.Subject) is not { } subject || Windows.IsInReach(subject))
                continue;
            _watch = null;
            if (subject is { IsDestroyed: false, ActiveInTree: true } && subject.GetAbove<UIWindow>() is not { IsLeaving: true })
                HideGuide();
            else
                OnDismissed();
            yield break;
        }

        if (data.IsSave)
            SaveStep(data.Step);
        _watch = null;
        HideGuide();
    }

    private void OnTouchMaskEvent(bool isInside)
    {
        if (_shown is not { } data)
            return;
        if (isInside || !data.ForceGuide || data.CallbackOutside is not null)
            Manager<AudioManager>.Instance.PlaySound(data.HasArrow ? SfxNameConst.button_s : SfxNameConst.sfx_tap_bubble);
        if (!isInside)
        {
            data.CallbackOutside?.Invoke();
            if (!data.ForceGuide)
                HideGuide();
            return;
        }

        // It goes first, for what the tap does may show the next guide.
        if (data.IsSave)
            SaveStep(data.Step);
        HideGuide();
        data.CallbackInside();
        Report(data, Tapped(data));
        data.PostCallback?.Invoke();
    }
}
