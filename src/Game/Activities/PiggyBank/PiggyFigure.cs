using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;

namespace Quillo.Game.Activities.PiggyBank;

/// <summary>How the piggy looks with that many gems in him.</summary>
internal static class PiggyFigure
{
    private const float AlmostEmpty = 0.15f;
    private const float AlmostFull = 0.75f;

    /// <summary>So much of the bar shows as soon as there is anything.</summary>
    private const float LeastBar = 0.07f;

    /// <summary>The way to the least that can be cracked takes this part of the bar.</summary>
    private const float WayToLeast = 0.6f;

    public static void Show(SceneObject pig, float gems, PiggyBankActivityConfig bank)
    {
        var fill = FillOf(gems, bank);
        pig.Find("Swing/Body")!.Get<Image>()!.Sprite = pig.Stage.Assets.Sprite($"PiggyBankAtlas/pig-{fill}", nameof(PiggyFigure));
        pig.Find("Swing/Eyes")!.SetActive(fill is > 0 and < 4);
    }

    public static float BarOf(float gems, PiggyBankActivityConfig bank)
    {
        if (gems <= 0)
            return 0;
        if (gems / bank.RewardUp < LeastBar)
            return LeastBar;
        return gems > bank.RewardDown
            ? WayToLeast + ((1 - WayToLeast) * (gems - bank.RewardDown) / (bank.RewardUp - bank.RewardDown))
            : WayToLeast * gems / bank.RewardDown;
    }

    public static void Shake(SceneObject pig) => pig.Get<Animator>()!.Play("shake");

    private static int FillOf(float gems, PiggyBankActivityConfig bank)
    {
        if (gems < 1)
            return 0;
        if (gems >= bank.RewardUp)
            return 5;
        if (gems >= bank.RewardDown)
            return gems > AlmostFull * bank.RewardUp ? 4 : 3;
        return gems <= AlmostEmpty * bank.RewardUp ? 1 : 2;
    }
}
