using Quillo.Engine.Routines;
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
    private IEnumerator<Wait?>? _nextCheck;
    private string _achievementName = "";

    private static AchievementModel Achievements => Manager<AchievementModel>.Instance;

    protected override void PrivateAwake()
    {
        IsPlayDefaultOpenAudio = false;
        IsPlayDefaultCloseAudio = false;
        _view.FindChildren(Object);
        BindEvent(Panel + "/ButtonLayout/Button", _ => Leave(GetItem(Panel)));
        BindEvent(Panel + "/ButtonLayout/Button2", _ => Manager<ShareModel>.Instance.ShareAchievement(_achievementName));
        GetItem(Panel + "/ButtonLayout/Button2")!.SetActive(Manager<ShareModel>.Instance.CanShare);
    }

    /// <summary>Takes a routine that goes on when the notice is gone.</summary>
    protected override void OnOpenWindow(object[] arguments)
    {
        _nextCheck = arguments is [IEnumerator<Wait?> next, ..] ? next : null;
        CommonUtils.TweenOpen(GetItem(Panel)!.Transform);
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.newmap_unlock);

        var id = Achievements.GetAllNeedNotifyList()[0];
        Achievements.MarkNotified(id);
        Achievements.ShouldShowShare = true;
        _achievementName = Texts.Get(Achievements.GetConfig(id)!.Title);
        GetItem<Label>(Panel + "/TitleText")!.Text = "&key.UI_achieve_unlocked";
        _view.__NameLabel.Text = _achievementName;
        GetItem<AchievementsItemController>(Panel + "/AchievementsItem")!.SetData(parent: null, id, isInList: false);
    }

    protected override void OnDestroyed()
    {
        if (_nextCheck is not null && !Stage.IsShuttingDown)
            Manager<UIManager>.Instance.Root.StartRoutine(_nextCheck);
    }
}
