using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Activities.Windows;
using Quillo.Game.App.Audio;
using Quillo.Game.Data;
using Quillo.Game.Level;
using Quillo.Game.Level.Windows;
using Quillo.Game.UI;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Activities.Endless;

/// <summary>The evening is over: how many cooks do worse, and whether it was a record.</summary>
public sealed class EndlessLevelCompletedUIController : EventWindow
{
    private const float SecondsOfCounting = 0.9f;

    protected override ActivityEntityBaseModel Event => Evening;

    private static EndlessActivityModel Evening => Manager<EndlessActivityModel>.Instance;

    public static void Open(LevelCollection level) =>
        (Manager<UIManager>.Instance.OpenCookingWindow("EndlessMode/EndlessLevelCompletedUI", UIWindowType.Normal) as EndlessLevelCompletedUIController)?.Init(level);

    public override bool OnBack()
    {
        GoHome();
        return true;
    }

    protected override void PrivateAwake() => BindEvent(Root + "Button", _ => GoHome());

    private static string Text(string key, int number) => Manager<LocalizationManager>.Instance.GetLocalizedStringWithFormat(key, $"{number}");

    private void Init(LevelCollection level)
    {
        var result = level.LevelResult;
        result.SendEvent(isFromQuit: false);
        level.GameUICtr.ResetComboUI();
        Manager<AudioManager>.Instance.StopAllMusic();
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.win);
        var share = Evening.Config!.GetBeatenShare(result.CurrentScore);
        GetItem(Root + "Board/Record")!.SetActive(Evening.SavaBestScore(result.CurrentScore));
        GetItem<Label>(Root + "Board/Beaten")!.Text = Text("&key.UI_evening_beaten", share);
        GetItem<Label>(Root + "Share/Text")!.Text = $"{share}%";
        GetItem<ProgressBar>(Root + "Share/Bar")!.Value = share / 100f;
        GetItem<Label>(Root + "Facts/Guests")!.Text = Text("&key.UI_evening_guests", result.ServeCustomerCount);
        GetItem<Label>(Root + "Facts/Waves")!.Text = Text("&key.UI_evening_waves", (level.GameUICtr as EndlessGameUIController)?.Waves ?? 0);
        GetItem<Label>(Root + "Facts/Combo")!.Text = Text("&key.UI_evening_combo", level.ComboMgr.MaxComboRecord);
        StartRoutine(CommonUtils.DoNumberJump(GetItem<Label>(Root + "Board/Score")!, 0, result.CurrentScore, SecondsOfCounting));
    }

    private static void GoHome()
    {
        Evening.IsBackFromLevel = true;
        LevelExit.GoHome(new EnterWorldParm());
    }
}
