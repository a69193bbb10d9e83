/*
 * Fills a window with one cell for each enabled language and puts the chosen one into effect. A
 * tapped cell reports to ClickLanguageButton, which only moves the mark; the locale stays as it is
 * until OK leads to OnClickOk. That method stores the new locale and then has the current scene
 * built again.
 */
using Quillo.Engine;
using Quillo.Engine.Animation;
using Quillo.Game.Activities;
using Quillo.Game.Data.Languages;
using Quillo.Game.Home;
using Quillo.Game.Lobby.Window;
using Quillo.Game.Start.Scenes;
using Quillo.Game.States;
using Quillo.Game.States.Scenes;
using Quillo.Game.Systems;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Start.Languages;

/// <summary>Lets the player choose the language of the game. The cat says the same in all of them.</summary>
public sealed class ChooseLanguageController : UIWindowController
{
    private const string Panel = "ChooseLanguage";
    private const string CellUi = "UI/Cooking/Common/Language";

    /// <summary>
    /// The marked cell. It stays null while no enabled language matches the current locale and
    /// nothing is tapped, and OK then changes nothing.
    /// </summary>
    private LanguageItemController? _selectLanguage;

    private static LocalizationManager Language => Manager<LocalizationManager>.Instance;

    public void ClickLanguageButton(LanguageItemController item)
    {
        // The old mark goes first: when the marked cell is tapped again, both calls reach the same
        // item, and the reverse order would leave it unmarked.
        _selectLanguage?.SetState(false);
        item.SetState(true);
        _selectLanguage = item;
        GetItem<Animator>(Panel + "/Cat/Words")?.Play("speak");
    }

    protected override void PrivateAwake()
    {
        // Only this button hands OnClickOk to Leave; closing by the title drops the choice.
        BindEvent(Panel + "/OKtButton", _ => Leave(GetItem(Panel), OnClickOk));
        BindEvent(Panel + "/Title/close", _ => Leave(GetItem(Panel)));
    }

    protected override void OnOpenWindow()
    {
        UIDecorationMainController.Opened?.ShowRoomInfo(false);
        var content = GetItem(Panel + "/Scroll View/Viewport/Content")!;
        foreach (var language in Manager<LanguageModel>.Instance.GetCfg().Where(static language => language.IsEnabled))
        {
            var item = Stage.Templates.Make(CellUi, content)!.Add<LanguageItemController>();
            item.SetData(this, language);
            var isChosen = language.LKey == Language.GetCurrentLocale();
            item.SetState(isChosen);
            if (isChosen)
                _selectLanguage = item;
        }
    }

    protected override void OnCloseWindow(bool destroy) => UIDecorationMainController.Opened?.ShowRoomInfo(true);

    /// <summary>What is on the screen was written in the old language, and appears anew.</summary>
    private void OnClickOk()
    {
        if (_selectLanguage?.ItemData.LKey is not { } code || code == Language.GetCurrentLocale())
            return;
        // Both take the new code before any scene opens anew, since the texts are looked up while
        // it is built.
        Manager<LanguageModel>.Instance.SetLocale(code);
        Language.SetCurrentLocale(code);
        // Login and activity scenes have their own way to open anew; from any other, the player
        // enters the current room again.
        if (SceneFsm.Instance.GetCurrSceneType() == SceneType.Login)
            SceneFsmLogin.OpenAnew();
        else if (SceneFsm.Instance.CurrentScene is SceneFsmActivity scene)
            scene.OpenAnew();
        else
            Main.Game.ChangeState(StateTransaction.Instance(), static () => GlobalSystem<LevelManager>.Instance.EnterRoomLevel(GlobalSystem<LevelManager>.Instance.CurrentInRoomId));
    }
}
