/*
 * Lets the player pick boosts and start an evening, and explains the rules behind three icons. A
 * tap on play first makes sure that the event still runs, then either starts at once or asks for
 * diamonds when no free evening is left. Both ways end in Play, which gives the chosen boosts to
 * the model.
 */
using Quillo.Engine.Objects;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Languages;
using Quillo.Game.Level.Preparation;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Tips;
using Quillo.Game.UI.Windows;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Activities.Endless;

/// <summary>What ends an evening, and what the player takes along.</summary>
public sealed class EndlessStartUIController : EventWindow
{
    private LevelBoosts _boosts = null!;

    protected override ActivityEntityBaseModel Event => Evening;

    private static EndlessActivityModel Evening => Manager<EndlessActivityModel>.Instance;

    protected override void PrivateAwake()
    {
        // The board has closed to make way for this window, so it has to be opened again
        // afterwards.
        Closed = static () => Evening.OpenBoard(showRanks: false);
        BindEvent(Root + "Close", _ => Close());
        BindEvent(Root + "Button", _ => OnClickPlay());
        BindEvent(Root + "Rules/Burnt", static icon => Explain(icon, "&key.UI_target_goal_no_burn"));
        BindEvent(Root + "Rules/Thrown", static icon => Explain(icon, "&key.UI_target_goal_no_throw_away"));
        BindEvent(Root + "Rules/Left", static icon => Explain(icon, "&key.UI_target_goal_no_customer_leave"));
        _boosts = new LevelBoosts(GetItem(Root + "Boost")!);
    }

    protected override void OnOpenWindow()
    {
        Evening.Report(OpsEventAction.PopLevelEntry, EndlessActivityEnergyModel.IsEnergyEmpty ? "cooldown" : "ready");
        OnReloadWindow();
        LeaveWithEvent(static () => Evening.TellWhenOver());
    }

    /// <summary>The player may have bought boosts.</summary>
    protected override void OnReloadWindow()
    {
        // Boosts are offered for the level whose kitchen the evening uses. Without a config for
        // that id, they stay as they were.
        if (CommonUtils.GetLevelCfgByLevelId(Evening.LevelConfig!.UnlockStatusLevelId) is { } level)
            _boosts.Refresh(new LevelStartModel(new LevelModel(level), LevelStartModelType.Challenge));
    }

    private static void Explain(SceneObject icon, string rule) =>
        (Manager<UIManager>.Instance.OpenCookingWindow("Common/TipBox", UIWindowType.PopupTip) as TipBoxController)?.ShowTipMsg(Texts.Get(rule), icon);

    private void OnClickPlay()
    {
        Evening.Report(OpsEventAction.PopLevelPlay);
        // Asked again at the tap, because the event may have ended while the window was open.
        // Nothing is spent or started then.
        if (Evening.TellWhenOver())
            return;
        // Play is only handed over here: if the diamond window closes without consent, no evening
        // starts.
        if (EndlessActivityEnergyModel.IsEnergyEmpty)
            EndlessSpendDiamondsController.Open(Play);
        else
            Play();
    }

    /// <summary>
    /// The boosts are gathered at this moment, so changes up to the start count. IsPlaying takes
    /// the answer of Evening.Play instead of assuming that it worked.
    /// </summary>
    private void Play() => IsPlaying = Evening.Play([.. _boosts.SelectedBoosts]);
}
