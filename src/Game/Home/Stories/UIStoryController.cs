/*
 * Tells one talk as a chain of table lines. StartStory opens the window and Show puts up the first
 * line, either as a StoryMovie scene or as a dialog with its background. A tap, auto play or the
 * end of a scene leads to TryNext, which follows next_id to the end of the chain. Then, or on
 * Skip, StorySubSystem notes the talk as finished and calls the static ExitStory, whose routine
 * PlayEnd closes the window and runs what follows. _currentStoryConfig tells whether a talk is on,
 * and _transition holds the routine whose clips are playing.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Data.Languages;
using Quillo.Game.Data.Rows;
using Quillo.Game.Data.Rows.Settings;
using Quillo.Game.Data.Rows.Story;
using Quillo.Game.Home.Guides;
using Quillo.Game.Sounds;
using Quillo.Game.Systems;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Home.Stories;

/// <summary>Shows a talk line by line: who speaks stands on the left or the right, and a tap goes on.</summary>
public sealed class UIStoryController : UIWindowController, IUpdate
{
    /// <summary>No line goes on by itself sooner.</summary>
    private const float AutoPlayDuration = 3;

    private const float SecondsToLookUp = 1;
    private const float ReadingSecondsPerLetter = 0.065f;

    /// <summary>Chinese, Japanese and Korean say more with each.</summary>
    private const float ReadingSecondsPerWideLetter = 0.17f;
    private const char FirstWideLetter = '\u2e80';
    private const float SecondsPerLetter = 0.045f;
    private const int TalkTrack = 2;

    /// <summary>
    /// Set by Show and null from End on, so that IsTelling turns false before the closing clips
    /// have played.
    /// </summary>
    private TableStory? _currentStoryConfig;
    private Animator _motion = null!;
    private Toggle _autoPlay = null!;
    private StoryMovie _movie = null!;
    private Figure? _speaker;
    private float _autoPlayTick;
    private float _readingSeconds;
    private float _talking;
    /// <summary>
    /// -1 while there is nothing for Skip to stop.
    /// </summary>
    private int _phoneSoundId = -1;
    /// <summary>
    /// Holds auto play back on a letter until the player taps.
    /// </summary>
    private bool _jumpingLetterNow;
    private Routine? _transition;

    /// <summary>A line comes or the window goes; taps wait.</summary>
    private bool IsAnimating => _transition is { IsDone: false };

    private static DataVisiter Tables => GlobalSystem<DataVisiter>.Instance;

    private static AudioManager Audio => Manager<AudioManager>.Instance;

    /// <summary>
    /// The window is only hidden between talks, so finding it is not enough: it must be open, too.
    /// </summary>
    private static UIStoryController? Opened =>
        Manager<UIManager>.Instance.GetOpenedWindow<UIStoryController>() is { IsOpen: true } window ? window : null;

    /// <summary>A talk is on the screen, and not over yet.</summary>
    public static bool IsTelling => Opened?._currentStoryConfig is not null;

    /// <summary>Opens the window on the first line; false when it can't be shown.</summary>
    public static bool StartStory(int id)
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FTE_STORY_ROOM_START, $"{id}");
        if (Manager<UIManager>.Instance.OpenHomeWindow(UINameConst.UIStory) is not UIStoryController window)
            return false;

        // It stays from talk to talk, and a level may have put its own buttons in front since.
        Manager<UIManager>.Instance.Root.SetCanvasOrder(window);
        return window.Show(id);
    }

    /// <summary>Closes the window, and calls back when it is gone.</summary>
    public static void ExitStory(Action closed)
    {
        // Comes before the sound of the tap, which it would otherwise cut off.
        Audio.StopAllSound();

        // The tap that has ended the talk is heard like any other.
        Audio.PlaySound(SfxNameConst.story_continue);
        // Relies on an open window: StorySubSystem calls this only while IsShowing, and End makes
        // that false, so that a second exit does nothing.
        Opened!.End(closed);
    }

    public void Update()
    {
        // Passes zero once for a line, so the talk track is cleared once and not in every frame.
        if (_talking > 0 && (_talking -= Stage.Time.Delta) <= 0)
            _speaker?.ClearTrack(TalkTrack);
        // Scenes and letters wait for a tap, and while the window closes IsShowing is already
        // false.
        if (!_autoPlay.IsOn || _jumpingLetterNow || GetItem("Movie")!.ActiveSelf || !GlobalSystem<StorySubSystem>.Instance.IsShowing)
            return;
        _autoPlayTick += Stage.Time.Delta;
        if (_autoPlayTick > _readingSeconds)
            TryNext();
    }

    /// <summary>The back key is one more way to hear no more of it.</summary>
    public override bool OnBack()
    {
        Skip();
        return true;
    }

    protected override void PrivateAwake()
    {
        IsPlayDefaultOpenAudio = IsPlayDefaultCloseAudio = true;
        _motion = GetItem<Animator>("Dialog")!;
        _movie = new StoryMovie(GetItem("Movie")!, TryNext);
        BindEvent("Dialog/TopGroup/TopMaskImage/SkipButton", _ => Skip());
        // Silent, since PlayLineSound or ExitStory decides what is heard after the tap.
        BindEvent("MaskButton", _ => TryNext(), playSound: false);
        _autoPlay = BindValueChange(
            "Dialog/TopGroup/TopMaskImage/AutoPlayToggle",
            static isOn => CookingDataUtils.SetStorageExtensionData(ColorExtensionDataKey.AutoPlayStoryValue, isOn ? "true" : "false"))!;
    }

    /// <summary>
    /// Part of the names of objects and clips: position 1 gives LeftNPCGroup, LeftText, LeftIn and
    /// LeftOut, and any other value the Right ones.
    /// </summary>
    private static string Side(TableStory line) => line.position == 1 ? "Left" : "Right";

    private static string Group(TableStory line) => $"Dialog/BottomGroup/{Side(line)}NPCGroup/";

    private bool Show(int id)
    {
        // A missing line leaves the last one in place, so IsTelling stays true and TryNext can
        // still end the talk through StorySubSystem.
        if (Tables.GetTableStory(id) is not { } line)
            return false;
        var before = _currentStoryConfig;
        _currentStoryConfig = line;
        _autoPlayTick = 0;
        _autoPlay.IsOn = CookingDataUtils.GetStorageExtensionData(ColorExtensionDataKey.AutoPlayStoryValue) == "true";
        GetItem("Dialog/TopGroup/TopMaskImage/SkipButton")!.SetActive(line.skip);
        PlayLineSound(line);
        // A scene takes the whole line: words, portrait and background are left alone, and its end
        // calls TryNext.
        if (StoryMovie.Exists(line.look_id))
        {
            GetItem("Dialog")!.SetActive(false);
            _movie.Play(line.look_id);
            return true;
        }

        SetBackground(line);
        GetItem("Dialog")!.SetActive(true);
        GetItem("Dialog/BottomGroup")!.SetActive(!line.hideforeground);
        if (!line.hideforeground)
            _transition = StartRoutine(ChangeSpeaker(before, line));
        return true;
    }

    private IEnumerator<Wait?> ChangeSpeaker(TableStory? before, TableStory line)
    {
        // Only a speaker who was shown, and whom another one follows, is led out. On the first
        // line there is nobody yet.
        if (before is { role_id: > 0, hideforeground: false } && before.role_id != line.role_id)
            yield return Play(Side(before) + "Out");
        // Must wait for the Out clip, since it switches the groups and would replace the speaker
        // who is still leaving.
        Write(line);
        yield return Play(Side(line) + "In");
    }

    private Wait Play(string clip)
    {
        _motion.Play(clip);
        return Wait.Seconds(_motion.LengthOf(clip));
    }

    private void Write(TableStory line)
    {
        var group = Group(line);
        GetItem("Dialog/BottomGroup/LeftNPCGroup")!.SetActive(line.position == 1);
        GetItem("Dialog/BottomGroup/RightNPCGroup")!.SetActive(line.position != 1);
        GetItem<Label>($"{group}{Side(line)}CharacterNameGroup/BgImage/NameText")!.Text = Tables.GetTableRole(line.role_id)?.name ?? "";
        GetItem<Label>($"{group}{Side(line)}Text")!.Text = line.en;
        GetItem($"{group}{Side(line)}CharacterNameGroup/CornerImage")!.SetActive(line.next_id > 0);
        // A phone line shows its portrait on the phone, so the place in the dialog stays empty and
        // _speaker is null.
        _speaker = ShowPortrait(GetItem(group + "CharacterImage")!, line.phone_portrait.Length > 0 ? "" : line.look_id);
        // Measured after the lookup, so that the words on the screen count and not their key.
        Talk(Texts.Get(line.en).Length);
    }

    private void Talk(int letters)
    {
        // 40 letters give 1.8 seconds; from 67 letters on, the limit of 3 holds.
        _talking = Math.Min(letters * SecondsPerLetter, AutoPlayDuration);
        _speaker?.Play(TalkTrack, "talk", loops: true);
    }

    /// <summary>
    /// Null without a look or without a template for it; callers then go on without a figure.
    /// </summary>
    private Figure? ShowPortrait(SceneObject place, string look)
    {
        place.DestroyChildren();
        return look.Length == 0
            ? null
            : Stage.Templates.Make($"{Tables.GetGlobalStringConfig(ColorGlobalStringConfigKey.PortraitPath)}/{look}", place)?.Get<Figure>();
    }

    /// <summary>
    /// 20 Latin letters come to 1 + 1.3 = 2.3 seconds and are raised to 3, 60 come to 4.9, and 20
    /// Chinese ones to 4.4.
    /// </summary>
    private static float ReadingSecondsOf(string text) => MathF.Max(
        AutoPlayDuration,
        SecondsToLookUp + text.Sum(static letter => letter < FirstWideLetter ? ReadingSecondsPerLetter : ReadingSecondsPerWideLetter));

    private void SetBackground(TableStory line)
    {
        _readingSeconds = ReadingSecondsOf(Texts.Get(line.en));
        GetItem("UIBlackStoryLine")!.SetActive(line.background == (int)StoryBackground.Black);
        GetItem("UILetter")!.SetActive(line.background == (int)StoryBackground.Letter);
        GetItem("UIPhone")!.SetActive(line.background == (int)StoryBackground.Phone);
        _jumpingLetterNow = line.background == (int)StoryBackground.Letter;
        switch ((StoryBackground)line.background)
        {
            case StoryBackground.Black:
                GetItem<Label>("UIBlackStoryLine/CenterText")!.Text = line.en;
                break;
            case StoryBackground.Letter:
                GetItem<Label>("UILetter/Sheet/Text")!.Text = line.en;
                break;
            case StoryBackground.Phone:
                ShowCaller(line);
                break;
        }
    }

    /// <summary>
    /// Empty fields keep what an earlier phone line has set, so a call over several lines needs to
    /// name its caller only once.
    /// </summary>
    private void ShowCaller(TableStory line)
    {
        if (line.phone_anim_state.Length > 0)
            GetItem<Animator>("UIPhone/PhoneGroup")!.Play(line.phone_anim_state);
        if (line.phone_portrait.Length > 0)
            ShowPortrait(GetItem("UIPhone/PhoneGroup/Screen/Avatar/Image")!, line.phone_portrait)?.Play(TalkTrack, "talk", loops: true);
        if (line.phone_name.Length > 0)
            GetItem<Label>("UIPhone/PhoneGroup/CharacterNameText")!.Text = line.phone_name;
    }

    private void PlayLineSound(TableStory line)
    {
        // With 1 nothing is stopped, so a looping sound of an earlier line runs on under this one.
        if (line.sound_state != 1)
        {
            Audio.StopAllSound();
            Audio.PlaySound(SfxNameConst.story_continue);
        }
        else if (line.sound.Length > 0)
        {
            _phoneSoundId = Audio.PlaySound(line.sound, line.sound_loop);
        }
    }

    private void TryNext()
    {
        // Reset even when the tap is ignored below, so auto play then waits its full time again.
        _autoPlayTick = 0;
        _jumpingLetterNow = false;
        if (_currentStoryConfig is { next_id: > 0 } line)
        {
            if (IsAnimating || Show(line.next_id))
                return;
            Stage.Log.Error($"There is no line {line.next_id} of a story");
        }

        // Reached after the last line, and also when the next one is missing, so that a gap in the
        // table can't hold the player here.
        GlobalSystem<StorySubSystem>.Instance.ExitStory();
    }

    private void Skip()
    {
        if (IsAnimating)
            return;
        // Clear only hides the scene; its own skip button would call TryNext and go on to the next
        // line.
        _movie.Clear();
        if (_phoneSoundId >= 0)
            Audio.StopSoundById(_phoneSoundId);
        _phoneSoundId = -1;
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FTE_WELCOME_SKIP);
        GlobalSystem<StorySubSystem>.Instance.ExitStory();
    }

    private void End(Action closed)
    {
        // A tap on the last line can end the talk while that line still comes in, and its clips
        // must not mix with the closing ones.
        _transition?.Stop();
        // The routine gets the line as an argument, because the field is emptied right after.
        _transition = StartRoutine(PlayEnd(_currentStoryConfig!, closed));
        _currentStoryConfig = null;
    }

    private IEnumerator<Wait?> PlayEnd(TableStory last, Action closed)
    {
        yield return Play(Side(last) + "Out");
        yield return Play("StoryEnd");

        // What follows runs on the stage, since this window hides and its routines end with that.
        Stage.Posts.Post(() =>
        {
            // The order counts: closed may bring back the home's window, which CheckGuide needs to
            // point at anything.
            CloseWindowWithinUIMgr(destroy: false);
            closed();
            Stage.Guard(last, CheckGuide);
        });
    }

    /// <summary>The last line of a story may lead over to a guide in the home.</summary>
    private static void CheckGuide(TableStory? line)
    {
        while (line is { next_id: > 0 })
            line = Tables.GetTableStory(line.next_id);
        if (line is null || Tables.GetTableGuide((int)GuideTriggerType.StoryLine, $"{line.id}") is not { } guide
            || GlobalSystem<GuideSubSystem>.Instance.IsFinished(guide.id))
        {
            return;
        }

        // When what follows has started another talk, the home may still be closed, and nothing is
        // shown.
        if (guide.id == (int)GuideId.FirstClickGotoTinyGame)
            IHomeWindow.Opened?.ShowGotoTinyGameGuide();
    }
}
