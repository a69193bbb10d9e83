using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.Data.Common.Cooking;

namespace Quillo.Game.Activities.MysteryBox;

/// <summary>Before the guests come, the raccoon throws his boost to where the boosts of the level stand.</summary>
public sealed class MysteryBoxGameUIController : Behaviour
{
    private const float FlightSeconds = 0.5f;

    /// <param name="boost">What he throws.</param>
    /// <param name="place">Where it lands.</param>
    public IEnumerator<Wait?> Throw(BoostTypeEnum boost, SceneObject place)
    {
        Object.Find("Box/Parts")!.Add<MysteryBoxView>().Show(int.MaxValue);
        var disc = Object.Find("Boost")!;
        disc.Find("Icon")!.Get<Image>()!.Sprite = Stage.Assets.Sprite(MysteryBoxActivityModel.GetBoostPicture(boost), nameof(MysteryBoxGameUIController));
        yield return Wait.Seconds(Object.Get<Animator>()!.LengthOf("jump"));
        disc.Transform.ScaleTo(0.5f, FlightSeconds);
        yield return disc.Transform.MoveInArcTo(place.Transform.Position, 1.2f, FlightSeconds).Done;
        place.FindDeep("UnlimitedState")?.SetActive(true);
        Object.Destroy();
    }
}
