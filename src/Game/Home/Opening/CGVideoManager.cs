/*
 * Plays the opening film with subtitles and sees that the game goes on afterwards. TryStartCG
 * decides whether to show it, and PreloadVideo builds the film's object and connects its events.
 * Once prepared, the film starts in PlayVideo, with the subtitles as a routine beside it. End,
 * error and skip all pass through Finish to StopVideo, which clears the shared fields and runs the
 * end callback.
 */
using Quillo.Engine;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Data.Rows.Settings;
using Quillo.Game.Home.Guides;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Home.Opening;

/// <summary>
/// Shows the opening film once, when the player first comes home. It can be skipped, and whatever becomes of it, the game
/// goes on behind it.
/// </summary>
public sealed class CGVideoManager
{
    private const string Template = "UI/Opening/UICGVideo";
    private const string Subtitles = "Export/CG/CGSubtitle.srt";
    private const float SecondsUntilSkip = 3;

    private SceneObject? _videoObject;
    private CutScene? _player;
    private Routine? _subtitleRoutine;
    private Action? _videoStartPlayCallback;
    private Action? _videoEndCallback;

    public bool IsVideoPlaying => _player is { IsPlaying: true };

    private static Stage Stage => Stage.Current;

    private static UIRoot Root => Manager<UIManager>.Instance.Root;

    private static SceneObject? BlackMask => Root.WorldRoot.Find("BlackMask");

    /// <summary>Shows the film, unless it has been shown.</summary>
    /// <param name="startAction">Runs when the film begins.</param>
    /// <param name="endAction">Runs once, after the film or in place of it.</param>
    public void TryStartCG(Action? startAction, Action? endAction)
    {
        // With the newcomer switch off, or a stored value such as the "false" written below,
        // endAction runs at once and startAction never does.
        if (!Manager<NewcomerSwitch>.Instance.IsOn || CookingDataUtils.GetStorageExtensionData(ColorExtensionDataKey.CanShowCG) is not ("" or "true"))
        {
            endAction?.Invoke();
            return;
        }

        // Stored before anything is loaded, so a film that fails or is broken off isn't tried
        // again at the next start.
        CookingDataUtils.SetStorageExtensionData(ColorExtensionDataKey.CanShowCG, "false");
        BlackMask?.SetActive(true);
        (_videoStartPlayCallback, _videoEndCallback) = (startAction, endAction);
        // The callbacks are already stored here, because on failure StopVideo has to lift the
        // black mask and run the end callback.
        if (!PreloadVideo())
        {
            StopVideo();
            return;
        }

        Manager<AudioManager>.Instance.StopAllMusic();
        Manager<AudioManager>.Instance.PlayMusic(SfxNameConst.bgm_opening);
        QuilloBI.SendGameEvent(GameEventType.GameEventFteAnimationStart, "1");
    }

    /// <summary>Takes everything away, and lets the game go on. A second call finds nothing to do.</summary>
    /// <param name="goesOn">False when the player leaves the home meanwhile: then nothing follows there.</param>
    public void StopVideo(bool goesOn = true)
    {
        // The field checks below let this run at any stage, even when PreloadVideo failed before
        // it made anything.
        BackEventManager.UnSubscribe(OnBack, priority: -1);
        _player?.Stop();
        _player = null;
        _subtitleRoutine?.Stop();
        _subtitleRoutine = null;
        _videoObject?.Destroy();
        _videoObject = null;
        BlackMask?.SetActive(false);
        // The fields are emptied before the callback runs. If the callback calls StopVideo again,
        // the end doesn't run twice, and if it starts something new, its callbacks aren't wiped.
        var end = _videoEndCallback;
        (_videoStartPlayCallback, _videoEndCallback) = (null, null);
        if (goesOn)
            end?.Invoke();
    }

    /// <summary>
    /// The back key skips only once the skip button is visible. Before that the press has no effect
    /// here, yet the answer is still true.
    /// </summary>
    private bool OnBack()
    {
        if (_videoObject?.Find("SkipButton") is { ActiveSelf: true })
            OnBtnSkip();
        return true;
    }

    private bool PreloadVideo()
    {
        if (Stage.Templates.Make(Template, Root.Root) is not { } video || video.GetInTree<CutScene>() is not { } player)
            return false;
        (_videoObject, _player) = (video, player);
        var skip = video.Find("SkipButton")!;
        skip.Get<Button>()!.Listen(OnBtnSkip);
        // For the first three seconds nothing turns the button on, and OnBack relies on that to
        // hold back an early skip.
        video.After(SecondsUntilSkip, () => skip.SetActive(true));
        BackEventManager.Subscribe(OnBack, priority: -1, nameof(CGVideoManager));

        // The handlers are attached before Prepare is called, so that no event it raises can be
        // missed.
        player.PrepareCompleted += PlayVideo;
        player.Started += OnStarted;
        player.LoopPointReached += () => Finish(GameEventType.GameEventFteAnimationFinished);
        player.ErrorReceived += message =>
        {
            Stage.Log.Error("VideoErrorReceived:" + message);
            Finish(GameEventType.GameEventFteAnimationFailed);
        };
        player.Prepare();
        return true;
    }

    private void PlayVideo()
    {
        // Preparation may end after StopVideo has cleared the fields, or be reported while the
        // film already plays; both cases are ignored.
        if (_player is not { IsPlaying: false } player || _videoObject is not { } video)
            return;
        player.Play();
        // Without a readable subtitle file the film simply plays on without text.
        if (Stage.Assets.ReadText(Subtitles) is not { } subtitles)
            return;
        var displayer = new CGSubtitleDisplayer(subtitles, video.Find("Text1")!.Get<Label>()!, video.Find("Text2")!.Get<Label>()!);
        // The routine is kept because it runs on the root, not on the film's object, and StopVideo
        // must stop it before the labels are destroyed.
        _subtitleRoutine = Root.StartRoutine(displayer.Begin());
    }

    private void OnStarted()
    {
        var start = _videoStartPlayCallback;
        // Cleared before the call, so a repeated Started event can't run the start callback a
        // second time.
        _videoStartPlayCallback = null;
        start?.Invoke();
    }

    private void OnBtnSkip() => Finish(GameEventType.GameEventFteAnimationSkip);

    private void Finish(GameEventType how)
    {
        // The event is sent first, as StopVideo runs the end callback and whatever that sets off.
        QuilloBI.SendGameEvent(how);
        StopVideo();
    }
}
