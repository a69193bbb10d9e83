using System.Numerics;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;

namespace Quillo.Game.Level.Desk;

/// <summary>Lets food hop from place to place, above everything else on the desk.</summary>
/// <param name="root">Holds what flies.</param>
public sealed class FoodFlights(SceneObject root)
{
    private const float HopSeconds = 0.16f;

    /// <summary>How high food rises on its way, in tenths of the screen's height.</summary>
    private const float Height = 0.5f;

    /// <summary>The copies of each picture that has flown: as many as were ever on their way together.</summary>
    private readonly Dictionary<SceneObject, List<SceneObject>> _copies = [];

    /// <summary>Food that lies in its place already comes flying there. The rules do not wait for it.</summary>
    public void HopIn(SceneObject food, Vector2 from)
    {
        food.Alpha = 0;
        Fly(food, from, food.Transform.Position, HopSeconds, () => food.Alpha = 1);
    }

    /// <summary>Shows a copy of a picture on its way from one point of the world to another.</summary>
    public void Fly(SceneObject picture, Vector2 from, Vector2 to, float seconds, Action landed)
    {
        var copy = FindCopy(picture);
        WearLook(copy, picture);
        copy.Transform.Scale = new Vector2(UnitOf(picture.Transform) / UnitOf(root.Transform));
        copy.Transform.Position = from;
        copy.SetActive(true);
        copy.Transform.MoveInArcTo(to, Height, seconds).Then(() =>
        {
            copy.SetActive(false);
            landed();
        });
    }

    /// <summary>Shows and hides in a copy what its original shows and hides.</summary>
    internal static void WearLook(SceneObject copy, SceneObject original)
    {
        for (var i = 0; i < original.Children.Count && i < copy.Children.Count; i++)
        {
            copy.Children[i].SetActive(original.Children[i].ActiveSelf);
            WearLook(copy.Children[i], original.Children[i]);
        }
    }

    private SceneObject FindCopy(SceneObject picture)
    {
        if (!_copies.TryGetValue(picture, out var copies))
            _copies[picture] = copies = [];
        if (copies.Find(static copy => !copy.ActiveSelf) is { } free)
            return free;
        copies.Add(picture.Clone(root));
        return copies[^1];
    }

    private static float UnitOf(Transform transform) => Vector2.Distance(transform.Position, transform.ToWorld(Vector2.UnitX));
}
