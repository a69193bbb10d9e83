using System.Numerics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Views;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.UI.Rewards;

/// <summary>Lists rewards; when it closes, each of them flies to where it is kept.</summary>
public sealed class CommonGetRewardController : UIWindowController
{
    /// <summary>More than that move closer together.</summary>
    private const float RoomForRewards = 6.5f;

    private Action? _callback;

    /// <param name="rewards">Amounts by the rewards' ids.</param>
    /// <param name="callback">Runs when the player closes the window.</param>
    /// <param name="flyCallBack">Runs for each reward that has landed.</param>
    public static void Open(IReadOnlyDictionary<int, int> rewards, Action? callback = null, Action? flyCallBack = null) =>
        (Manager<UIManager>.Instance.OpenCookingWindow(CommonGetRewardView.AssetPath4UIWindow, UIWindowType.PopupTip) as CommonGetRewardController)
            ?.SetData(rewards, callback, flyCallBack);

    /// <summary>Replaces what an open window shows.</summary>
    public void SetData(IReadOnlyDictionary<int, int> rewards, Action? callback, Action? flyCallBack)
    {
        _callback = callback;
        var content = GetItem("Content")!;
        content.DestroyChildren();
        foreach (var (id, amount) in rewards)
        {
            if (Manager<GameConfigManager>.Instance.GetRewardConfigById(id) is { } reward)
                CommonGetRewardItemController.Create(content).Init(reward, amount, flyCallBack);
        }

        GetItem("Note")!.SetActive(rewards.Keys.Any(IsEndlessEnergy));
        content.Transform.Scale = new Vector2(Math.Min(1, RoomForRewards / Math.Max(rewards.Count, 1)));
    }

    public override bool OnBack()
    {
        Close();
        return true;
    }

    protected override void PrivateAwake() => BindEvent("Button", _ => Close());

    protected override void OnOpenWindow() => IHomeWindow.Opened?.ShowRoomInfo(false);

    /// <summary>Whoever closes the window, the rewards set off when the currency bar shows again.</summary>
    protected override void OnCloseWindow(bool destroy)
    {
        IHomeWindow.Opened?.ShowRoomInfo(true);
        foreach (var cell in GetItem("Content")!.Children.Where(cell => !cell.IsDying))
            cell.Get<CommonGetRewardItemController>()?.Fly();
    }

    protected override void OpenWindowAudio() => Manager<AudioManager>.Instance.PlaySound(SfxNameConst.purchase_success);

    private static bool IsEndlessEnergy(int id) =>
        Manager<GameConfigManager>.Instance.GetRewardConfigById(id) is { } reward
        && (RewardType)reward.Type is RewardType.InfinityEnergy or RewardType.FsInfinityEnergy;

    private void Close() => Leave(GetItem("Content"), _callback);
}
