/*
 * Shows one achievement from the model's numbers and lets the player claim its next star. SetData
 * stores what to show and calls ReloadFromData, which fills the text, picture, slider and stars;
 * only in the list does ShowReward add the medal, gems and button. A tap on that button claims
 * through the model, then reloads the item and the window's total, so what is shown follows the
 * save.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Activities.DailyTasks;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Activities.Achievements;

/// <summary>An achievement with its stars: in the list of all, where they can be taken, or alone in a notice.</summary>
public sealed class AchievementsItemController : Behaviour
{
    private const float FlySeconds = 1.2f;

    private static readonly string[] Metals = ["iron", "bronze", "silver", "gold"];

    /// <summary>The list; none for a notice.</summary>
    public AchievementsUIController? Parent { get; private set; }

    public string DataId { get; private set; } = "";

    public bool IsInList { get; private set; }

    private static AchievementModel Model => Manager<AchievementModel>.Instance;

    public void SetData(AchievementsUIController? parent, string dataId, bool isInList)
    {
        (Parent, DataId, IsInList) = (parent, dataId, isInList);
        if (isInList)
            Object.Find("Button")!.Get<Button>()!.SetListener(OnClickClamButton);
        ReloadFromData();
    }

    public void ReloadFromData()
    {
        var (progress, needed, stars) = Model.GetProgress(DataId);
        Object.Find("Desc")!.Get<Label>()!.Text = Model.Describe(Model.GetConfig(DataId)!, needed);
        Object.Find("Image")!.Get<Image>()!.Sprite = Model.GetIconSpriteFrame(DataId);
        // The counter may run past the target, so it is capped: 12 of 10 fills the slider as 10 of
        // 10.
        TaskLook.Fill(Object.Find("Slider")!, Math.Min(progress, needed), needed);

        // A notice tells of the star that has just been reached.
        var lit = IsInList ? stars : stars + 1;
        for (var star = 1; star <= AchievementModel.MaxStars; star++)
            Object.Find($"star/star{star}/star")!.SetActive(star <= lit);
        if (IsInList)
            ShowReward(stars);
    }

    public void OnClickClamButton()
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
        if (!Model.CanClaim(DataId))
            return;
        // Read before ClaimReward, which raises CurrentStar; afterwards the same call would give
        // the gems of the following star, or 0 behind the last.
        var gems = Model.GetRewardRewardNum(DataId);
        var start = Object.Find("Diamond")!;
        Model.ClaimReward(DataId);
        CommonUtils.AotuFlyDiamonds(start, gems, end: null, callback: null, FlySeconds);
        ReloadFromData();
        Object.Find("Medal")!.Get<Animator>()!.Play("turn");
        Parent?.ShowTotal();
    }

    private void ShowReward(int stars)
    {
        var canClaim = Model.CanClaim(DataId);
        var isOver = stars >= Model.GetMaxStarLevel(DataId);
        Object.Find("Name")!.Get<Label>()!.Text = Model.GetConfig(DataId)!.Title;
        // The star count is the index: 0 gives iron, 2 silver, 3 gold. The cap keeps a higher
        // count on gold instead of running past the array.
        Object.Find("Medal/Metal")!.Get<Image>()!.Sprite = Stage.Assets.Sprite(
            $"UIAchievements/medal-{Metals[Math.Min(stars, Metals.Length - 1)]}", nameof(AchievementsItemController));
        Object.Find("Shine")!.SetActive(canClaim);
        Object.Find("Button")!.SetActive(canClaim);
        Object.Find("Diamond")!.SetActive(!isOver);
        Object.Find("Number")!.SetActive(!isOver);
        Object.Find("Number")!.Get<Label>()!.Text = $"{Model.GetRewardRewardNum(DataId)}";
        Object.Find("Done")!.SetActive(isOver);
        // The window keeps the first item offered, so the order in which items are filled decides
        // where the list scrolls.
        if (canClaim)
            Parent?.OfferClaim(this);
    }
}
