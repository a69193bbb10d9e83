using Quillo.Engine;

namespace Quillo.Game.Activities.DailyTasks;

/// <summary>Random numbers around 0, most of them between -1 and 1. They come in pairs.</summary>
public sealed class Gaussian
{
    private const int Steps = 100;

    public int Phase { get; private set; }

    public float V1 { get; private set; }

    public float V2 { get; private set; }

    public float S { get; private set; }

    public double Rand()
    {
        if (Phase == 0)
            Draw();
        var value = Phase == 0 ? V1 : V2;
        Phase = 1 - Phase;
        return value * Math.Sqrt(-2 * Math.Log(S) / S);
    }

    /// <summary>A random point in the circle, but not its middle.</summary>
    private void Draw()
    {
        do
        {
            V1 = DrawSide();
            V2 = DrawSide();
            S = (V1 * V1) + (V2 * V2);
        }
        while (S is 0 or >= 1);
    }

    private static float DrawSide() => ((float)Stage.Current.Random.Next(Steps) / Steps * 2) - 1;
}
