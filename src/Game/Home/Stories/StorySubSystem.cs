using System.Globalization;
using Quillo.Engine;
using Quillo.Game.Data.Rows;
using Quillo.Game.Home.Guides;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Sdk.Storage.Records.Main;
using Quillo.Game.States;
using Quillo.Game.Systems;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Home.Stories;

/// <summary>
/// Tells short talks, each once for a save. Whatever happens to a talk, the game goes on behind it: who starts one hands
/// over what follows, and that always runs, once.
/// </summary>
public sealed class StorySubSystem : GlobalSystem<StorySubSystem>
{
    private Action? _onDialogExit;
    private int _currentStoryId;

    /// <summary>The home's window has made room for a talk.</summary>
    private bool _isHomeAside;

    /// <summary>Whether a talk is on the screen. Whatever takes its window away ends it, too.</summary>
    public bool IsShowing => UIStoryController.IsTelling;

    private static StorageDictionary<string, int> Finished =>
        Manager<StorageManager>.Instance.GetStorage<StorageMain>().DialogData.FinishedDialog;

    /// <summary>Starts a talk.</summary>
    /// <param name="id">Its first line.</param>
    /// <param name="onDialogExit">Runs when the talk has left the screen, or at once when there is none to show.</param>
    /// <returns>Whether it plays.</returns>
    public bool StartDialog(int id, Action? onDialogExit)
    {
        _onDialogExit = onDialogExit;
        if (IsNew(id) && TryShow(id))
            return true;
        GoOn();
        return false;
    }

    /// <summary>The same for the talk that belongs to an occasion, such as entering a level.</summary>
    public bool StartTamselStory(TamselStoryType occasion, string parameter, Action? onDialogExit) =>
        StartDialog(FindTamselStory(occasion, parameter), onDialogExit);

    public bool IfCanStartTamselStory(TamselStoryType occasion, string parameter) =>
        FindTamselStory(occasion, parameter) is > 0 and var story && !IsStoryFinished(story);

    /// <summary>Whether there is a talk that the player would hear now.</summary>
    public bool IsNew(int storyId) => storyId > 0 && Manager<NewcomerSwitch>.Instance.IsOn && !IsStoryFinished(storyId);

    public bool IsStoryFinished(int storyId) => Finished.ContainsKey(Key(storyId));

    /// <summary>The talk is over, or the player has heard enough: it never comes again.</summary>
    public void ExitStory()
    {
        if (!IsShowing)
            return;
        if (!IsStoryFinished(_currentStoryId))
            Finished[Key(_currentStoryId)] = _currentStoryId;
        UIStoryController.ExitStory(GoOn);
    }

    /// <summary>0 when there is none, or when it refers to one that the player has not heard.</summary>
    private int FindTamselStory(TamselStoryType occasion, string parameter) =>
        GlobalSystem<DataVisiter>.Instance.GetTableTamselStory((int)occasion, parameter) is { } row && (row.after == 0 || IsStoryFinished(row.after))
            ? row.storyid
            : 0;

    private static string Key(int storyId) => storyId.ToString(CultureInfo.InvariantCulture);

    private bool TryShow(int id)
    {
        var stage = Stage.Current;
        if (GlobalSystem<DataVisiter>.Instance.GetTableStory(id) is null)
        {
            stage.Log.Error($"There is no story {id}");
            return false;
        }

        _currentStoryId = id;
        if (IHomeWindow.Opened is not null)
        {
            _isHomeAside = true;
            Manager<UIManager>.Instance.CloseWindow(UINameConst.UIDecorationMain, destroy: false);
        }

        var isShown = false;
        stage.Guard(id, first => isShown = UIStoryController.StartStory(first));
        if (isShown)
            return true;
        Manager<UIManager>.Instance.CloseWindow(UINameConst.UIStory, destroy: true);
        return false;
    }

    private void GoOn()
    {
        var next = _onDialogExit;
        _onDialogExit = null;
        next?.Invoke();
        ReturnHome();
    }

    /// <summary>Whatever follows a talk, its player is not left without the home's buttons.</summary>
    private void ReturnHome()
    {
        if (!_isHomeAside || IsShowing)
            return;
        _isHomeAside = false;
        if (Main.Game is { IsLeaving: false } game && game.IsInHome() && IHomeWindow.Opened is null)
            Manager<UIManager>.Instance.OpenHomeWindow(UINameConst.UIDecorationMain);
    }
}
