/*
 * Draws one egg and answers taps by its state, which is asked of the model each time and not
 * stored here. Bind has to come first, since it supplies the egg that drawing and clicking rely
 * on. A ready egg opens the reward window, which receives Draw as its callback for when the reward
 * is taken.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.UI;
using Quillo.Game.Analytics;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Tips;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>An egg on the map. It tells what is in it, and opens when its stretch is won.</summary>
public sealed class NoDieChallengeEggController : Behaviour
{
    private NoDieChallengeEggModel _egg = null!;

    private static NoDieChallengeActivityModel Trail => Manager<NoDieChallengeActivityModel>.Instance;

    public void Bind(NoDieChallengeEggModel egg)
    {
        _egg = egg;
        // Each call adds a handler, so Bind belongs once to an object.
        Object.Get<Button>()!.Clicked += OnClick;
        Draw();
    }

    private void Draw()
    {
        var canOpen = _egg.State == ChallengeEggState.CanOpen;
        Object.Find("Egg")!.Get<Image>()!.Sprite = Stage.Assets.Sprite(_egg.Picture, nameof(NoDieChallengeEggController));
        Object.Find("Bubble")!.SetActive(canOpen);
        Object.Get<Animator>()!.Play(canOpen ? "shake" : "still");
    }

    private void OnClick()
    {
        if (_egg.State == ChallengeEggState.Opened)
            return;
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
        if (_egg.State == ChallengeEggState.CanOpen)
        {
            NoDieChallengeRewardController.Open(_egg, isAuto: false, taken: Draw);
            return;
        }

        // Only an egg whose stretch is not yet won gets this far. The view is reported even if the
        // reward text is empty and no tip opens.
        Trail.Report(OpsEventAction.ViewReward, $"{_egg.Index}");
        if (_egg.StrReward.Length > 0)
            (Manager<UIManager>.Instance.OpenCookingWindow("Common/TipReward", UIWindowType.PopupTip) as TipRewardController)?.ShowTipMsg(_egg.StrReward, Object);
    }
}
