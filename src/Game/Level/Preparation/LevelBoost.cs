using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Level.Preparation;

/// <summary>The place of a boost in the start panel.</summary>
public sealed class LevelBoost(SceneObject slot)
{
    private const float Pale = 0.35f;

    private readonly SceneObject _boost = slot.Find("Boost")!;
    private readonly SceneObject _boostLock = slot.Find("BoostLock")!;
    private readonly SceneObject _numberImage = slot.Find("Number/Image")!;
    private readonly SceneObject _numberText = slot.Find("Number/Text")!;
    private readonly SceneObject _checked = slot.Find("checked")!;
    private readonly SceneObject _recommend = slot.Find("Recommend")!;
    private readonly SceneObject _unlimitedState = slot.Find("UnlimitedState")!;
    private bool _isRecommended;

    public Button Button { get; } = slot.Get<Button>()!;

    public void OnSelected(bool isSelected)
    {
        _numberImage.SetActive(!isSelected);
        _numberText.SetActive(!isSelected);
        _checked.SetActive(isSelected);

        // The tick lies below, and who has chosen the boost needs no advice.
        _recommend.SetActive(!isSelected && _isRecommended);
    }

    /// <summary>The level runs with it. It may have been won before its time: then its lock goes, too.</summary>
    public void ShowInUse()
    {
        _boost.SetActive(true);
        _boostLock.SetActive(false);
        OnSelected(true);
    }

    /// <param name="boost">The boost, as it stands.</param>
    /// <param name="isRecommended">Whether the game advises it for this level.</param>
    public void Show(BoostModel boost, bool isRecommended)
    {
        var state = boost.TheBoostState;
        var isOpen = state != BoostState.Locked;
        var isOwn = state is BoostState.Enough or BoostState.NeedBuy;
        _boost.SetActive(isOpen);
        _boost.Alpha = state == BoostState.Useless ? Pale : 1;
        _boostLock.SetActive(!isOpen);
        _boostLock.Find("Opens/Text")!.Get<Label>()!.Text = CommonUtils.GetDisplayIDByLevelId(boost.StaticData.UnlockLevel);
        _numberImage.SetActive(isOwn);
        _numberImage.Get<Image>()!.Sprite =
            slot.Stage.Assets.Sprite(boost.Count < 1 ? "UICommon/round-green" : "UICommon/dot-blue", nameof(LevelBoost));
        _numberText.SetActive(isOwn);
        _numberText.Get<Label>()!.Text = boost.Count < 1 ? "+" : $"{boost.Count}";
        _checked.SetActive(state == BoostState.Unlimited);
        _unlimitedState.SetActive(state == BoostState.Unlimited);
        _isRecommended = isOwn && isRecommended;
        _recommend.SetActive(_isRecommended);
    }
}
