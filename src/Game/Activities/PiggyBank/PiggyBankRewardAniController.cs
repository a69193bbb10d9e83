using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Sounds;

namespace Quillo.Game.Activities.PiggyBank;

/// <summary>A won level drops gems into the piggy bank. It goes by itself; a tap only hurries it.</summary>
public sealed class PiggyBankRewardAniController : EventWindow
{
    private const float SecondsToFill = 0.4f;

    private bool _isLeaving;

    /// <summary>Gems in the pig before the level.</summary>
    public int Before { get; set; }

    /// <summary>What the level has added.</summary>
    public int Gems { get; set; }

    protected override ActivityEntityBaseModel Event => Piggy;

    private static PiggyBankActivityModel Piggy => Manager<PiggyBankActivityModel>.Instance;

    private SceneObject Pig => GetItem(Root + "Pig/Piggy")!;

    public override bool OnBack()
    {
        GoOn();
        return true;
    }

    /// <summary>The first gem has fallen in.</summary>
    [ClipMark]
    public void OnAnimationCollectionPlaySound()
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.sfx_piggybank_getreward);
        GetItem<Particles>(Root + "Sparkles")!.Play();
        Stage.Tweens.Number(Before, Piggy.Data.DiamondData, SecondsToFill, ShowGems, owner: Object);
    }

    /// <summary>All of them have, and he is glad.</summary>
    [ClipMark]
    public void OnAnimationCollectionFinish() => PiggyFigure.Shake(Pig);

    /// <summary>The player has seen how full he is now.</summary>
    [ClipMark]
    public void GoOn()
    {
        if (_isLeaving)
            return;
        _isLeaving = true;
        Object.Get<Animator>()!.Play("PiggyBank_showup");
    }

    [ClipMark]
    public void OnAnimationFinish() => CloseWindowWithinUIMgr(destroy: true);

    protected override void PrivateAwake() => BindEvent("Root", _ => GoOn());

    protected override void OnOpenWindow()
    {
        GetItem<Label>(Root + "NumText")!.Text = $"+{Gems}";
        ShowGems(Before);
    }

    private void ShowGems(float gems)
    {
        PiggyFigure.Show(Pig, gems, Piggy.Bank);
        GetItem<ProgressBar>(Root + "Bar")!.JumpTo(gems / Piggy.Bank.RewardUp);
        GetItem<Label>(Root + "Bar/Text")!.Text = $"{(int)gems} / {Piggy.Bank.RewardUp}";
    }
}
