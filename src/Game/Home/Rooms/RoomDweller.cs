using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Objects;

namespace Quillo.Game.Home.Rooms;

/// <summary>Somebody or something that lives in a room, shown while its time is there.</summary>
public sealed class RoomDweller : Behaviour
{
    /// <summary>Higher ones lie in front, counted with the places.</summary>
    [Authored]
    public int Queue { get; set; }

    /// <summary>The place that it waits for.</summary>
    [Authored]
    public int Node { get; set; }

    /// <summary>The only style of that place it comes with, from 1 on; 0 for any.</summary>
    [Authored]
    public int Style { get; set; }

    [Authored]
    public DwellerTime When { get; set; }

    /// <summary>Answers a tap in its own way; false when it was not hit, or does not care.</summary>
    public bool TryAnswer(Vector2 world) =>
        Object.ActiveInTree && Transform.Contains(world) && Object.Get<Animator>() is { } animator && animator.Clips?.Find("answer") is not null && animator.Play("answer");

    /// <param name="isClean">The room was cleaned.</param>
    /// <param name="isFurnished">A place shows a piece that the player chose, of that style.</param>
    public void Show(bool isClean, Func<long, int, bool> isFurnished) => Object.SetActive(When switch
    {
        DwellerTime.Dirty => !isClean,
        DwellerTime.Clean => isClean,
        DwellerTime.WithNode => isClean && isFurnished(Node, Style),
        _ => isClean && !isFurnished(Node, Style),
    });
}
