using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;

namespace Quillo.Game.Activities.CookingMasterCup;

/// <summary>The five levels of a stage, as plates in a row.</summary>
/// <param name="row">A CupPlates.</param>
/// <param name="stage">Counted from 1.</param>
internal sealed class CupPlates(SceneObject row, int stage)
{
    /// <summary>Then a turning plate shows its edge.</summary>
    private const float SecondsToEdge = 0.12f;

    private readonly int _first = (stage - 1) * CookingMasterCupActivityModel.LevelsOfStage;

    /// <summary>Shows how far the player has come.</summary>
    /// <param name="index">The level that comes next, counted over all stages from 0.</param>
    public void Show(int index)
    {
        for (var place = 0; place < CookingMasterCupActivityModel.LevelsOfStage; place++)
            Show(place, _first + place < index ? CupPlateLook.Won : _first + place == index ? CupPlateLook.Next : CupPlateLook.Locked);
    }

    /// <summary>Turns a plate over.</summary>
    /// <param name="place">Counted from 0.</param>
    /// <param name="look">What its other side shows.</param>
    /// <param name="delay">Seconds until then.</param>
    public void Turn(int place, CupPlateLook look, float delay)
    {
        var plate = row.Children[place];
        plate.After(delay, () => plate.Get<Animator>()!.Play("turn"));
        plate.After(delay + SecondsToEdge, () => Show(place, look));
    }

    private void Show(int place, CupPlateLook look)
    {
        var plate = row.Children[place].Find("Turn")!;
        plate.Find("Face")!.Get<Image>()!.Sprite = plate.Stage.Assets.Sprite(
            look switch
            {
                CupPlateLook.Won => "UpgradeCommon/plate-gold",
                CupPlateLook.Next => "UpgradeCommon/plate-open",
                _ => "UpgradeCommon/plate-locked",
            },
            nameof(CupPlates));
        plate.Find("Ring")!.SetActive(look == CupPlateLook.Next);
        plate.Find("Done")!.SetActive(look == CupPlateLook.Won);
        plate.Find("Number")!.SetActive(look != CupPlateLook.Locked);
        plate.Find("Number")!.Get<Label>()!.Text = $"{_first + place + 1}";
    }
}
