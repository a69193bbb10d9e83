/*
 * Announces one earned star that the player has not been told of. Opening takes the first waiting
 * achievement, marks it as told and shows it in an item without a parent window. Once the window
 * is destroyed, the callback given to Open runs, so the caller can go on.
 */
using Quillo.Engine.Text;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sharing;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Views;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Activities.Achievements;

/// <summary>Tells that an achievement is unlocked. It is opened only while there is one to tell of.</summary>
public sealed class Notice1Controller : UIWindowController
{
    private const string Panel = "Notice1";

    private readonly Notice1View _view = new();
    private Action? _closed;
    private string _achievementName = "";

    private static AchievementModel Achievements => Manager<AchievementModel>.Instance;

    /// <param name="closed">Runs when the notice is gone.</param>
    public static bool Open(Action closed) =>
        Manager<UIManager>.Instance.OpenCookingWindow<Notice1Controller>(Notice1View.AssetPath4UIWindow, UIWindowType.PopupTip, notice => notice._closed = closed) is not null;

    protected override void PrivateAwake()
    {
        IsPlayDefaultOpenAudio = false;
        IsPlayDefaultCloseAudio = false;
        _view.FindChildren(Object);
        BindEvent(Panel + "/ButtonLayout/Button", _ => Leave(GetItem(Panel)));
        BindEvent(Panel + "/ButtonLayout/Button2", _ => Manager<ShareModel>.Instance.ShareAchievement(_achievementName));
        GetItem(Panel + "/ButtonLayout/Button2")!.SetActive(Manager<ShareModel>.Instance.CanShare);
    }

    protected override void OnOpenWindow()
    {
        CommonUtils.TweenOpen(GetItem(Panel)!.Transform);
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.newmap_unlock);

        // Needs at least one waiting achievement, since index 0 of an empty list throws.
        var id = Achievements.GetAllNeedNotifyList()[0];
        // Takes it off the waiting list, so the next notice tells of another one; ClaimReward
        // clears the mark again for the next star.
        Achievements.MarkNotified(id);
        Achievements.ShouldShowShare = true;
        _achievementName = Texts.Get(Achievements.GetConfig(id)!.Title);
        GetItem<Label>(Panel + "/TitleText")!.Text = "&key.UI_achieve_unlocked";
        _view.__NameLabel.Text = _achievementName;
        GetItem<AchievementsItemController>(Panel + "/AchievementsItem")!.SetData(parent: null, id, isInList: false);
    }

    protected override void OnDestroyed()
    {
        // The routine is started on the UI root because this window is going away and could not
        // carry it. During shutdown the callback is dropped.
        if (_closed is not null && !Stage.IsShuttingDown)
            Manager<UIManager>.Instance.Root.StartRoutine(CommonUtils.DelayWork(0, _closed));
    }
}
