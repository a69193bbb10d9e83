/*
 * Shows a toast for one task at a time, its bar running from the progress last seen to that in the
 * save. StartAnim picks the task and fixes both ends, Update moves the bar and writes what it
 * shows into the model's LastNotifyProgress, and GoOn hides the toast and looks for the next task.
 * IsAnimationning turns away events that come meanwhile; the look afterwards finds what they
 * brought.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Languages;
using Quillo.Game.Events;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;

namespace Quillo.Game.Activities.DailyTasks;

/// <summary>Drops in to tell how far a task has come, and does the same for the next one.</summary>
public sealed class TaskProgressController : Behaviour, IUpdate
{
    private const float FillsPerSecond = 0.5f;
    private const float SecondsToRead = 1;

    private NotifyProgress? _tempData;
    private float _remainingTime;
    private float _startValue;
    private float _endValue;
    private bool _isFull;

    public bool IsAnimationning { get; private set; }

    private static DailyTaskModel Model => Manager<DailyTaskModel>.Instance;

    private static StorageCook Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    private SceneObject Toast => Object.Find("Toast")!;

    /// <summary>Shows the first task of which the player has not seen all.</summary>
    public void StartAnim()
    {
        if (IsAnimationning || Model.LastNotifyProgress?.Find(IsNews) is not { } news)
            return;
        _tempData = news;
        var task = TaskOf(news);
        IsAnimationning = true;
        _isFull = false;
        _remainingTime = 0;
        // Both ends stop at the goal: with a goal of 10, 4 seen and 13 saved, the bar runs from 4
        // to 10.
        _startValue = Math.Min(news.LastProgress, task.Count);
        _endValue = Math.Min(task.Count, Save.LastTaskCookingProgress[news.TaskIndex]);
        Toast.SetActive(true);
        Toast.Get<Animator>()!.Play("drop");
        Toast.Find("Text1")!.Get<Label>()!.Text = task.Name;
        Toast.Find("Text2")!.Get<Label>()!.Text = Texts.Get(task.Desc, task.Count);
        Toast.Find("Image1")!.Get<Image>()!.Sprite = Model.GetIconSpriteFrame(task.Id);
        TaskLook.Fill(Toast.Find("Slider")!, _startValue, task.Count);
    }

    public void Update()
    {
        if (!IsAnimationning || _isFull || _tempData is not { } news)
            return;
        _remainingTime += Stage.Time.Delta;
        // Any stretch takes two seconds: from 4 to 10, one second gives 4 + 6 * 1 * 0.5 = 7. The
        // cap lets it land exactly on the end.
        news.LastProgress = Math.Min(_startValue + ((_endValue - _startValue) * _remainingTime * FillsPerSecond), _endValue);
        TaskLook.Fill(Toast.Find("Slider")!, news.LastProgress, TaskOf(news).Count);
        if (news.LastProgress < _endValue)
            return;
        DebugUtil.Log($"The progress of task {news.TaskIndex} has been shown.");
        _isFull = true;
        StartRoutine(GoOn());
    }

    protected override void OnFirstFrame()
    {
        Toast.SetActive(false);
        Object.Hear(StartAnim, DailyTaskProgressEvent.EventType);
        // Progress from before the listening began is looked for here.
        StartAnim();
    }

    private static TaskConfig TaskOf(NotifyProgress progress) => DailyTaskModel.GetOneTaskCfg(Model.GetTaskId(progress.TaskIndex));

    /// <summary>
    /// Without the second test, a task saved beyond its goal would stay news for ever, since
    /// LastProgress stops at the goal.
    /// </summary>
    private static bool IsNews(NotifyProgress progress) =>
        progress.LastProgress < Save.LastTaskCookingProgress[progress.TaskIndex] && progress.LastProgress < TaskOf(progress).Count;

    private IEnumerator<Wait?> GoOn()
    {
        yield return Wait.Seconds(SecondsToRead);
        Toast.SetActive(false);
        // Cleared before StartAnim, which would otherwise return at once.
        IsAnimationning = false;
        StartAnim();
    }
}
