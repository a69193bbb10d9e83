using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Data;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.CurrencyBar;
using Quillo.Game.UI.Effects;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.UI.Rewards;

/// <summary>
/// Shows up to five rewards, and flies them to the currency bar when the player collects them. The player holds them
/// already: until they land, the bar leaves them out.
/// </summary>
public abstract class UIPublicRewardController : UIWindowController
{
    private const int MostRewards = 5;
    private const int IconsPerReward = 3;
    private const float FlySeconds = 0.5f;
    private const float FadeSeconds = 0.3f;

    private readonly List<FlyAnimationData> _flying = [];
    private Action? _claimed;

    protected RewardWindowData Data { get; private set; }

    /// <summary>Collected rewards are on their way.</summary>
    protected bool IsAnimating { get; private set; }

    /// <param name="data">The rewards.</param>
    /// <param name="claimed">Runs when they were collected.</param>
    public void Prepare(RewardWindowData data, Action? claimed) => (Data, _claimed) = (data, claimed);

    /// <summary>The object that the window's clips move.</summary>
    protected abstract string Panel { get; }

    /// <summary>What goes when the rewards are collected.</summary>
    protected abstract string Buttons { get; }

    protected abstract string ConfirmButton { get; }

    /// <summary>Opens a gift, and then the rewards.</summary>
    /// <param name="data">The rewards.</param>
    /// <param name="callback">Runs when they were collected.</param>
    /// <param name="disableShowRV">No video is offered.</param>
    public static void Show(RewardWindowData data, Action? callback, bool disableShowRV = false)
    {
        var windows = Manager<UIManager>.Instance;
        (windows.OpenCookingWindow(UINameConst.GiftGroup, data.LiesOverWindow ? UIWindowType.PopupTip : UIWindowType.Normal) as GiftGroupController)?.Init(() =>
        {
            var isBest = data.ViewType == RewardViewType.Best;
            var name = isBest ? UINameConst.UIPublicRewardBest : UINameConst.UIPublicRewardNormal;
            var window = windows.OpenHomeWindow<UIPublicRewardController>(name, window => window.Prepare(data, callback));
            if (disableShowRV)
                window?.DisableShowRV();
        });
    }

    /// <summary>No video is offered for more.</summary>
    public virtual void DisableShowRV()
    {
    }

    /// <summary>The back key collects too: rewards are not left behind.</summary>
    public override bool OnBack()
    {
        OnClaimBtnClick();
        return true;
    }

    public void OnClaimBtnClick()
    {
        if (IsAnimating)
            return;
        IsAnimating = true;
        var longest = 0f;
        for (var i = 0; i < Data.Rewards.Count; i++)
            longest = Math.Max(longest, Fly(i));
        GetItem(Buttons)!.FadeTo(0, FadeSeconds);
        StartRoutine(CommonUtils.DelayWork(longest, Finish));
    }

    protected override void PrivateAwake() => BindEvent(ConfirmButton, _ => OnClaimBtnClick());

