using Quillo.Engine.Objects;
using Quillo.Game.Gallery.Tables;

namespace Quillo.Game.Gallery.Rewards;

/// <summary>Tells what is in the closed box of a page. Another tap on the box puts it away, and so does any touch beside it.</summary>
public sealed class PrizeTip : Behaviour, IUpdate
{
    private SceneObject _box = null!;

    public static PrizeTip Make(SceneObject tip, SceneObject box)
    {
        var made = tip.Add<PrizeTip>();
        made._box = box;
        return made;
    }

    /// <summary>Shows or hides it; a prize that was taken has nothing to tell.</summary>
    public void Toggle(RewardConfig prize)
    {
        Object.SetActive(Manager<GalleryModelManager>.Instance.GetRewardState(prize.RewardId) == 0 && !Object.ActiveSelf);
        for (var place = 0; Object.Find($"rewards/Reward{place}") is { } cell; place++)
            GalleryPrize.Show(cell, prize, place);
    }

    public void Hide() => Object.SetActive(false);

    public void Update()
    {
        if (Stage.Pointer.WasPressed && !_box.Transform.Contains(Stage.UiCamera.ToWorld(Stage.Pointer.Place)))
            Hide();
    }
}
