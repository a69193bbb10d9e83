namespace Quillo.Game.Tests.Home;

/// <summary>What a player does to furnish a room, as lines of a script.</summary>
internal static class Furnishing
{
    /// <summary>Agrees to the price of what was tapped, by dragging the hand onto the frame.</summary>
    public const string Agree = """
        wait 30
        drag TouchPointOrigin/MiddleImage BuildPanel/BuildInteractableGoup/TargetFrame
        """;

    /// <summary>Taps the pin of a place and agrees to its price.</summary>
    public static string Begin(int place) => $"""
        until FurniturePointButton(Clone)_{place} 300
        wait 30
        tap FurniturePointButton(Clone)_{place}
        {Agree}
        """;
}
