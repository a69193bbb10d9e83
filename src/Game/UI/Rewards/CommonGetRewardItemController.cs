/*
 * Fills one reward cell, made from a template under the given parent, with a picture and an
 * amount, and later flies that reward from wherever the cell then stands. Init has to come before
 * Fly, which uses the reward, amount and callback that Init keeps.
 */
using Quillo.Engine;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Effects;
using Quillo.Game.UI.Views;

namespace Quillo.Game.UI.Rewards;

/// <summary>A reward in the list.</summary>
public sealed class CommonGetRewardItemController : Behaviour
{
    private const float FlySeconds = 1.2f;

    private RewardsConfig? _config;
    private int _num;
    private Action? _flyCallBack;

    public static CommonGetRewardItemController Create(SceneObject parent) =>
        Stage.Current.Templates.Make(CommonGetRewardItemView.AssetPath4Behaviour, parent)!.Add<CommonGetRewardItemController>();

    public void Init(RewardsConfig rewardConfig, int num, Action? flyCallBack)
    {
        _config = rewardConfig;
        _num = num;
        _flyCallBack = flyCallBack;
        Object.Find("Text")!.Get<Label>()!.Text = RewardsConfig.ParseRewardNumText(rewardConfig, num);
        Object.Find("Image")!.Get<Image>()!.Sprite = CommonUtils.GetRewardImage(rewardConfig.BigImage);
    }

    public void Fly()
    {
        // Before Init there is no reward to fly, so nothing happens here and the callback isn't
        // called either.
        if (_config is not null)
            Manager<EffectManager>.Instance.FlyReward(_config.Id, _num, Transform.Position, FlySeconds, _flyCallBack);
    }
}
