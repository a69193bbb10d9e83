namespace Quillo.Game.Lobby.Bubbles;

/// <summary>The quarter of the screen in which a bubble lies.</summary>
public enum BubbleArea
{
    LeftTop = 1,
    RightTop = 2,
    LeftBottom = 3,
    RightBottom = 4,
}
