using Quillo.Engine.Drawing;
using Quillo.Game.App.Audio;
using Quillo.Game.UI.Effects;

namespace Quillo.Game.Activities.LuckyDraw;

/// <summary>Celebrates the cup that was won. Its prize, which the player has already, flies to where it is kept.</summary>
public sealed class LuckyDrawRewardController : EventWindow
{
    private const float FlySeconds = 1.2f;

    private static readonly string[] Colors = ["cherry", "teal", "sun", "grape"];

    private LuckyDrawRewardsConfig _cup = null!;

    protected override void PrivateAwake() => BindEvent("Root", _ => Take(), playSound: false);

    protected override void OnOpenWindow(object[] arguments)
    {
        var cup = (int)arguments[0];
        _cup = Manager<LuckyDrawActivityModel>.Instance.Cups[cup];
        var (id, count) = _cup.Rewards.First();
        ShowReward(GetItem(Root + "Prize")!, id, count);
        GetItem<Image>(Root + "Cup/Cup")!.Sprite = Stage.Assets.Sprite($"LuckyDrawAtlas/ride-cup-{Colors[cup % Colors.Length]}", Name);
    }

    protected override void OpenWindowAudio() => Manager<AudioManager>.Instance.PlaySound(SfxNameConst.general_reward);

    public override bool OnBack()
    {
        Take();
        return true;
    }

    private void Take()
    {
        var from = GetItem(Root + "Prize")!.Transform.Position;
        Close(() =>
        {
            foreach (var (id, count) in _cup.Rewards)
                Manager<EffectManager>.Instance.FlyReward(id, count, from, FlySeconds);
        });
    }
}
