/*
 * Shows the picture of an opened chest, gives it a title by its metal and offers to share it. Open
 * hands the chest and its rewards to the window, and OnOpenWindow reads them, so the window has to
 * be opened through Open. The share button leads to Share, which has a card drawn that
 * ComboMasterShareController fills with the same chest.
 */
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Analytics;
using Quillo.Game.Sharing;

namespace Quillo.Game.Activities.ComboMaster;

/// <summary>Celebrates a chest that has opened.</summary>
public sealed class ComboMasterChestController : EventRewardWindow
{
    private ComboMasterActivityChestConfig _chest = null!;

    protected override ActivityEntityBaseModel Event => Dragon;

    private static ComboMasterActivityModel Dragon => Manager<ComboMasterActivityModel>.Instance;

    public static ComboMasterChestController? Open(ComboMasterActivityChestConfig chest) =>
        Dragon.OpenWindow<ComboMasterChestController>(window => (window.Rewards, window._chest) = ([.. chest.Rewards], chest));

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        var chest = _chest;
        var picture = Dragon.GetChestPicture(chest, isOpen: true);
        ShowBox("Chest", Stage.Assets.Sprite(Dragon.GetChestPicture(chest, isOpen: false), Name), Stage.Assets.Sprite(picture, Name));
        // The title follows from the picture's name: one with neither "copper" nor "silver" in it
        // gets the gold title, so a new kind of chest would be called gold too.
        GetItem(Root + "Title")!.GetInTree<Label>()!.Text = picture.Contains("copper", StringComparison.Ordinal) ? "&key.UI_combomaster_copper"
            : picture.Contains("silver", StringComparison.Ordinal) ? "&key.UI_combomaster_silver"
            : "&key.UI_combomaster_gold";
        Dragon.Report(OpsEventAction.PopReward, $"{Dragon.SpoonCount}", $"{chest.Id}", isAuto: true);
        BindEvent(Root + "ShareButton", _ => Share(chest));
        GetItem(Root + "ShareButton")!.SetActive(Manager<ShareModel>.Instance.CanShare);
    }

    private static void Share(ComboMasterActivityChestConfig chest)
    {
        // The tap itself is reported, before a card is drawn, so the report says nothing about
        // whether the sharing succeeded.
        Dragon.Report(OpsEventAction.RewardShare, $"{Dragon.SpoonCount}", $"{chest.Id}");
        Manager<ShareModel>.Instance.ShareDrawn<ComboMasterShareController>(
            $"UI/Cooking/{Dragon.GetResFolder()}/ComboMasterShare",
            card => card.Refresh(chest),
            "&key.UI_combomaster_title",
            "&key.UI_social_share_combo_master_title",
            "&key.UI_social_share_combo_master_msg");
    }
}
