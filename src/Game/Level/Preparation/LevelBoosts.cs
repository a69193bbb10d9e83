using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Languages;
using Quillo.Game.Store.Window;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Effects;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Tips;
using Quillo.Game.UI.Views;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Level.Preparation;

/// <summary>The boosts that the player can take into a level.</summary>
public sealed class LevelBoosts
{
    private const float FlightSeconds = 0.5f;

    private readonly LevelBoost[] _boosts;
    private readonly Label? _heading;
    private readonly string _usualHeading;
    private readonly HashSet<BoostTypeEnum> _inUse;
    private readonly MonetizationIAPEventPlacement _placement;
    private LevelStartModel _model = null!;

    /// <param name="area">Where the boosts stand; the first ones, if there is no room for all.</param>
    /// <param name="inUse">Those that work already.</param>
    /// <param name="placement">Where boosts are bought that the player lacks.</param>
    public LevelBoosts(
        SceneObject area,
        IEnumerable<BoostTypeEnum>? inUse = null,
        MonetizationIAPEventPlacement placement = MonetizationIAPEventPlacement.PLACEMENT_LEVEL_ENTRY)
    {
        _placement = placement;
        _inUse = [.. inUse ?? []];
        _heading = area.Find("Text")?.Get<Label>();
        _usualHeading = _heading?.Term ?? "";
        _boosts = [.. area.Find("PropsGroup")!.Children.Select(static slot => new LevelBoost(slot))];
        for (var i = 0; i < _boosts.Length; i++)
        {
            var slot = i;
            _boosts[i].Button.Listen(() => OnClickBoost(slot));
        }
    }

    /// <summary>Whether the level uses a boost that was won by a video.</summary>
    public bool TakesSurprise { get; init; }

    /// <summary>What the player has switched on, in that order. It stays when another level is chosen.</summary>
    public List<BoostTypeEnum> SelectedBoosts { get; } = [];

    /// <summary>The button of a boost, to point at.</summary>
    public SceneObject GuideButton(int slot) => _boosts[slot].Button.Object;

    public void Refresh(LevelStartModel model)
    {
        _model = model;
        var isAnyGiven = model.Boosts.Any(static boost => boost.TheBoostState == BoostState.Unlimited);
        for (var i = 0; i < _boosts.Length; i++)
        {
            var boost = model.Boosts[i];
            boost.Refresh(model.ModelType);
            if (boost.TheBoostState == BoostState.Useless)
                SelectedBoosts.Remove(boost.TheBoostType);
            var isInUse = IsInUse(boost.TheBoostType);
            if (!SelectedBoosts.Contains(boost.TheBoostType))
                _boosts[i].Show(boost, !isInUse && !isAnyGiven && BoostModel.IsRecommend(boost.TheBoostType, model));
            if (isInUse && boost.TheBoostState != BoostState.Useless)
                _boosts[i].ShowInUse();
        }

        if (_heading is not null)
            _heading.Text = model.Boosts.All(static boost => boost.TheBoostState == BoostState.Locked) ? "&key.UI_levels_boosts_later" : _usualHeading;
    }

    public void OnClickBoost(int slot)
    {
        var boost = _model.Boosts[slot];
        if (IsInUse(boost.TheBoostType) && boost.TheBoostState is BoostState.Locked or BoostState.Enough or BoostState.NeedBuy)
            return;
        switch (boost.TheBoostState)
        {
            case BoostState.Unlimited:
                CommonUtils.OpenCommonConfirmWindow(new NoticeUIData
                {
                    DescString = "&key.UI_winstreak_tip_boost_noneed",
                    HasCloseButton = false,
                });
                break;
            case BoostState.Locked:
                Notice3Controller.Open(boost.StaticData);
                break;
            case BoostState.Useless:
                (Manager<UIManager>.Instance.OpenCookingWindow(TipBoxView.AssetPath4UIWindow, UIWindowType.PopupTip) as TipBoxController)
                    ?.ShowTipMsg(Texts.Get("&key.UI_levels_boost_useless"), _boosts[slot].Button.Object);
                break;
            case BoostState.NeedBuy when !SelectedBoosts.Contains(boost.TheBoostType):
                Buy(boost.TheBoostType);
                break;
            default:
                Toggle(slot, boost.TheBoostType);
                break;
        }
    }

    /// <summary>A boost that was won for this level flies to its place, if it has one here.</summary>
    /// <param name="boost">The boost.</param>
    /// <param name="icon">Its picture, where it was won.</param>
    public void Receive(BoostTypeEnum boost, Image icon)
    {
        var slot = _model.Boosts.ToList().FindIndex(own => own.TheBoostType == boost);
        if (slot < 0)
            return;
        Manager<EffectManager>.Instance.FlySprite(
            icon.Sprite!,
            icon.Transform.Position,
            _boosts[slot].Button.Transform.Position,
            FlightSeconds,
            objNum: 1,
            _boosts[slot].ShowInUse);
    }

    /// <summary>The level runs with it, or will: it was won for that.</summary>
    private bool IsInUse(BoostTypeEnum boost) => _inUse.Contains(boost) || (TakesSurprise && boost == LevelPlayButton.Surprise);

    private void Buy(BoostTypeEnum boost)
    {
        var isRetry = Manager<GameStaticMemberManager>.Instance.IsRetryUINow;
        var purchase = new BIIAPExtra { Placement = _placement, Data1 = $"{_model.Row.LevelId}", Data2 = isRetry ? "1" : "0" };
        StoreUIController.Open(StoreUIController.StoreType.Boost, purchase, boostTypeEnum: boost);
    }

    private void Toggle(int slot, BoostTypeEnum boost)
    {
        var isSelected = !SelectedBoosts.Remove(boost);
        if (isSelected)
            SelectedBoosts.Add(boost);
        _boosts[slot].OnSelected(isSelected);
    }
}
