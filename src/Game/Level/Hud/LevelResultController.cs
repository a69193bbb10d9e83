/*
 * Shows one window over a halted level that is won, lost or paused. Open and OpenPause are the
 * ways in: both let Show open the window and hand it the level, then let Fill set the texts and
 * pick the buttons. PrivateAwake ties the buttons to the ways out: resume, play again, next level
 * or home. The pause flag is set before Fill, because Fill reads it, and later decides what the
 * back key does and whether leaving still has to send the result.
 */
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.App.Audio;
using Quillo.Game.Level.Events;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Pool;
using Quillo.Game.Level.Rules;
using Quillo.Game.UI;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;
using Quillo.Game.World.Energy;
using Quillo.Game.World.Wallets;

namespace Quillo.Game.Level.Hud;

/// <summary>A notice over a level that stands still: it is won, lost or paused, and the player chooses how to go on.</summary>
public sealed class LevelResultController : UIWindowController
{
    private const string Notice = "LevelResult/";

    private static readonly string[] MainButtons = ["NextButton", "RetryButton", "ResumeButton"];

    private LevelCollection _level = null!;
    private bool _isPause;
    /// <summary>
    /// After an ended level this is what LevelRoad.Finish returned; after a pause it stays a plain
    /// new one. Leave passes it on either way.
    /// </summary>
    private EnterWorldParm _parm = new();

    /// <summary>The level has ended.</summary>
    public static void Open(LevelCollection level)
    {
        var result = level.LevelResult;
        result.SendEvent(isFromQuit: false);
        var parm = LevelRoad.Finish(result);
        Manager<GameItemPool>.Instance.HideAll();
        Manager<AudioManager>.Instance.PlaySound(result.IsSuccess ? SfxNameConst.win : SfxNameConst.lose);
        // The result is already sent and finished here, so without a window only the notice is
        // missing.
        if (Show(level) is not { } window)
            return;
        window._parm = parm;
        window.Fill(
            result.IsSuccess ? "UI_level_won" : "UI_level_failed",
            result.IsSuccess ? "" : ReasonOf(result.TriggeredFailedType),
            result.IsSuccess ? "NextButton" : "RetryButton");
    }

    /// <summary>The player wants a break.</summary>
    public static void OpenPause(LevelCollection level)
    {
        Manager<GameEventDispatcher>.Instance.Dispatch(GameEventConst.C_GamePause);
        if (Show(level) is not { } window)
            return;
        window._isPause = true;
        window.Fill("UI_level_paused", "", "ResumeButton");
    }

    /// <summary>
    /// Back resumes a paused level. On an ended level it does nothing but return true, so the
    /// player has to choose a button.
    /// </summary>
    public override bool OnBack()
    {
        if (_isPause)
            GoOn();
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent(Notice + "Buttons/HomeButton", _ => Leave());
        BindEvent(Notice + "Buttons/AgainButton", _ => PlayAgain());
        BindEvent(Notice + "Buttons/RetryButton", _ => PlayAgain());
        BindEvent(Notice + "Buttons/NextButton", _ => GoToNextLevel());
        BindEvent(Notice + "Buttons/ResumeButton", _ => GoOn());
    }

    private static LevelResultController? Show(LevelCollection level)
    {
        var window = Manager<UIManager>.Instance.OpenCookingWindow<LevelResultController>("Common/LevelResult", UIWindowType.Normal);
        if (window is not null)
            window._level = level;
        return window;
    }

    private static string ReasonOf(GameFailedTypeEnum mistake) => mistake switch
    {
        GameFailedTypeEnum.E_Drop => "UI_level_failed_thrown",
        GameFailedTypeEnum.E_Burnt => "UI_level_failed_burnt",
        GameFailedTypeEnum.E_Leave => "UI_level_failed_leave",
        _ => "UI_level_failed_target",
    };

    private void Fill(string title, string text, string mainButton)
    {
        var result = _level.LevelResult;
        GetItem<Label>(Notice + "Title/Text")!.Text = "&key." + title;
        // An empty text, as after a win or in a pause, hides the label instead of showing a bare
        // key prefix.
        GetItem(Notice + "Text")!.SetActive(text.Length > 0);
        if (text.Length > 0)
            GetItem<Label>(Notice + "Text")!.Text = "&key." + text;
        GetItem<Label>(Notice + "Score/Text")!.Text = $"{result.CurrentScore:N0}/{result.NeedScore:N0}";
        // A pause never shows stars or coins, even if the score already counts as a success.
        var isWon = result.IsSuccess && !_isPause;
        GetItem(Notice + "Stars")!.SetActive(isWon);
        // Lights the stars up to the sub-level: for 2, the first and second are on and the third
        // is off.
        for (var star = 1; star <= 3; star++)
            GetItem($"{Notice}Stars/Star{star}/Star")!.SetActive(star <= CommonUtils.GetSubLevelFromLevelId(_level.LevelId));
        GetItem(Notice + "Coins")!.SetActive(isWon);
        GetItem(Notice + "Break")!.SetActive(_isPause);
        if (isWon)
            GetItem<RollingNumber>(Notice + "Coins")!.Value = result.RewardCoins;
        // AgainButton and RetryButton both call PlayAgain, so only one of them is shown at a time.
        GetItem(Notice + "Buttons/AgainButton")!.SetActive(mainButton != "RetryButton");
        foreach (var button in MainButtons)
            GetItem(Notice + "Buttons/" + button)!.SetActive(button == mainButton);
    }

    private void GoOn()
    {
        CloseWindowWithinUIMgr(destroy: true);
        Manager<GameEventDispatcher>.Instance.Dispatch(GameEventConst.C_GameResume);
    }

    private void PlayAgain()
    {
        // Without energy the notice stays open behind the offer, so the player can press the
        // button again afterwards.
        if (EnergyUtils.IsEnergyEmpty)
        {
            BuyEnergyController.Open();
            return;
        }

        CloseWindowWithinUIMgr(destroy: true);
        Manager<GameBIManager>.Instance.EnterLevel(_level.LevelId, isRetry: true);
        // The restart begins with no chosen boosts, while the free ones of this level are handed
        // over again.
        Manager<GameEventDispatcher>.Instance.Dispatch<IReadOnlyList<BoostTypeEnum>, IReadOnlyList<BoostTypeEnum>>(
            GameEventConst.C_GameReset, [], _level.FreeBoostIds);
    }

    private void Leave()
    {
        // Open has already sent the result of an ended level; only a paused one is sent here,
        // marked as quit.
        if (_isPause)
            _level.LevelResult.SendEvent(isFromQuit: true);
        Manager<ClientMgr>.Instance.BeforeEnterWorld(_parm);
    }

    private void GoToNextLevel()
    {
        // Must be set before Leave, which hands the same object to the world.
        _parm.RecommendLevel = true;
        Leave();
    }
}
