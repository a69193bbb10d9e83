/*
 * Turns messages from the SDK and the storage into confirm windows, all opened through Tell.
 * Confirm events are heard from creation on, storage notices only once a scene other than Non or
 * Loading is current.
 */
using Quillo.Engine.Objects;
using Quillo.Engine.Preferences;
using Quillo.Engine.Routines;
using Quillo.Game.App.Scenes;
using Quillo.Game.Data;
using Quillo.Game.Sdk.Core;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.UI;
using Quillo.Game.UI.Notices;

namespace Quillo.Game.App;

/// <summary>Shows the player what the parts below the game have to say.</summary>
public sealed class SDKEventsHandler : Behaviour
{
    protected override void OnCreated()
    {
        // The object outlives scene changes, and its subscriptions with it.
        Object.IsLasting = true;
        Manager<EventManager>.Instance.Subscribe<ConfirmWindowEvent>(static raised => Tell(raised.DescString));
    }

    protected override void OnFirstFrame() => StartRoutine(ListenToSave());

    /// <summary>What is told before the first scene is there would lie below it.</summary>
    private IEnumerator<Wait?> ListenToSave()
    {
        yield return Wait.Until(static () => SceneFsm.Instance.GetCurrSceneType() is not (SceneType.Non or SceneType.Loading));
        Manager<StorageManager>.Instance.Noticed += TellOfSave;
    }

    /// <summary>
    /// The log gets the notice's own message, the player a localized text. A problem without a case
    /// of its own is told as a save that cannot be written.
    /// </summary>
    private void TellOfSave(PreferenceNotice notice)
    {
        Stage.Log.Warn(notice.Message);
        Tell(Manager<LocalizationManager>.Instance.GetLocalizedString(notice.Problem switch
        {
            PreferenceProblem.Unreadable => "&key.UI_save_unreadable",
            PreferenceProblem.DiskFull => "&key.UI_save_disk_full",
            _ => "&key.UI_save_not_writable",
        }));
    }

    private static void Tell(string text) => CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = text });
}
