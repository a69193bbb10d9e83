/*
 * Runs one offer window in two kinds, where PanelType decides the texts, the pictures and what the
 * button does. Open passes the kind in, OnOpenWindow dresses the window for it, and Accept either
 * starts a video or calls Invite. For a video, Pay adds the reward at once and hands back a
 * delegate that shows it later. Finish tells the opener through OnCloseOver; OnDestroyed calls it
 * unless _goesOn says that a video or a notice will do so.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Game.Ads;
using Quillo.Game.Ads.Monitors;
using Quillo.Game.Ads.RewardAd;
using Quillo.Game.Ads.Windows;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Sharing;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Effects;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Store.Window;

/// <summary>
/// Offers something to a player who leaves the store without buying: a video that pays, or an invitation to friends.
/// Whatever becomes of the offer, the opener hears once that it is over.
/// </summary>
public sealed class RewardVideoController : UIWindowController, IApplicationListener
{
    private const string Panel = "RewardVideo";
    private const string Middle = Panel + "/MidImage/";
    private const string Button = Panel + "/sureButton";
    private const float SecondsOfFlight = 1.2f;

    /// <summary>
    /// Set by the first Finish, which several paths can reach; later calls then do nothing.
    /// </summary>
    private bool _isOver;
    /// <summary>
    /// True once a video or the invitation notice has taken over, so that destroying the window
    /// does not end the offer early.
    /// </summary>
    private bool _goesOn;
    /// <summary>
    /// Copied from ShareModel.InvitationPays after the invitation is started, so it does not tell
    /// whether a message was sent.
    /// </summary>
    private bool _inviteMessagerSuccess;

    public enum StoreType
    {
        /// <summary>A video for a reward.</summary>
        AD = 0,

        /// <summary>An invitation to friends.</summary>
        Invite = 1,
    }

    /// <summary>The place whose table says what the video pays.</summary>
    public RewardedVideoPositionEnum VideoPosition { get; set; }

    /// <summary>Runs once, when the offer is over: taken or not, paid or not.</summary>
    public Action? OnCloseOver { get; set; }

    public StoreType PanelType { get; private set; }

    public IEnumerator<Wait?>? NextCheckIEnumerator { get; set; }

    /// <summary>Starts what the opener wants looked at next.</summary>
    public void ExecuteNextCheck()
    {
        // An enumerator does not rewind, so a second run needs a new one set first.
        if (NextCheckIEnumerator is { } next)
            Stage.Routines.Start(next);
    }

    public static RewardVideoController? Open(StoreType type) =>
        Manager<UIManager>.Instance.OpenCookingWindow<RewardVideoController>("Common/RewardVideo", UIWindowType.PopupTip, offer => offer.PanelType = type);

    public override bool OnBack()
    {
        // Finish is not called here but left to OnDestroyed.
        Leave(GetItem(Panel));
        return true;
    }

    /// <summary>The player has gone elsewhere: the offer is not waiting when they come back.</summary>
    public void OnPause(bool paused)
    {
        if (!paused && _inviteMessagerSuccess)
        {
            _inviteMessagerSuccess = false;
            // Has to come before the close below: it sets _goesOn, which OnDestroyed reads.
            ExplainInvitation();
        }

        CloseWindowWithinUIMgr(destroy: true);
    }

    protected override void PrivateAwake()
    {
        // OnOpenWindow plays a sound of its own instead.
        IsPlayDefaultOpenAudio = false;
        BindEvent(Panel + "/close", _ => OnBack());
        if (BindEvent(Button, _ => Accept()) is { } button)
            AdRewardedVideoPlacementMonitor.Bind(button, $"{RewardedVideoPositionEnum.E_CloseStore}", () => PanelType == StoreType.AD);
    }

    protected override void OnOpenWindow()
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_l);
        CommonUtils.TweenOpen(GetItem(Panel)!.Transform);
        Manager<StorageManager>.Instance.GetStorage<StorageCook>().RateUsData.LastPopUpTime = Clock.DeviceNow;
        // Replaces whatever was set before opening. Pay looks up the reward under this position,
        // while the video and its reports go by E_CloseStore.
        VideoPosition = RewardedVideoPositionEnum.E_MainScene;
        var isInvitation = PanelType == StoreType.Invite;
        GetItem(Middle + "Party")!.SetActive(isInvitation);
        GetItem(Middle + "Treat")!.SetActive(!isInvitation);
        GetItem(Middle + "coin")!.SetActive(!isInvitation);
        Write(Panel + "/Title/Text", isInvitation ? "&key.UI_rewardvideo_invite_title" : "&key.UI_rewardvideo_title");
        Write(Middle + "Welcome", isInvitation ? "&key.UI_rewardvideo_invite_text" : "&key.UI_rewardvideo_text");
        Write(Middle + "Text1", isInvitation ? "&key.UI_rewardVideo_invite_popup_text" : "&key.UI_rewardvideo_popup_desc1_text");
        Write(Button + "/Text", isInvitation ? "&key.UI_rewardvideo_invite" : "&key.UI_rewardvideo_yes");
        Paint(Button + "/Icon", isInvitation ? "UICommon/mail" : "UICommon/film");
        Paint(Panel + "/Stage", isInvitation ? "VideoAtlas/stage-cherry" : "VideoAtlas/stage-teal");
        Paint(Panel + "/Title/Band", isInvitation ? "UICommon/ribbon-grape" : "UICommon/ribbon-cherry");
        if (isInvitation)
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_CLOSE_SHOP_INVITE_POP);
    }

    protected override void OnDestroyed()
    {
        if (!_goesOn)
            Finish();
    }

    private void Write(string label, string text) => GetItem<Label>(label)!.Text = text;

    private void Paint(string image, string sprite) => GetItem<Image>(image)!.Sprite = Stage.Assets.Sprite(sprite, nameof(RewardVideoController));

    private void Accept()
    {
        if (PanelType == StoreType.Invite)
        {
            // Unlike the video branch, this leaves the window open; OnPause closes it.
            Invite();
            return;
        }

        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_REWARD_VIDEO_TAP, $"{RewardedVideoPositionEnum.E_CloseStore}");
        Action? show = null;
        // The result must be in _goesOn before the window closes: when no video starts,
        // OnDestroyed calls Finish, otherwise the callback does. That callback reads show only
        // when it runs, so it finds what pay has stored by then, or falls back to Finish if
        // nothing was paid.
        _goesOn = Manager<AdLogicManager>.Instance.TryShowRewardedVideo(
            RewardedVideoPositionEnum.E_CloseStore,
            (_, _) => (show ?? Finish)(),
            pay: () => show = Pay());
        CloseWindowWithinUIMgr(destroy: true);
    }

    private void Invite()
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_CLOSE_SHOP_INVITE_FACEBOOK);
        Manager<AdLogicManager>.Instance.SpecialOrder = true;
        Manager<ShareModel>.Instance.MessagerInvite();
        _inviteMessagerSuccess = ShareModel.InvitationPays;
    }

    private void ExplainInvitation()
    {
        // The table holds a level id, which is turned into the number that players see.
        var level = CommonUtils.GetDisplayIDByLevelId(Manager<GameConfigManager>.Instance.GlobalConfig.InviteRewardLevel);
        var text = Texts.Get("&key.UI_social_invite_howto_msg", level);
        _goesOn = true;
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = text }, Finish);
    }

    /// <returns>What shows it when the video has gone; null when there was nothing to pay.</returns>
    private Action? Pay()
    {
        // The reward is added here and not in the returned delegate, so it does not depend on the
        // notice being shown or closed.
        var row = Manager<AdLogicModel>.Instance.GetAdRewardConfig(VideoPosition);
        var tables = Manager<GameConfigManager>.Instance;
        // Only the first id in the row's list counts. A missing row or an empty list matches
        // nothing, and bonus stays null.
        var bonus = tables.BonusConfigs.FirstOrDefault(bonus => row?.Bonus is [var first, ..] && bonus.Id == first);
        var type = bonus?.Type switch
        {
            "coin" => RewardType.Coin,
            "gem" => RewardType.Gem,
            _ => (RewardType?)null,
        };
        // A type other than coin or gem is null here and equals no reward row, so nothing is paid.
        // Past this check row cannot be null, since a bonus was found through it.
        if (bonus is null || tables.RewardsConfigs.FirstOrDefault(reward => (RewardType)reward.Type == type) is not { } reward)
            return null;

        // Drawn once, so that the amount added, reported and shown is the same.
        var count = Bonus.DrawAmount(bonus.Min, bonus.Max);
        CommonUtils.AddReward(reward, count, new ItemChangeReasonArgs(ItemChangeReason.Ads, $"{row!.PlaceId}"));
        if (type == RewardType.Gem)
            VideoReward.Report(RewardedVideoPositionEnum.E_CloseStore, Item.Diamond, count);
        return () => Show(reward, CommonUtils.GetRewardImage(bonus.Image), count);
    }

    private void Show(RewardsConfig reward, Sprite icon, int count)
    {
        var notice = Manager<UIManager>.Instance.OpenCookingWindow("Common/Notice4", UIWindowType.PopupTip) as Notice4Controller;
        notice?.SetData(icon, count, "&key.UI_take_your_reward_text", () =>
        {
            // Pay has already added this count; the notice ends the offer after starting the
            // flight.
            Manager<EffectManager>.Instance.FlyReward(reward.Id, count, Manager<UIManager>.Instance.Root.Transform.Position, SecondsOfFlight);
            Finish();
        });
    }

    private void Finish()
    {
        if (_isOver)
            return;
        // Set before the call, so that a callback leading back here does not run twice.
        _isOver = true;
        OnCloseOver?.Invoke();
    }
}