    protected override void OnOpenWindow()
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.general_reward);
        Refresh(Data);
        GetItem<Animator>(Panel)!.Play(Data.Rewards.Count is >= 1 and <= 3 ? "UIPublicReward_appear" : "UIPublicReward_appear2");
    }

    /// <summary>Also when the window is closed half-way, nothing stays in the air and nobody waits in vain.</summary>
    protected override void OnCloseWindow(bool destroy)
    {
        EndClaim();
        _claimed = null;
        CurrencyUtils.EndReceiving();

        // A finished room is shared next, in a window that wants the room for itself.
        if (!Data.LiesOverWindow && Manager<UIManager>.Instance.GetOpenedWindowByPath<UIWindow>(UINameConst.UIFinishedRoomSaveShare) is null)
            IHomeWindow.Opened?.ShowRoomInfo(true);
        if (Data.FromAddEnergyAlert || Data.FromStarterOrDailyPackGuide)
            CurrencyUtils.Show(Data.FromAddEnergyAlert, showCoin: false, showDiamond: false);
    }

    protected void Refresh(RewardWindowData data)
    {
        LandAll();
        Data = data;
        GetItem(Buttons)!.Alpha = 1;
        for (var i = 0; i < MostRewards; i++)
            FillCell(i);
        IHomeWindow.Opened?.ShowRoomInfo(false);
        ShowBar();
    }

    private static bool IsEnergy(RewardType type) => type is
        RewardType.Energy or RewardType.InfinityEnergy or RewardType.FsEnergy or RewardType.FsInfinityEnergy;

    /// <summary>In the Food Street, the bar has no counter for the coins and the energy of the road.</summary>
    private static bool Flies(RewardType type) =>
        type == RewardType.Gem
        || ((type == RewardType.Coin || IsEnergy(type)) && IFoodStreet.Current is not { IsInFSHome: true });

    /// <summary>The energy of the Food Street flies to the same place as any other.</summary>
    private static Image? TargetOf(RewardType type) =>
        IsEnergy(type) ? CurrencyUtils.InsUi?.EnergyImage : CurrencyUtils.InsUi?.ImageOf(type);

    private SceneObject Cell(int index) => GetItem($"{Panel}/RewardGroup/SubLowerRewardCellGroup/RewardCell{index + 1}")!;

    private void FillCell(int index)
    {
        var cell = Cell(index);
        cell.SetActive(index < Data.Rewards.Count);
        cell.Alpha = 1;
        if (index >= Data.Rewards.Count || Data.Rewards[index].RewardsConfig is not { } reward)
            return;
        cell.FindDeep("RewardObject")!.Get<Image>()!.Sprite = CommonUtils.GetRewardImage(reward.BigImage);
        cell.FindDeep("QuantityText")!.Get<Label>()!.Text = RewardsConfig.ParseRewardNumText(reward, Data.Rewards[index].DeltaCount);
    }

    private void ShowBar()
    {
        var types = Data.Rewards.Select(reward => reward.Type).ToList();
        if (types.Count == 0)
            return;
        CurrencyUtils.Receive(types.Exists(IsEnergy), types.Contains(RewardType.Coin), types.Contains(RewardType.Gem));
        foreach (var reward in Data.Rewards.Where(reward => Flies(reward.Type)))
        {
            Manager<RewardCounters>.Instance.HoldBack(reward.Type, reward.DeltaCount);
            _flying.Add(reward);
        }
    }

    private float Fly(int index)
    {
        if (index >= MostRewards)
            return 0;
        var reward = Data.Rewards[index];
        Cell(index).FadeTo(0, FadeSeconds);
        if (!Flies(reward.Type) || TargetOf(reward.Type) is not { } target)
            return 0;
        var start = Cell(index).FindDeep("RewardObject")!.Transform.Position;
        var sprite = EffectManager.GetCurrencySprite(reward.Type);
        return FlyEffectManager.PlayNumberIncreaseDuration + Manager<FlyEffectManager>.Instance.FlyTransform(
            start, target.Transform.Position, () => EffectManager.MakeIcon(sprite, 1), IconsPerReward, FlySeconds, cb: () => Land(reward));
    }

    private void Finish()
    {
        EndClaim();

        // What came next may have opened the window again, with other rewards.
        if (_claimed is null)
            CloseWindowWithinUIMgr(destroy: true);
    }

    /// <summary>Tells once that the rewards were collected. Whoever hears it may close the window.</summary>
    private void EndClaim()
    {
        LandAll();
        if (!IsAnimating)
            return;
        IsAnimating = false;
        if (Data.HideCurrencyFinish)
            CurrencyUtils.Show(showEnergy: false, showCoin: false, showDiamond: false);
        var claimed = _claimed;
        _claimed = null;
        Stage.Guard(claimed, static call => call?.Invoke());
    }

    private void Land(FlyAnimationData reward)
    {
        if (_flying.Remove(reward))
            Manager<RewardCounters>.Instance.LetGo(reward.Type, reward.DeltaCount);
    }

    private void LandAll()
    {
        foreach (var reward in _flying.ToArray())
            Land(reward);
    }
}
