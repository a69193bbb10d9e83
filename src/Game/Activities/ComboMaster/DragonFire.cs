using System.Numerics;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;

namespace Quillo.Game.Activities.ComboMaster;

/// <summary>The dragon's breath. It starts at his mouth, and is drawn in three lengths.</summary>
internal static class DragonFire
{
    private const float BreathSeconds = 0.7f;

    private static readonly int[] Lengths = [150, 340, 560];

    /// <param name="fire">Its place at the mouth, with an image called "Flame".</param>
    /// <param name="reach">How far it shall come.</param>
    public static void Breathe(SceneObject fire, float reach)
    {
        var length = Lengths.MinBy(length => MathF.Abs(length - reach));
        fire.Find("Flame")!.Get<Image>()!.Sprite = fire.Stage.Assets.Sprite($"ComboMasterAtlas/fire-{length}", nameof(DragonFire));
        fire.Stage.Tweens.Number(
            0, 1, BreathSeconds, part => fire.Transform.Scale = new Vector2(part * reach / length, MathF.Min(1, 2 * part)), Ease.OutQuad, fire);
    }
}
